/*
 * Serves two tasks with one form: uploading a picked file with its title, description and sharing
 * choice, or editing these for a resource that exists. The presence of resourceId decides which.
 * Both tasks pass through form.save, but editing runs as an action with a plain update, while
 * uploading runs inside upload.run, which supplies the function that sends the file. Either way
 * the resulting resource is announced to the lists before the page closes.
 */
import { useState } from 'react'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { updateResourceFileApi } from '@/api/classroomResources'
import { ResourceType } from '@/core/common/enums'
import type { ResourceRecord } from '@/records/work'
import { newResource, requestsOf, tellChange } from '@/resources/home'
import { resourceFiles } from '@/resources/tabs/pickResource'
import { Button } from '@/ui/Button'
import { CheckBox } from '@/ui/CheckBox'
import { useAction } from '@/ui/data/useAction'
import { useMaker } from '@/ui/data/useMaker'
import { column, space, text, touch } from '@/ui/design'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { UploadProgress } from '@/ui/files/UploadProgress'
import { useMeasured } from '@/ui/files/useMeasured'
import { usePickFiles } from '@/ui/files/usePickFiles'
import { useUpload } from '@/ui/files/useUpload'
import { required } from '@/ui/form/patterns'
import { FormField } from '@/ui/FormField'
import { HeaderButton } from '@/ui/HeaderButton'
import { useMoves } from '@/ui/navigation/useMoves'
import { useUnsavedWork } from '@/ui/navigation/useUnsavedWork'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { Touchable } from '@/ui/Touchable'
import { FilePreview } from '@/ui/files/FilePreview'
import { uploadFields, type AboutFile } from './uploadFields'
import { useResourceForm } from './useResourceForm'

/**
 * Counted in UTF-16 units, as slice and length do, so an emoji uses two of the 60. If one starts
 * at index 59, the slice keeps only its first half; titleOf then removes that half and leaves 59
 * units.
 */
const longest = 60
// An emoji is two characters long.
const titleOf = (name: string) => name.slice(0, longest).replace(/[\uD800-\uDBFF]$/, '')
/**
 * Only the title is required; the description may stay empty.
 */
const checks = [{ test: (values: AboutFile) => required(values, { title: 'Title required' }) }]

/** Adds a picked file to the resources, or changes what is said about one that is there. */
export function UploadResources({ route }: ScreenProps<'UploadResources'>) {
  const moves = useMoves()
  const { classroomId, fromCourse = false, resourceId, document } = route.params
  const isForEdit = resourceId !== undefined
  const home = { id: classroomId, fromCourse }
  const close = () => moves.close()
  // Starts with the file from the route and changes only when another is picked. When there is
  // none, the preview is built from the stored record.
  const [picked, setPicked] = useState(document)
  // The starting title prefers the record's own, then the name of the file from the route, and is
  // cut to the limit either way. The mapping also has to work without a resource, which is the
  // case for a new upload.
  const form = useResourceForm(
    { ...home, folderId: route.params.folderId, resourceId },
    (resource): AboutFile => ({
      title: titleOf(resource?.title ?? document?.name ?? ''),
      description: resource?.description ?? '',
      downloadAndShare: !!resource?.downloadAndShare,
    }),
    checks,
  )
  const { folderId } = form
  const { file: stored, info } = form.record ?? {}
  const file = picked ?? {
    uri: stored?.originalFile ?? '',
    name: form.record?.title ?? '',
    type: info?.contentType ?? '',
    size: (stored?.fileSizeInKB ?? 0) * 1024,
  }
  // A picked file is quickly picked again, but nothing else should take it away.
  useUnsavedWork(!isForEdit, { asks: false })
  const { title, downloadAndShare } = form.values
  // Measures the picked file only. When editing, the duration and thumbnail come from the record
  // instead.
  const measured = useMeasured(picked)

  const picking = usePickFiles(resourceFiles)
  // A pick that yields no file changes nothing. Otherwise the new file's name replaces the title,
  // even one typed by hand, while the description and the sharing choice are not touched.
  async function chooseAnother() {
    const [another] = await picking.pick()
    if (!another) return
    setPicked(another)
    form.set({ title: titleOf(another.name) })
  }
  const upload = useUpload(`file "${title}"`)
  const once = useMaker()
  // Used for editing only: save starts it just when resourceId is defined, which is what the
  // non-null assertion relies on.
  const saving = useAction(
    () => form.save((about) => updateResourceFileApi(resourceId!, about, fromCourse)),
    {
      said: 'File saved successfully',
      saved: (resource) => tellChange(home, resource),
      done: close,
    },
  )
  // Editing returns early and leaves telling and closing to the action's callbacks. Uploading has
  // no such action, so the steps after the upload are done here by hand.
  async function save() {
    if (isForEdit) return saving.start()
    // This inner stored is the resource the upload made and hides the outer one, which is the file
    // of an existing record.
    const stored = await upload.run(({ make }) =>
      form.save(async (about) => {
        // The address and fields are prepared inside the callback because they need about, the
        // values that form.save hands over. The fields are awaited before make is called, since
        // they are part of what it sends.
        const address = requestsOf(home).uploadAddress(classroomId, folderId)
        const fields = await uploadFields(file, about)
        // The maker gets a test for the resource it should find in the folder: a file whose title
        // equals the one just sent.
        return once(
          make<ResourceRecord>(address, fields),
          newResource(
            home,
            folderId,
            ({ type, title: name }) => type === ResourceType.FILE && name === about.title,
          ),
        )
      }),
    )
    // Without a resource the page stays open and keeps the input, so the user can try again.
    if (!stored) return
    tellChange(home, stored)
    close()
  }

  const { width, height } = useWindowDimensions()
  // Decided by shape and not by size: 800 by 600 puts the preview beside the fields, while a
  // square window keeps them stacked.
  const isWide = width > height
  return (
    <Screen
      title={`${isForEdit ? 'Edit' : 'Upload'} File`}
      until={form.until}
      right={
        !isForEdit && (
          <HeaderButton icon="attach" label="Choose another file" onPress={() => void chooseAnother()} />
        )
      }
      scroll
      contentStyle={isWide && styles.wide}
      footer={
        <Button
          title={isForEdit ? 'Save' : 'Upload'}
          busy={upload.running || saving.busy}
          disabled={picking.loading}
          onPress={() => void save()}
        />
      }
    >
      <View style={isWide && styles.half}>
        <FilePreview
          file={file}
          duration={isForEdit ? Number(info?.duration ?? 0) : measured.duration}
          thumbnail={isForEdit ? stored?.thumbnail : measured.thumbnail}
          size={file.size ?? 0}
        />
      </View>
      <View style={[styles.fields, isWide && styles.half]}>
        <FormField
          label={`Title (${longest - title.length})`}
          placeholder="Title"
          max={longest}
          {...form.field('title')}
        />
        <FormField
          label="Description (Optional)"
          placeholder="Description"
          lines={4}
          {...form.field('description')}
        />
        <Touchable
          style={styles.share}
          pressed="shade"
          onPress={() => form.set({ downloadAndShare: !downloadAndShare })}
          accessibilityRole="checkbox"
          accessibilityState={{ checked: downloadAndShare }}
        >
          <Text style={[text.body, styles.words]}>Allow to download and share this file</Text>
          <CheckBox checked={downloadAndShare} />
        </Touchable>
      </View>
      {picking.loading && <FileLoaderIndicator type="filePick" onForceCloseModal={picking.hide} />}
      <UploadProgress upload={upload} title="Uploading..." />
    </Screen>
  )
}

/**
 * The wide layout allows twice the usual column width, because the two halves share it equally.
 */
const styles = StyleSheet.create({
  wide: { flexDirection: 'row', maxWidth: column * 2 },
  half: { flex: 1 },
  fields: { gap: space.l },
  share: { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: touch },
  words: { flex: 1 },
})

import { useState } from 'react'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { updateResourceFileApi } from '@/api/classroomResources'
import { ResourceType } from '@/core/common/enums'
import { sameId } from '@/core/common/ids'
import { useObservable } from '@/core/hubs/hub'
import { orHeard } from '@/core/services/orHeard'
import type { ResourceRecord } from '@/records/work'
import { changesOf, requestsOf, tellChange } from '@/resources/home'
import type { EditedFile } from '@/resources/params'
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
import { useForm } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { HeaderButton } from '@/ui/HeaderButton'
import { useMoves } from '@/ui/navigation/useMoves'
import { useUnsavedWork } from '@/ui/navigation/useUnsavedWork'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { Touchable } from '@/ui/Touchable'
import { FilePreview } from '@/ui/files/FilePreview'
import { listenToUpload } from './listenToUpload'
import { uploadFields, type AboutFile } from './uploadFields'

const longest = 60
const titleOf = (name: string) => name.slice(0, longest)

/** Adds a picked file to the resources, or changes what is said about one that is there. */
export function UploadResources({ route }: ScreenProps<'UploadResources'>) {
  const moves = useMoves()
  const { classroomId, folderId, fromCourse = false, isForEdit } = route.params
  const home = { id: classroomId, fromCourse }
  const close = () => moves.close()
  const [file, setFile] = useState(route.params.document as EditedFile)
  const form = useForm<AboutFile>(
    {
      title: titleOf(file.name),
      description: file.description ?? '',
      downloadAndShare: !!file.downloadAndShareChecked,
    },
    [{ test: (values) => required(values, { title: 'Title required' }) }],
  )
  // Saving the title mustn't undo what a colleague has changed meanwhile, such as the leave to share.
  useObservable(changesOf(home), ({ resource, delete: gone }) => {
    if (!isForEdit || !sameId(resource.id, file.resourceId)) return
    if (gone) return close()
    const { title: name = '', description = '', downloadAndShare: shares } = resource
    form.fill({ title: titleOf(name), description, downloadAndShare: !!shares })
  })
  // A picked file is quickly picked again, but nothing else should take it away.
  useUnsavedWork(!isForEdit, { asks: false })
  const { title, downloadAndShare } = form.values
  const measured = useMeasured(isForEdit ? undefined : file)

  const picking = usePickFiles(resourceFiles)
  async function chooseAnother() {
    const [picked] = await picking.pick()
    if (!picked) return
    setFile(picked as EditedFile)
    form.set({ title: titleOf(picked.name) })
  }
  const upload = useUpload()
  const once = useMaker()
  const saving = useAction((about: AboutFile) => updateResourceFileApi(file.resourceId, about, fromCourse), {
    said: 'File saved successfully',
    saved: (resource) => tellChange(home, resource),
    done: close,
  })
  async function save() {
    const about = form.check()
    if (!about) return
    if (isForEdit) return saving.start(about)
    const stored = await upload.run(async ({ send }) => {
      const address = requestsOf(home).uploadAddress(classroomId, folderId)
      const fields = await uploadFields(file, about)
      return once(
        () =>
          orHeard(listenToUpload(home, about.title, folderId), () => send<ResourceRecord>(address, fields)),
        () => requestsOf(home).load(classroomId, 0, 100, folderId),
        (made) => made.find(({ type, title: name }) => type === ResourceType.FILE && name === about.title),
      )
    })
    if (!stored) return
    tellChange(home, stored)
    close()
  }

  const { width, height } = useWindowDimensions()
  const isWide = width > height
  return (
    <Screen
      title={`${isForEdit ? 'Edit' : 'Upload'} File`}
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
          duration={isForEdit ? Number(file.duration ?? 0) : measured.duration}
          thumbnail={isForEdit ? file.thumbnail : measured.thumbnail}
          size={(file.size ?? 0) * (isForEdit ? 1024 : 1)}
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

const styles = StyleSheet.create({
  wide: { flexDirection: 'row', maxWidth: column * 2 },
  half: { flex: 1 },
  fields: { gap: space.l },
  share: { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: touch },
  words: { flex: 1 },
})

/*
 * Uploads the film of a lesson with its name, description and free mark, or changes these for a
 * lesson that has a film. The picked file is measured first, because its duration and still
 * picture are sent along and the button waits for the picture. Papers are a second upload after
 * the film, since they need the id of the stored item. If only the papers fail, the stored item is
 * remembered and the next press sends nothing but them.
 */
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, Text, useWindowDimensions, View, type ScrollView } from 'react-native'
import { lessonVideoAddress } from '@/api/learningPaths'
import { useRecord } from '@/core/kept/cache'
import { observables } from '@/core/hubs/observables'
import { showFailure } from '@/core/common/toast'
import { somethingWrong } from '@/core/services/failure'
import type { FormField as SentField } from '@/platform/form/types'
import type { PickedFileRecord } from '@/records/common'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { Button } from '@/ui/Button'
import { useMaker } from '@/ui/data/useMaker'
import { column, space, text } from '@/ui/design'
import { stillOf } from '@/ui/files/fileFields'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { FilePreview } from '@/ui/files/FilePreview'
import { UploadProgress } from '@/ui/files/UploadProgress'
import { useMeasured } from '@/ui/files/useMeasured'
import { useUpload, type Uploading } from '@/ui/files/useUpload'
import { FormField } from '@/ui/FormField'
import { HeaderButton } from '@/ui/HeaderButton'
import { useMoves } from '@/ui/navigation/useMoves'
import { useUnsavedWork } from '@/ui/navigation/useUnsavedWork'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { FreeTick } from './FreeTick'
import { newPapers, paperFields, papersAddress } from './lessonPapers'
import { PapersField } from './PapersField'
import { useLessonForm } from './useLessonForm'
import { useVideoPick } from './useVideoPick'

type Item = LearningPathItemRecord

/** Gives a lesson its film, or changes what is said about one. */
export function AddLearningPathVideo({ route }: ScreenProps<'AddLearningPathVideo'>) {
  const moves = useMoves()
  const { courseId, learningPathID, videoID, isFromContentsPage, isForEdit } = route.params
  const course = useRecord('course', courseId)
  // The parameter is only the starting value; choosing another video replaces it here and leaves
  // the route alone.
  const [document, setDocument] = useState(route.params.document)
  const measured = useMeasured(document)
  // A file that was measured but gave no picture can't be used. While measuring still runs this is
  // false, so the failure isn't shown too early.
  const isUnreadable = !!measured.isMeasured && !measured.thumbnail
  // The document is a dependency too, so a second unusable file is reported again although the
  // flag may have stayed true.
  useEffect(() => {
    if (isUnreadable) showFailure(somethingWrong)
  }, [isUnreadable, document])
  const page = useRef<ScrollView>(null)
  const [papers, setPapers] = useState<readonly PickedFileRecord[]>([])
  const form = useLessonForm(route.params, { name: document?.name })
  const { lesson } = form
  const picking = useVideoPick()
  async function chooseAnother() {
    const [picked] = await picking.pick()
    // Nothing was picked, so the current video and its name stay.
    if (!picked) return
    setDocument(picked)
    // The title follows the new file, which also replaces a name that was typed before.
    form.set({ name: picked.name })
  }

  const once = useMaker()
  const upload = useUpload(`video "${form.values.name}"`)
  const [isSendingPapers, setIsSendingPapers] = useState(false)
  /** The film is there; only its papers are left to send. */
  const [stored, setStored] = useState<Item>()
  useUnsavedWork(papers.length > 0)
  // Leaves out isNew, because the lesson already stands in its module: the editor takes over the
  // change but doesn't scroll to the end.
  const tell = (item: Item) =>
    observables.triggerLearningPathContentObservable({
      delete: false,
      content: item,
      learningPathId: learningPathID,
    })
  // The duration is sent as whole seconds in text form, so 12.6 becomes "13" and an unknown one
  // "0". The thumbnail field is left out when there is no still picture.
  const fileFields = (file: PickedFileRecord): SentField[] => {
    const still = stillOf({ ...file, ...measured })
    return [
      { name: 'duration', text: String(Math.round(measured.duration ?? 0)) },
      { name: 'file', file },
      ...(still ? [{ name: 'thumbnail', file: still }] : []),
    ]
  }
  // Form fields carry only text and files, hence the String calls around the mark, the id and the
  // flag. When a lesson is edited without a document, no file fields are sent and changeFile is
  // "false", so only the words are changed.
  async function sendFilm({ send }: Uploading, said: typeof form.values) {
    const item = await send<Item>(
      lessonVideoAddress(courseId, learningPathID, isFromContentsPage),
      [
        { name: 'name', text: said.name },
        { name: 'description', text: said.description },
        { name: 'free', text: String(said.free) },
        { name: 'videoID', text: String(videoID) },
        { name: 'changeFile', text: String(!isForEdit) },
        ...(document ? fileFields(document) : []),
      ],
      { method: 'PUT' },
    )
    // Told before any papers are sent, so the editor shows the film even if the second upload
    // fails.
    tell(item)
    return item
  }
  async function onUploadVideo() {
    // Sets the title of the progress from the start: a repeated attempt goes straight to the
    // papers, a first one begins with the film.
    setIsSendingPapers(!!stored)
    const isDone = await upload.run(async (uploading) => {
      // A stored item skips the film and the saving of the form altogether. Otherwise a retry
      // would upload the whole video again just for its papers.
      const item = stored ?? (await form.save((said) => sendFilm(uploading, said)))
      // Ends here when a lesson is edited, as the field for papers isn't offered then and the list
      // stays empty.
      if (!papers.length) return true
      // Must come before the papers are sent: if that fails, this is what the next press relies
      // on.
      setStored(item)
      form.kept()
      // From here the progress shows the resources title and is given no cancel function.
      setIsSendingPapers(true)
      const place = { courseId, learningPathID, isFromContentsPage }
      const wanted = uploading.make<Item>(papersAddress(place, item.id), paperFields(papers))
      // The item that comes back replaces the one told after the film, now with its papers. The
      // number of papers is passed on as part of how the result is recognised.
      tell(await once(wanted, newPapers(place, item.id, papers.length)))
      return true
    })
    // Only a run that reached one of its "return true" lines closes the screen. Anything else
    // keeps the form and the papers for another try.
    if (isDone) moves.close()
  }

  const { width, height } = useWindowDimensions()
  // In landscape the preview and the form stand side by side, each with half of the doubled width.
  const isWide = width > height
  // When editing, the picture comes from the stored lesson, otherwise from the measured file. The
  // button stays disabled without one, so an unreadable video can't be sent.
  const thumbnail = isForEdit ? lesson?.file?.thumbnail : measured.thumbnail
  // Without a picked file the stored film is previewed. While the lesson isn't there yet, its
  // address and name are empty strings, which keeps the preview's file defined.
  const shownFile: PickedFileRecord = document ?? {
    uri: lesson?.file?.originalFile ?? '',
    name: lesson?.name ?? '',
    type: 'video/mp4',
  }
  return (
    <Screen
      title={course?.name}
      until={form.until}
      right={
        !isForEdit &&
        !stored && (
          <HeaderButton icon="attach" label="Choose another video" onPress={() => void chooseAnother()} />
        )
      }
      scroll
      scrollRef={page}
      contentStyle={isWide && styles.wide}
      footer={
        <Button
          title={isForEdit ? 'Save' : stored ? 'Upload Resources' : 'Upload Video'}
          busy={upload.running}
          disabled={!thumbnail || picking.loading}
          onPress={() => void onUploadVideo()}
        />
      }
    >
      <View style={[styles.part, isWide && styles.half]}>
        <Text style={text.title}>{isForEdit ? 'Edit' : 'Add'} Video</Text>
        <FilePreview
          file={shownFile}
          duration={isForEdit ? Number(lesson?.duration ?? 0) : measured.duration}
          thumbnail={thumbnail}
          size={isForEdit ? undefined : (document?.size ?? 0)}
          busy={!isForEdit && !measured.isMeasured}
        />
      </View>
      <View style={[styles.part, isWide && styles.half]}>
        <FormField label="Name" placeholder="Video title" disabled={!!stored} {...form.field('name')} />
        <FormField
          label="Description (Optional)"
          placeholder="Video description"
          lines={4}
          disabled={!!stored}
          {...form.field('description')}
        />
        {!stored && (
          <FreeTick checked={form.values.free} onPress={() => form.set({ free: !form.values.free })} />
        )}
        {!isForEdit && <PapersField papers={papers} onChange={setPapers} page={page} />}
      </View>
      {picking.loading && <FileLoaderIndicator type="filePick" onForceCloseModal={picking.hide} />}
      {!isForEdit && (
        <UploadProgress
          upload={isSendingPapers ? { ...upload, cancel: undefined } : upload}
          title={isSendingPapers ? 'Uploading Resources...' : 'Uploading File...'}
        />
      )}
    </Screen>
  )
}

const styles = StyleSheet.create({
  wide: { flexDirection: 'row', maxWidth: column * 2 },
  half: { flex: 1 },
  part: { gap: space.l },
})

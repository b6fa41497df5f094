import { useEffect, useRef, useState } from 'react'
import { StyleSheet, Text, useWindowDimensions, View, type ScrollView } from 'react-native'
import { classroomService } from '@/core/services/address'
import { useRecord } from '@/core/kept/cache'
import { observables } from '@/core/hubs/observables'
import { showFailure } from '@/core/common/toast'
import { somethingWrong } from '@/core/services/failure'
import type { FormField as SentField } from '@/platform/form/types'
import type { PickedFileRecord } from '@/records/common'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { Button } from '@/ui/Button'
import { column, space, text } from '@/ui/design'
import { stillOf } from '@/ui/files/fileFields'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { FilePreview } from '@/ui/files/FilePreview'
import { UploadProgress } from '@/ui/files/UploadProgress'
import { useMeasured } from '@/ui/files/useMeasured'
import { useUpload, type Uploading } from '@/ui/files/useUpload'
import { required } from '@/ui/form/patterns'
import { useForm } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { HeaderButton } from '@/ui/HeaderButton'
import { useMoves } from '@/ui/navigation/useMoves'
import { useUnsavedWork } from '@/ui/navigation/useUnsavedWork'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { FreeTick } from './FreeTick'
import { paperFields, papersAddress } from './lessonPapers'
import { PapersField } from './PapersField'
import { useVideoPick } from './useVideoPick'

type Item = LearningPathItemRecord

/** Gives a lesson its film, or changes what is said about one. */
export function AddLearningPathVideo({ route }: ScreenProps<'AddLearningPathVideo'>) {
  const moves = useMoves()
  const { courseId, learningPathID, videoID, isFromContentsPage, content } = route.params
  const course = useRecord('course', courseId)
  const [document, setDocument] = useState(route.params.document)
  const measured = useMeasured(document)
  const isUnreadable = !!measured.isMeasured && !measured.thumbnail
  useEffect(() => {
    if (isUnreadable) showFailure(somethingWrong)
  }, [isUnreadable, document])
  const page = useRef<ScrollView>(null)
  const [papers, setPapers] = useState<readonly PickedFileRecord[]>([])
  const form = useForm(
    {
      name: content?.name ?? document?.name ?? '',
      description: content?.description ?? '',
      free: !!content?.free,
    },
    [{ test: (values) => required(values, { name: 'Enter video title' }) }],
  )
  const picking = useVideoPick()
  async function chooseAnother() {
    const [picked] = await picking.pick()
    if (!picked) return
    setDocument(picked)
    form.set({ name: picked.name })
  }

  const upload = useUpload()
  const [isSendingPapers, setIsSendingPapers] = useState(false)
  /** The film is there; only its papers are left to send. */
  const [stored, setStored] = useState<Item>()
  useUnsavedWork(papers.length > 0)
  const tell = (item: Item) =>
    observables.triggerLearningPathContentObservable({
      delete: false,
      content: item,
      learningPathId: learningPathID,
    })
  const fileFields = (file: PickedFileRecord): SentField[] => {
    const still = stillOf({ ...file, ...measured })
    return [
      { name: 'duration', text: String(Math.round(measured.duration ?? 0)) },
      { name: 'file', file },
      ...(still ? [{ name: 'thumbnail', file: still }] : []),
    ]
  }
  async function sendFilm({ send }: Uploading, said: typeof form.values) {
    const address = isFromContentsPage
      ? classroomService`/v1/course/${courseId}/published/lp/${learningPathID}/video`
      : classroomService`/v1/course/${courseId}/lp/${learningPathID}/video`
    const item = await send<Item>(
      address,
      [
        { name: 'name', text: said.name },
        { name: 'description', text: said.description },
        { name: 'free', text: String(said.free) },
        { name: 'videoID', text: String(videoID) },
        { name: 'changeFile', text: String(!content) },
        ...(document ? fileFields(document) : []),
      ],
      { method: 'PUT' },
    )
    tell(item)
    return item
  }
  async function onUploadVideo() {
    const said = form.check()
    if (!said) return
    setIsSendingPapers(!!stored)
    const isDone = await upload.run(async (uploading) => {
      const item = stored ?? (await sendFilm(uploading, said))
      if (!papers.length) return true
      setStored(item)
      form.kept()
      setIsSendingPapers(true)
      const place = { courseId, learningPathID, isFromContentsPage }
      tell(await uploading.send<Item>(papersAddress(place, item.id), paperFields(papers)))
      return true
    })
    if (isDone) moves.close()
  }

  const { width, height } = useWindowDimensions()
  const isWide = width > height
  const thumbnail = content ? content.file?.thumbnail : measured.thumbnail
  const shownFile: PickedFileRecord = document ?? {
    uri: content?.file?.originalFile ?? '',
    name: content?.name ?? '',
    type: 'video/mp4',
  }
  return (
    <Screen
      title={course?.name}
      right={
        !content &&
        !stored && (
          <HeaderButton icon="attach" label="Choose another video" onPress={() => void chooseAnother()} />
        )
      }
      scroll
      scrollRef={page}
      contentStyle={isWide && styles.wide}
      footer={
        <Button
          title={content ? 'Save' : stored ? 'Upload Resources' : 'Upload Video'}
          busy={upload.running}
          disabled={!thumbnail || picking.loading}
          onPress={() => void onUploadVideo()}
        />
      }
    >
      <View style={[styles.part, isWide && styles.half]}>
        <Text style={text.title}>{content ? 'Edit' : 'Add'} Video</Text>
        <FilePreview
          file={shownFile}
          duration={content ? Number(content.duration ?? 0) : measured.duration}
          thumbnail={thumbnail}
          size={content ? undefined : (document?.size ?? 0)}
          busy={!content && !measured.isMeasured}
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
        {!content && <PapersField papers={papers} onChange={setPapers} page={page} />}
      </View>
      {picking.loading && <FileLoaderIndicator type="filePick" onForceCloseModal={picking.hide} />}
      {!content && (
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

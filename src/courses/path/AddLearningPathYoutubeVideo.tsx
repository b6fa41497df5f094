/*
 * Takes the address of a linked video, looks the video up and saves it as a lesson of a learning
 * path. The outer component owns the address and the message under its field; once a video is
 * found, the inner one mounts with that video and owns the texts, the picked papers and the
 * saving. Saving goes in a fixed order: the lesson is stored, listeners are told, the papers are
 * uploaded to the stored item, and then the screen closes. A refusal for lack of a length travels
 * back up to the address field, while other failures show as a toast.
 */
import { useRef, useState, type RefObject } from 'react'
import { StyleSheet, Text, useWindowDimensions, View, type ScrollView } from 'react-native'
import { editLearningPathYoutubeVideoApi } from '@/api/learningPaths'
import { useRecord } from '@/core/kept/cache'
import { asFailure, somethingWrong } from '@/core/services/failure'
import { observables } from '@/core/hubs/observables'
import { showFailure } from '@/core/common/toast'
import { hideKeyboard } from '@/platform/keyboard'
import { isIpad } from '@/platform/os'
import { itemIn } from '@/learningPath/editing'
import type { PickedFileRecord } from '@/records/common'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { useMoves } from '@/ui/navigation/useMoves'
import { LinkedVideo } from '@/ui/videoSite/LinkedVideo'
import { UnknownVideo } from '@/ui/videoSite/UnknownVideo'
import { useLength } from '@/ui/videoSite/useLength'
import { useLinkedVideo, type FoundVideo } from '@/ui/videoSite/useLinkedVideo'
import { Button } from '@/ui/Button'
import { CircularLoader } from '@/ui/CircularLoader'
import { useAction } from '@/ui/data/useAction'
import { useMaker } from '@/ui/data/useMaker'
import { column, space, text } from '@/ui/design'
import { UploadProgress } from '@/ui/files/UploadProgress'
import { useUpload } from '@/ui/files/useUpload'
import { FormField } from '@/ui/FormField'
import { Loaded } from '@/ui/Loaded'
import type { ScreenProps } from '@/ui/navigation/routes'
import { useFoot } from '@/ui/navigation/foot'
import { useUnsavedWork } from '@/ui/navigation/useUnsavedWork'
import { Screen } from '@/ui/Screen'
import { FreeTick } from './FreeTick'
import { newPapers, paperFields, papersAddress } from './lessonPapers'
import { PapersField } from './PapersField'
import { useLessonForm } from './useLessonForm'

type Props = ScreenProps<'AddLearningPathYoutubeVideo'>
type Item = LearningPathItemRecord

const longest = 60

/** Gives a lesson a video of the video site, or changes what is said about one. */
export function AddLearningPathYoutubeVideo(props: Props) {
  const { courseId, videoID, isForEdit } = props.route.params
  const course = useRecord('course', courseId)
  // Stays undefined when adding, and also while the course record or its learning path is not
  // there. The address and the texts below then fall back to empty or to what the lookup finds.
  const content = isForEdit && course?.learningPath ? itemIn(course.learningPath, videoID) : undefined
  const [videoUrl, setVideoUrl] = useState(content?.file?.originalFile ?? '')
  const [message, setMessage] = useState('')
  const { width, height } = useWindowDimensions()
  // Follows the window, so turning the device switches the layout. A square window counts as
  // narrow.
  const isWide = width > height
  const page = useRef<ScrollView>(null)
  // When editing, the stored name, description and thumbnail are handed over along with the
  // address. When adding there is no content, so the address goes alone.
  const { found, isWaiting } = useLinkedVideo(
    videoUrl,
    content && {
      title: content.name,
      description: content.description,
      thumbnail: content.file?.thumbnail,
    },
  )
  return (
    <Screen title={course?.name} scroll scrollRef={page} contentStyle={isWide && styles.page}>
      <Text style={text.title}>{isForEdit ? 'Edit' : 'Add'} Youtube Video</Text>
      <FormField
        label="Video URL"
        placeholder="Enter youtube video url"
        keyboard="link"
        max={longest}
        value={videoUrl}
        message={message}
        onChange={(typed) => {
          // The message speaks of the address that was refused, so it has to go as soon as the
          // address changes.
          setVideoUrl(typed)
          setMessage('')
        }}
        onNext={hideKeyboard}
        returnKeyType="done"
        disabled={isForEdit}
        autoFocus={!isForEdit}
      />
      {found ? (
        <VideoFields
          key={found.link}
          {...props}
          isWide={isWide}
          page={page}
          video={found}
          refuse={setMessage}
        />
      ) : isWaiting && videoUrl ? (
        <CircularLoader style={styles.waiting} />
      ) : (
        <UnknownVideo
          text={
            videoUrl
              ? 'Unable to find video with the entered url, Please enter a valid url'
              : 'Enter youtube video url'
          }
        />
      )}
    </Screen>
  )
}

interface FieldsProps extends Props {
  isWide: boolean
  page: RefObject<ScrollView | null>
  video: FoundVideo
  /**
   * Shows the message under the address field, which belongs to the parent.
   */
  refuse(message: string): void
}

/**
 * The parent keys this by the link of the found video, so another link mounts it afresh: form,
 * papers and readiness all start over and nothing typed for one video is carried to the next.
 */
function VideoFields({ route, isWide, page, video, refuse }: FieldsProps) {
  const moves = useMoves()
  const { courseId, learningPathID, videoID, isFromContentsPage, isForEdit } = route.params
  // Turned on by the player. When adding, Save stays disabled until then; when editing, Save does
  // not wait for it.
  const [isReady, setIsReady] = useState(false)
  const [papers, setPapers] = useState<readonly PickedFileRecord[]>([])
  const length = useLength()
  const foot = useFoot(true)
  // Guards the screen as soon as one paper is picked, since papers live in this state alone until
  // they are uploaded.
  useUnsavedWork(papers.length > 0)
  const form = useLessonForm(route.params, { name: video.title, description: video.description })
  const once = useMaker()
  const upload = useUpload(`resources of "${form.values.name}"`)
  // Called up to twice in one save: with the lesson as first stored, and again with the item that
  // comes back from the paper upload.
  const tell = (item: Item) =>
    observables.triggerLearningPathContentObservable({
      delete: false,
      content: item,
      learningPathId: learningPathID,
    })
  // Runs after the lesson is saved because the upload address needs the id of the stored item. If
  // the upload gives nothing back, it returns early: the screen stays open and the papers stay
  // picked. Without papers, as in every edit, where the papers field is not shown, it goes
  // straight to closing.
  async function sendPapers(item: Item) {
    if (papers.length) {
      const place = { courseId, learningPathID, isFromContentsPage }
      const stored = await upload.run(({ make }) =>
        once(
          make<Item>(papersAddress(place, item.id), paperFields(papers)),
          newPapers(place, item.id, papers.length),
        ),
      )
      if (!stored) return
      tell(stored)
    }
    moves.close()
  }
  // The form supplies the texts and this adds what comes from the video: its length, thumbnail and
  // link. Adding uses the same edit call, as the item already exists under videoID by the time
  // this screen opens.
  const saving = useAction(
    () =>
      form.save(async (said) => {
        // A stored length wins over the player. A stored '125' gives 125 at once, while '0' gives
        // 0 and a missing one gives NaN; both are falsy, so the length is awaited from the player
        // instead.
        const duration = Number(form.lesson?.duration) || (await length.get())
        // A plain object with a message and no status. The undo handler below recognises exactly
        // this text, so the two strings must change together.
        if (!duration) throw { message: 'Unsupported video url' }
        return editLearningPathYoutubeVideoApi(
          courseId,
          learningPathID,
          videoID,
          { ...said, duration, thumbnail: video.thumbnail, video: video.link },
          isFromContentsPage,
        )
      }),
    {
      // The handlers below use item! without a check of their own, so they lean on this one.
      good: (item) => !!item?.id,
      saved: (item) => tell(item!),
      // Not awaited here; the button stays busy through upload.running instead.
      done: (item) => void sendPapers(item!),
      failed: null,
      // Just the refusal thrown above, which has no status, belongs to the address field. A
      // failure that carries a status goes to the toast, even if its text were the same.
      undo(error) {
        const { status, message } = asFailure(error)
        if (!status && message === 'Unsupported video url') refuse(message)
        else showFailure(somethingWrong)
      },
    },
  )
  // Made once and placed by layout: under the player in a wide window, under the texts otherwise.
  const free = <FreeTick checked={form.values.free} onPress={() => form.set({ free: !form.values.free })} />
  // This must stay below all the hooks, since returning earlier would change how many of them run
  // between renders.
  if (form.until) return <Loaded load={form.until}>{() => null}</Loaded>
  return (
    <>
      <View style={[styles.parts, isWide && styles.wide]}>
        <View style={[styles.parts, isWide && styles.half]}>
          {video.id && (
            <LinkedVideo
              id={video.id}
              height={isIpad ? 500 : 225}
              isInset={isWide}
              onLength={length.set}
              onReady={() => setIsReady(true)}
            />
          )}
          {isWide && free}
        </View>
        <View style={[styles.parts, isWide && styles.half]}>
          <FormField label="Name" placeholder="Video title" {...form.field('name')} disabled={saving.busy} />
          <FormField
            label="Description (Optional)"
            placeholder="Video description"
            lines={4}
            {...form.field('description')}
            disabled={saving.busy}
          />
        </View>
      </View>
      {!isWide && free}
      {!isForEdit && <PapersField papers={papers} onChange={setPapers} page={page} />}
      <View onLayout={foot}>
        <Button
          title="Save"
          disabled={!isForEdit && !isReady}
          busy={saving.busy || upload.running}
          onPress={() => saving.start()}
        />
      </View>
      <UploadProgress
        upload={{ ...upload, cancel: undefined }}
        title="Uploading Resources... Please wait... :"
        note="This action may take a while depending on the size of the selected file and your network speed."
      />
    </>
  )
}

/**
 * In a wide window the page may grow to two columns, and the two halves share the row equally
 * through flex: 1.
 */
const styles = StyleSheet.create({
  waiting: { minHeight: 260 },
  page: { maxWidth: column * 2 },
  parts: { gap: space.l },
  wide: { flexDirection: 'row', gap: space.l * 2 },
  half: { flex: 1 },
})

/*
 * Adds a video by its link, or edits the title and description of a stored one. The outer
 * component owns the address, the form and the lookup; once a video is found it mounts
 * VideoFields, which plays it, measures its length and saves. The found title and description are
 * copied into the form once per video, so that later edits by the user survive. A description may
 * also arrive through the route from the website form, and it then takes precedence over the
 * video's own.
 */
import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { updateResourceFileApi } from '@/api/classroomResources'
import { ResourceType } from '@/core/common/enums'
import { hideKeyboard } from '@/platform/keyboard'
import type { ResourceRecord } from '@/records/work'
import { newResource, requestsOf, tellChange } from '@/resources/home'
import { useMoves } from '@/ui/navigation/useMoves'
import { LinkedVideo } from '@/ui/videoSite/LinkedVideo'
import { UnknownVideo } from '@/ui/videoSite/UnknownVideo'
import { useLength } from '@/ui/videoSite/useLength'
import { useLinkedVideo, type FoundVideo } from '@/ui/videoSite/useLinkedVideo'
import { Button } from '@/ui/Button'
import { CircularLoader } from '@/ui/CircularLoader'
import { useAction } from '@/ui/data/useAction'
import { useMaker } from '@/ui/data/useMaker'
import { required } from '@/ui/form/patterns'
import { FormField } from '@/ui/FormField'
import { useFoot } from '@/ui/navigation/foot'
import type { ScreenProps } from '@/ui/navigation/routes'
import { useUnsavedWork } from '@/ui/navigation/useUnsavedWork'
import { useOrientation } from '@/ui/navigation/useOrientation'
import { Screen } from '@/ui/Screen'
import { useResourceForm } from './useResourceForm'

type Props = ScreenProps<'UploadYoutubeLink'>
interface About {
  title: string
  description: string
}

/**
 * Just the title is required here; the description may stay empty.
 */
const checks = [{ test: (values: About) => required(values, { title: 'Title required' }) }]

/** Adds a video of the video site to the resources, or changes what is said about one. */
export function UploadYoutubeLink(props: Props) {
  const { classroomId, folderId, fromCourse = false, resourceId, urlText = '' } = props.route.params
  const isForEdit = resourceId !== undefined
  const [typed, setTyped] = useState(urlText)
  const form = useResourceForm(
    { id: classroomId, fromCourse, folderId, resourceId },
    ({ title = '', description = '' }: Partial<ResourceRecord> = {}): About => ({ title, description }),
    checks,
  )
  const stored = form.record
  // A stored record decides the address once it is loaded, and until then, or for a new video, the
  // typed text does. A record without a file gives an empty string, which shows the prompt instead
  // of a player.
  const videoUrl = stored ? (stored.file?.originalFile ?? '') : typed
  // Kept here rather than in VideoFields, since the orientation is set for the whole screen: free
  // in full screen, otherwise portrait.
  const [isFull, setIsFull] = useState(false)
  useOrientation(isFull ? 'free' : 'portrait')
  // The stored record goes along with its thumbnail lifted out of file to the top level, next to
  // its title and description.
  const { found, isWaiting } = useLinkedVideo(
    videoUrl,
    stored && { ...stored, thumbnail: stored.file?.thumbnail },
  )
  const { description: typedBefore } = props.route.params
  // Words handed over by the route were typed by the user, so they count as unsaved work although
  // it is describe that puts them into this form.
  useUnsavedWork(!!typedBefore)
  // The id of the video whose words were last put into the form. Being a ref, it changes without
  // another render.
  const described = useRef<string>(undefined)
  // Another video brings its own words, but for those that were typed before there was any.
  const describe = useEffectEvent((id: string) => {
    // Suppose video A fills the form, the user edits the title, breaks the address and then
    // restores it: the id goes from A to undefined and back to A, the effect runs again, and this
    // check keeps the edited title. Video B has another id and replaces the title. An edit of a
    // stored video never gets this far, so its stored words stay.
    if (isForEdit || !found || id === described.current) return
    described.current = id
    // The title is always the video's. An empty description from the route counts as none and
    // gives way to the video's.
    form.set({ title: found.title, description: typedBefore || found.description })
    form.kept()
  })
  const id = found?.id
  // Runs before the screen is painted, so the fields aren't seen empty first. It depends on the id
  // alone; describe reads the latest found without being a dependency.
  useLayoutEffect(() => {
    if (id) describe(id)
  }, [id])
  return (
    <Screen title={`${isForEdit ? 'Edit' : 'Add'} Youtube Video`} scroll until={form.until}>
      <FormField
        label="Youtube Video URL"
        placeholder="Enter url"
        keyboard="link"
        value={videoUrl}
        onChange={setTyped}
        onNext={hideKeyboard}
        returnKeyType="done"
        disabled={isForEdit}
        autoFocus={!isForEdit && !urlText}
      />
      {found ? (
        <VideoFields key={found.link} form={form} video={found} onFullScreen={setIsFull} {...props} />
      ) : isWaiting && videoUrl ? (
        <CircularLoader style={styles.waiting} />
      ) : (
        <UnknownVideo
          text={
            videoUrl
              ? 'Unable to find video with the entered url.\nPlease enter a valid url.'
              : 'Enter youtube video url'
          }
        />
      )}
    </Screen>
  )
}

interface FieldsProps extends Props {
  form: ReturnType<typeof useResourceForm<About>>
  video: FoundVideo
  onFullScreen(entered: boolean): void
}

/**
 * Keyed by the video's link in the parent, so another link mounts it afresh and the measured
 * length and the maker of the previous video aren't carried over.
 */
function VideoFields({ form, video, onFullScreen, route }: FieldsProps) {
  const moves = useMoves()
  const { classroomId, fromCourse = false, resourceId } = route.params
  const { folderId } = form
  const home = { id: classroomId, fromCourse }
  // Filled by the player through onLength and read by the save with length.get, which is awaited
  // before a new video is sent.
  const length = useLength()
  const foot = useFoot(true)
  const once = useMaker()
  // An edit sends the form's words alone. A new video also carries its duration, thumbnail and
  // link, and is recognised in the folder's list by its type together with the title that was
  // sent, as the link isn't compared.
  const saving = useAction(
    () =>
      form.save(async (said) =>
        resourceId !== undefined
          ? updateResourceFileApi(resourceId, { ...said, downloadAndShare: false }, fromCourse)
          : once(
              requestsOf(home).addVideo(
                classroomId,
                { ...said, duration: await length.get(), thumbnail: video.thumbnail, video: video.link },
                folderId,
              ),
              newResource(
                home,
                folderId,
                ({ type, title }) => type === ResourceType.YOUTUBE_VIDEO && title === said.title,
              ),
            ),
      ),
    {
      said: resourceId !== undefined ? 'Saved successfully' : undefined,
      saved: (resource) => tellChange(home, resource),
      done: () => moves.close(),
    },
  )
  return (
    <>
      {video.id && <LinkedVideo id={video.id} onLength={length.set} onFullScreen={onFullScreen} />}
      <FormField label="Title" placeholder="Video name" {...form.field('title')} disabled={saving.busy} />
      <FormField
        label="Description"
        placeholder="Write something about this video"
        lines={4}
        {...form.field('description')}
        disabled={saving.busy}
      />
      <View onLayout={foot}>
        <Button
          title={resourceId !== undefined ? 'Save' : 'Add To Resource'}
          busy={saving.busy}
          onPress={() => saving.start()}
        />
      </View>
    </>
  )
}

const styles = StyleSheet.create({ waiting: { minHeight: 260 } })

import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { updateResourceFileApi } from '@/api/classroomResources'
import { hideKeyboard } from '@/platform/keyboard'
import { requestsOf, tellChange } from '@/resources/home'
import { useMoves } from '@/ui/navigation/useMoves'
import { LinkedVideo } from '@/ui/videoSite/LinkedVideo'
import { UnknownVideo } from '@/ui/videoSite/UnknownVideo'
import { useLength } from '@/ui/videoSite/useLength'
import { useLinkedVideo, type FoundVideo } from '@/ui/videoSite/useLinkedVideo'
import { Button } from '@/ui/Button'
import { CircularLoader } from '@/ui/CircularLoader'
import { useAction } from '@/ui/data/useAction'
import { useForm } from '@/ui/form/useForm'
import { required } from '@/ui/form/patterns'
import { FormField } from '@/ui/FormField'
import { useFoot } from '@/ui/navigation/foot'
import type { ScreenProps } from '@/ui/navigation/routes'
import { useOrientation } from '@/ui/navigation/useOrientation'
import { Screen } from '@/ui/Screen'

type Props = ScreenProps<'UploadYoutubeLink'>

/** Adds a video of the video site to the resources, or changes what is said about one. */
export function UploadYoutubeLink(props: Props) {
  const { urlText = '', isForEdit, title = '', description = '', videoThumbnail = '' } = props.route.params
  const [videoUrl, setVideoUrl] = useState(urlText)
  const [isFull, setIsFull] = useState(false)
  useOrientation(isFull ? 'free' : 'portrait')
  const { found, isWaiting } = useLinkedVideo(
    videoUrl,
    isForEdit ? { title, description, thumbnail: videoThumbnail } : undefined,
  )
  return (
    <Screen title={`${isForEdit ? 'Edit' : 'Add'} Youtube Video`} scroll>
      <FormField
        label="Youtube Video URL"
        placeholder="Enter url"
        keyboard="link"
        value={videoUrl}
        onChange={setVideoUrl}
        onNext={hideKeyboard}
        returnKeyType="done"
        disabled={isForEdit}
        autoFocus={!urlText}
      />
      {found ? (
        <VideoFields key={found.link} video={found} onFullScreen={setIsFull} {...props} />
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
  video: FoundVideo
  onFullScreen(entered: boolean): void
}

function VideoFields({ video, onFullScreen, route }: FieldsProps) {
  const moves = useMoves()
  const { classroomId, folderId, fromCourse = false, isForEdit, resourceId } = route.params
  const home = { id: classroomId, fromCourse }
  const length = useLength()
  const foot = useFoot(true)
  const form = useForm({ title: video.title, description: video.description }, [
    { test: (values) => required(values, { title: 'Title required' }) },
  ])
  const saving = useAction(
    async (said: { title: string; description: string }) =>
      isForEdit && resourceId !== undefined
        ? updateResourceFileApi(resourceId, { ...said, downloadAndShare: false }, fromCourse)
        : requestsOf(home).addVideo(
            classroomId,
            { ...said, duration: await length.get(), thumbnail: video.thumbnail, video: video.link },
            folderId,
          ),
    {
      said: isForEdit ? 'Saved successfully' : undefined,
      saved: (resource) => tellChange(home, resource),
      done: () => moves.close(),
    },
  )
  const save = () => {
    const values = form.check()
    if (values) saving.start(values)
  }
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
        <Button title={isForEdit ? 'Save' : 'Add To Resource'} busy={saving.busy} onPress={save} />
      </View>
    </>
  )
}

const styles = StyleSheet.create({ waiting: { minHeight: 260 } })

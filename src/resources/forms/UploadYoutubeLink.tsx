import { useEffect, useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { urlInfoApi } from '@/api/account'
import { updateResourceFileApi } from '@/api/classroomResources'
import { hideKeyboard } from '@/platform/keyboard'
import { VideoSitePlayer } from '@/platform/videoSite'
import { requestsOf, tellChange } from '@/resources/home'
import { playerHeight } from '@/resources/video/PlayYoutubeVideo'
import { UnknownVideo } from '@/resources/video/UnknownVideo'
import { playerAddress, storedVideoId, videoIdOf } from '@/resources/video/videoLinks'
import { AnimatingDots } from '@/ui/AnimatingDots'
import { Button } from '@/ui/Button'
import { CircularLoader } from '@/ui/CircularLoader'
import { useAction } from '@/ui/data/useAction'
import { useLoad } from '@/ui/data/useLoad'
import { space } from '@/ui/design'
import { useForm } from '@/ui/form/useForm'
import { required } from '@/ui/form/patterns'
import { FormField } from '@/ui/FormField'
import { closePage } from '@/ui/navigation/moves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { useOrientation } from '@/ui/navigation/useOrientation'
import { Screen } from '@/ui/Screen'
import { useSettledText } from './useSettledText'

type Props = ScreenProps<'UploadYoutubeLink'>

interface Found {
  id: string
  link: string
  title: string
  description: string
  thumbnail: string
}

/** Adds a video of the video site to the resources, or changes what is said about one. */
export function UploadYoutubeLink(props: Props) {
  const { urlText = '', isForEdit, title = '', description = '', videoThumbnail = '' } = props.route.params
  const [videoUrl, setVideoUrl] = useState(urlText)
  const [isFull, setIsFull] = useState(false)
  useOrientation(isFull ? 'free' : 'portrait')
  const link = useSettledText(videoUrl)
  const id = isForEdit ? storedVideoId(link) : videoIdOf(link)
  const load = useLoad(['urlInfo', link], () => urlInfoApi({ url: link }), { when: !!id })
  const info = load.data
  const isKnown = !!(info?.title && info.description && info.image)
  const isWaiting = videoUrl !== link || load.loading
  const found: Found | undefined =
    id && isKnown && !isWaiting
      ? isForEdit
        ? { id, link, title, description, thumbnail: videoThumbnail }
        : { id, link, title: info.title!, description: info.description!, thumbnail: info.image! }
      : undefined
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

/** The player tells the length of a video soon after it is ready; one that can't isn't waited for. */
const patience = 5000

function useLength() {
  const length = useRef<number>(undefined)
  const told = useRef<(seconds: number) => void>(undefined)
  useEffect(() => () => told.current?.(0), [])
  return {
    set(seconds: number) {
      length.current = seconds
      told.current?.(seconds)
    },
    get: () =>
      length.current ??
      new Promise<number>((done) => {
        told.current = done
        setTimeout(() => done(0), patience)
      }),
  }
}

interface FieldsProps extends Props {
  video: Found
  onFullScreen(entered: boolean): void
}

function VideoFields({ video, onFullScreen, navigation, route }: FieldsProps) {
  const { classroomId, folderId, fromCourse = false, isForEdit, resourceId } = route.params
  const home = { id: classroomId, fromCourse }
  const [isReady, setIsReady] = useState(false)
  const length = useLength()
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
      done: () => closePage(navigation, route.key),
    },
  )
  const save = () => {
    const values = form.check()
    if (values) saving.start(values)
  }
  return (
    <>
      <View style={styles.player}>
        <VideoSitePlayer
          address={playerAddress(video.id)}
          height={playerHeight}
          onReady={() => setIsReady(true)}
          onLength={length.set}
          onFullScreen={onFullScreen}
        />
        {!isReady && (
          <View style={styles.loading}>
            <Text style={styles.words}>Loading Player</Text>
            <AnimatingDots animationDelay={150} />
          </View>
        )}
      </View>
      <FormField label="Title" placeholder="Video name" {...form.field('title')} disabled={saving.busy} />
      <FormField
        label="Description"
        placeholder="Write something about this video"
        lines={4}
        {...form.field('description')}
        disabled={saving.busy}
      />
      <Button title={isForEdit ? 'Save' : 'Add To Resource'} busy={saving.busy} onPress={save} />
    </>
  )
}

const styles = StyleSheet.create({
  waiting: { minHeight: 260 },
  player: { marginHorizontal: -space.l, backgroundColor: '#000' },
  loading: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  words: { fontSize: 16, fontStyle: 'italic', color: '#fff' },
})

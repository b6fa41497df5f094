/*
 * Joins one video to its controls, its speed sheet and the page around it. useMedia holds the
 * playback state and supplies the props of the player; useControls decides whether the bar and
 * back button show. A tap on the picture toggles the controls, while repeated taps at a side seek.
 * Navigation events, the back action and a shared observable also set the paused state, so playing
 * and pausing go through the same setter.
 */
import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useObservable } from '@/core/hubs/hub'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { setOrientation } from '@/platform/orientation'
import { Video } from '@/platform/video'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { CircularLoader } from '@/ui/CircularLoader'
import { useBack } from '@/ui/navigation/back'
import type { AppNavigation } from '@/ui/navigation/routes'
import { ForwardBackwardControls } from './ForwardBackwardControls'
import { ModalBackButton } from './ModalBackButton'
import { SpeedSheet } from './SpeedSheet'
import { useControls } from './useControls'
import { useMedia } from './useMedia'
import { VideoBar } from './VideoBar'
import { videoHeight } from './videoHeight'

interface Props {
  source: { uri: string }
  /** The page's own when left out. */
  navigation?: Pick<AppNavigation, 'addListener'>
  showBackButton?: boolean
  onBackPress?: () => void
  pictureInPicture?: boolean
  /** Shows a video that is about to be sent: it starts paused and tells its length. */
  fromMessageDocument?: boolean
  /** The length in whole seconds. */
  onLoadVideo?: (duration: number) => void
}

/** A video that fills its page, with the app's own controls over it. */
export function VideoPlayer(props: Props) {
  // Called even when a navigation is passed in, since hooks must run on every render.
  const own = useNavigation<AppNavigation>()
  const { source, navigation = own, showBackButton, onBackPress, fromMessageDocument = false } = props
  const window = useWindowDimensions()
  // The kind makes the video wait while the slider is dragged, with the elapsed label following
  // the finger.
  const media = useMedia({ uri: source.uri, autoplay: !fromMessageDocument, kind: 'video' })
  const { shown, opacity, show, toggle } = useControls()
  const [choosesSpeed, chooseSpeed] = useState(false)
  // The position is where the video plays, not where a finger holds the slider; seeks of ten
  // seconds count from it.
  const { loading, duration, position, setPaused } = media

  // An effect event sees the latest props and duration, so a new callback from the parent doesn't
  // report the length again. A length of 12.6 is told as 13, and an unknown one as 0.
  const onLoad = useEffectEvent(() => {
    if (fromMessageDocument) props.onLoadVideo?.(Math.round(duration))
  })
  // Loading starts out true, so nothing is told before the file has loaded. A length that changes
  // later is told again.
  useEffect(() => {
    if (!loading) onLoad()
  }, [loading, duration])

  // The value goes straight into the paused state: true pauses, false plays.
  useObservable(ClassroomPageObservables.getMedialPlaybackStateObservable, setPaused)
  const onLeave = useEffectEvent(() => setPaused(true))
  useEffect(() => {
    // A page that opens over this one, from a notification say, has no button to silence it.
    const stops = (['beforeRemove', 'blur'] as const).map((event) =>
      navigation.addListener(event, () => onLeave()),
    )
    // addListener returns its own unsubscribe function; without these calls a replaced navigation
    // would keep pausing this video.
    return () => stops.forEach((stop) => stop())
  }, [navigation])
  // Pauses first, then turns the screen upright if the window is wider than it is high.
  useBack(() => {
    setPaused(true)
    if (window.width > window.height) void setOrientation('portrait')
    return true
  })
  // With no dependencies the cleanup waits for the unmount, so the orientation isn't released
  // while the video is still open.
  useEffect(() => () => void setOrientation('free'), [])

  return (
    <View style={styles.page}>
      <AppStatusBar backgroundColor="#000" />
      <View style={styles.page}>
        <Pressable style={styles.fill} onPress={toggle} accessible={false} focusable={false}>
          <Video {...media.player} pictureInPicture={!!props.pictureInPicture} style={styles.video} />
        </Pressable>
        {(loading || media.buffering) && (
          <View style={styles.spinner}>
            <CircularLoader size="large" color="#fff" />
          </View>
        )}
        <ForwardBackwardControls
          videoHeight={videoHeight(media, window)}
          videoDuration={duration}
          currentTime={position}
          showHideControls={toggle}
          onForwardBackwardSeek={(direction) => {
            // No clamping is needed for the state: ten back from 4 gives -6, which sought turns
            // into 0.
            media.seek(position + (direction === 'forward' ? 10 : -10))
            show()
          }}
        />
        <VideoBar media={media} opacity={opacity} active={shown} onSpeed={() => chooseSpeed(true)} />
      </View>
      {shown && showBackButton && onBackPress && (
        <ModalBackButton style={{ opacity }} onPress={onBackPress} />
      )}
      <SpeedSheet
        sticky
        visible={choosesSpeed}
        speed={media.rate}
        onPick={media.setRate}
        onClose={() => chooseSpeed(false)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#000' },
  fill: StyleSheet.absoluteFill,
  video: { width: '100%', height: '100%' },
  spinner: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
})

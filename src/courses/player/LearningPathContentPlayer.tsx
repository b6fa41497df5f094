/*
 * Plays a video file under its own controls and turns the player's events into reports of what was
 * watched. useMedia holds position, length and pause; the handlers in events hand each event to it
 * first and report afterwards. What was watched lives in the watch ref, which played and slid
 * replace, so it changes without a render. A slide on the bar goes through release into watch and
 * is told by a later event.
 */
import { useRef, useState } from 'react'
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native'
import { Animated } from '@/platform/motion'
import { Video } from '@/platform/video'
import { CircularLoader } from '@/ui/CircularLoader'
import { Icon } from '@/ui/Icon'
import { ForwardBackwardControls } from '@/ui/media/ForwardBackwardControls'
import { SpeedSheet } from '@/ui/media/SpeedSheet'
import { useControls } from '@/ui/media/useControls'
import { useMedia } from '@/ui/media/useMedia'
import { VideoBar } from '@/ui/media/VideoBar'
import { videoHeight } from '@/ui/media/videoHeight'
import { Touchable } from '@/ui/Touchable'
import { usePauses } from './usePauses'
import { played, slid, type OnReport, type Watch } from './watchReports'

interface Props {
  source: { uri: string }
  /** Where it goes on, in seconds; 0 for what was watched to its end. */
  currentDuration: number
  /**
   * The stored length in seconds; 0 makes the player go by the length of the file.
   */
  totalDuration: number
  isFullScreen: boolean
  onFullScreenToggled(isFull: boolean): void
  onUpdateVideoDuration: OnReport
  onFailed(): void
}

/** Plays an uploaded video of a course and tells how far it was watched. Each video needs a player of its own. */
export function LearningPathContentPlayer(props: Props) {
  const { source, currentDuration, totalDuration, isFullScreen, onUpdateVideoDuration: tell } = props
  const media = useMedia({ uri: source.uri, autoplay: true, kind: 'video' })
  const { player, position, duration, loading, buffering, paused } = media
  const { shown, opacity, show, toggle } = useControls()
  const [choosesSpeed, chooseSpeed] = useState(false)
  const window = useWindowDimensions()
  const watch = useRef<Watch>({ reached: currentDuration })
  // A file may load more than once; without this mark a later load would throw the viewer back to
  // currentDuration.
  const hasResumed = useRef(false)
  usePauses(() => media.setPaused(true))

  // Takes toTell out of watch before telling it, so a slide is told once even though both onTime
  // and the end of buffering call this.
  function tellSlide() {
    const { toTell, ...rest } = watch.current
    if (toTell === undefined) return
    watch.current = rest
    tell('onSeek', toTell)
  }
  // Spread after player on the Video, so these stand in for the handlers of useMedia; each has to
  // call the one it replaces, or useMedia would not hear of the event.
  const events = {
    onLoad: (file: Parameters<typeof player.onLoad>[0]) => {
      // The stored length wins over that of the file: with 60 stored and 60.4 in the file the
      // player works with 60, with 0 stored it takes 60.4.
      player.onLoad({ ...file, duration: totalDuration || file.duration })
      if (hasResumed.current) return
      hasResumed.current = true
      if (currentDuration > 0) media.seek(currentDuration)
    },
    onBuffering: (isBuffering: boolean) => {
      player.onBuffering(isBuffering)
      if (!isBuffering) tellSlide()
    },
    onTime: (seconds: number) => {
      player.onTime(seconds)
      const next = played(watch.current, seconds)
      // Stored before tellSlide runs, since that reads watch.current and would otherwise work on
      // the state before this tick.
      watch.current = next.watch
      if (next.minute) tell('onProgress', next.minute)
      tellSlide()
    },
    onEnd: () => {
      player.onEnd()
      // Whole seconds are reported: a length of 90.7 is told as 90.
      tell('onEnd', Math.floor(totalDuration || duration))
    },
  }
  // Handed to VideoBar in place of the release of media. The slide is noted first, so that events
  // set off by the move already find it in watch.
  const release = (to: number) => {
    watch.current = slid(watch.current, to, currentDuration)
    media.release(to)
  }
  const isWaiting = loading || buffering
  return (
    <View style={styles.box}>
      <Pressable style={StyleSheet.absoluteFill} onPress={toggle} accessible={false} focusable={false}>
        <Video
          {...player}
          {...events}
          onFailed={props.onFailed}
          pictureInPicture={false}
          style={styles.video}
        />
      </Pressable>
      <ForwardBackwardControls
        videoHeight={videoHeight(media, window)}
        videoDuration={duration}
        currentTime={position}
        showHideControls={toggle}
        onForwardBackwardSeek={(direction) => {
          media.seek(position + (direction === 'forward' ? 10 : -10))
          show()
        }}
      />
      {(isWaiting || paused) && (
        <View style={styles.middle}>
          {isWaiting ? (
            <CircularLoader size="large" color="#fff" />
          ) : (
            <Animated.View style={appear}>
              <Touchable style={styles.play} onPress={media.toggle} accessibilityLabel="Play video">
                <Icon name="play" size={50} color="#fff" />
              </Touchable>
            </Animated.View>
          )}
        </View>
      )}
      <VideoBar
        media={{ ...media, release }}
        opacity={opacity}
        active={shown}
        onSpeed={() => chooseSpeed(true)}
        fullScreen={{ isOn: isFullScreen, onToggle: () => props.onFullScreenToggled(!isFullScreen) }}
      />
      <SpeedSheet
        visible={choosesSpeed}
        speed={media.rate}
        onPick={media.setRate}
        onClose={() => chooseSpeed(false)}
      />
    </View>
  )
}

const appear = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDuration: 1000,
} as const

const styles = StyleSheet.create({
  box: { flex: 1, overflow: 'hidden', backgroundColor: '#000' },
  video: { width: '100%', height: '100%' },
  middle: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  play: { padding: 8 },
})

/*
 * Plays a linked video in the player of the video site and measures watching with a clock of its
 * own. onState starts a one-second interval while the video plays and stops it otherwise; resumed
 * squares the count with the player's position after each break. Count, timer and newest callback
 * sit in refs, because the interval outlives single renders.
 */
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { VideoSitePlayer } from '@/platform/videoSite'
import type { VideoSiteHandle, VideoSiteProps } from '@/platform/videoSite/types'
import { UnknownVideo } from '@/ui/videoSite/UnknownVideo'
import { playerAddress, storedVideoId } from '@/ui/videoSite/videoLinks'
import { CircularLoader } from '@/ui/CircularLoader'
import { usePauses } from './usePauses'
import { resumed, type OnReport } from './watchReports'

interface Props {
  /** The link to the video. */
  source: string
  watchDuration: number
  totalDuration: number
  height: number
  /** Covers the player until it is ready. */
  isLoadingYoutubePlayer: boolean
  onUpdateVideoDuration: OnReport
}

/** Plays a video of the video site within a course and tells how far it was watched. */
export function LearningPathYoutubePlayer(props: Props) {
  const { source, watchDuration, totalDuration, height, onUpdateVideoDuration } = props
  const id = storedVideoId(source)
  const player = useRef<VideoSiteHandle>(null)
  const [isCovered, setIsCovered] = useState(props.isLoadingYoutubePlayer)
  const count = useRef(0)
  const timer = useRef<ReturnType<typeof setInterval>>(undefined)
  // An interval started in an earlier render calls through this ref and so reaches the callback of
  // the latest one.
  const tell = useRef(onUpdateVideoDuration)
  useEffect(() => {
    tell.current = onUpdateVideoDuration
  })
  // Without this the interval would go on counting and reporting after the player has left the
  // page.
  useEffect(() => () => clearInterval(timer.current), [])
  usePauses(() => player.current?.pause())

  const onState: VideoSiteProps['onState'] = (state, at) => {
    // Stopped on each change of state, so two intervals never count side by side and a pause adds
    // no seconds.
    clearInterval(timer.current)
    if (state === 'ended') tell.current('onEnd', totalDuration)
    if (state !== 'playing') return
    const now = resumed(count.current, at)
    count.current = now.count
    if (now.jump) tell.current('onSeek', now.jump)
    timer.current = setInterval(() => {
      count.current += 1
      // Tells full minutes: 59 becomes 60 and is told, 61 is not.
      if (count.current % 60 === 0) tell.current('onProgress', count.current)
    }, 1000)
  }
  if (!id) return <UnknownVideo light text="Unable to find this video." />
  return (
    <View style={styles.box}>
      <VideoSitePlayer
        ref={player}
        address={playerAddress(id, true)}
        height={height}
        onReady={() => {
          setIsCovered(false)
          if (watchDuration > 0) player.current?.seek(watchDuration)
        }}
        onState={onState}
      />
      {isCovered && (
        <View style={styles.cover}>
          <CircularLoader size="large" color="#fff" />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { flex: 1, backgroundColor: '#000' },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#000',
  },
})

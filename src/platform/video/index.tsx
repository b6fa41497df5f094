/*
 * Drives an expo-video player by its props and reports back through callbacks. One effect per
 * player subscribes to its events, while smaller ones write sound, speed and pause to it. The
 * handlers are effect events: they see the latest props without subscribing again at each render.
 */
import { useVideoPlayer, VideoView, type VideoPlayer } from 'expo-video'
import { useEffect, useEffectEvent, useImperativeHandle } from 'react'
import type { VideoProps } from './types'

const settings = {
  timeUpdateEventInterval: 0.25,
  bufferOptions: { preferredForwardBufferDuration: 20, minBufferForPlayback: 2.5 },
}

/** Plays a video, the whole picture inside the view. */
export function Video({ ref, uri, paused, muted, rate, pictureInPicture, style, ...tell }: VideoProps) {
  const player = useVideoPlayer(uri ?? null, (created) => void Object.assign(created, settings))
  useImperativeHandle(ref, () => ({
    seek: (seconds) => void Object.assign(player, { currentTime: seconds }),
  }))

  const onStatus = useEffectEvent(({ status, duration, videoTrack }: VideoPlayer) => {
    tell.onBuffering(status === 'loading')
    if (status === 'error') tell.onFailed?.()
    if (status !== 'readyToPlay') return
    // This runs at each report of a ready player, so onLoad may come more than once for a video;
    // without a track the size is 0 by 0.
    tell.onLoad({ duration, width: videoTrack?.size.width ?? 0, height: videoTrack?.size.height ?? 0 })
  })
  // A player that stopped to load has another status, so it isn't reported as paused.
  const onQuiet = useEffectEvent(() => player.status === 'readyToPlay' && tell.onPaused(!player.playing))
  const onTime = useEffectEvent((seconds: number) => player.playing && tell.onTime(seconds))
  const onEnd = useEffectEvent(() => {
    // Or it would play on as soon as it is taken back to its start.
    player.pause()
    tell.onEnd()
  })
  const onLoadStart = useEffectEvent(tell.onLoadStart)
  useEffect(() => {
    // A player also stops for a moment while it seeks: what counts is how things stand a little later.
    let quiet: ReturnType<typeof setTimeout>
    onLoadStart()
    // The listeners below hear only of later changes, so the present status is told at once.
    onStatus(player)
    const subscriptions = [
      player.addListener('statusChange', () => onStatus(player)),
      player.addListener('sourceLoad', () => onStatus(player)),
      player.addListener('playingChange', () => {
        clearTimeout(quiet)
        // Each change starts the wait anew: a stop and a start 100 ms later lead to one check,
        // which finds the video playing.
        quiet = setTimeout(() => onQuiet(), 500)
      }),
      player.addListener('timeUpdate', ({ currentTime }) => onTime(currentTime)),
      player.addListener('playToEnd', () => onEnd()),
    ]
    return () => {
      clearTimeout(quiet)
      subscriptions.forEach((subscription) => subscription.remove())
    }
  }, [player])

  const onRate = useEffectEvent(() => {
    if (player.playbackRate === rate) return
    Object.assign(player, { playbackRate: rate })
    // With another speed, an iPhone begins to play.
    if (paused) player.pause()
  })
  useEffect(() => void Object.assign(player, { muted }), [player, muted])
  useEffect(() => onRate(), [player, rate])
  // Effects run in the order they are written, so at first the sound and speed are set before this
  // plays.
  useEffect(() => (paused ? player.pause() : player.play()), [player, paused])
  return (
    <VideoView
      player={player}
      style={style}
      contentFit="contain"
      nativeControls={false}
      allowsPictureInPicture={pictureInPicture}
      startsPictureInPictureAutomatically={pictureInPicture}
    />
  )
}

import { useAudioPlayer, type AudioStatus } from 'expo-audio'
import { useEffect, useEffectEvent, useImperativeHandle } from 'react'
import { preparePlaying } from '@/platform/soundMode'
import type { PlayerProps } from './types'

/** Plays a sound; draws nothing. */
export function Audio({ ref, uri, paused, muted, rate, ...tell }: PlayerProps) {
  // Or each pause would end the sound of a live class on iPhones.
  const player = useAudioPlayer(uri ?? null, { updateInterval: 250, keepAudioSessionActive: true })
  useImperativeHandle(ref, () => ({ seek: (seconds) => void player.seekTo(seconds) }))

  const onStatus = useEffectEvent((status: AudioStatus) => {
    if (status.error) tell.onFailed?.()
    if (!status.isLoaded) return
    tell.onLoad({ duration: status.duration, width: 0, height: 0 })
    tell.onBuffering(status.isBuffering)
    if (status.playing) tell.onTime(status.currentTime)
    if (!status.didJustFinish) return
    // Or it would play on as soon as it is taken back to its start.
    player.pause()
    tell.onEnd()
  })
  const onQuiet = useEffectEvent(
    () => player.isLoaded && !player.isBuffering && tell.onPaused(!player.playing),
  )
  const onLoadStart = useEffectEvent(tell.onLoadStart)
  useEffect(() => {
    // A player also stops for a moment while it seeks: what counts is how things stand a little later.
    let quiet: ReturnType<typeof setTimeout>
    onLoadStart()
    onStatus(player.currentStatus)
    const subscription = player.addListener('playbackStatusUpdate', (status) => {
      onStatus(status)
      clearTimeout(quiet)
      quiet = setTimeout(() => onQuiet(), 500)
    })
    return () => {
      clearTimeout(quiet)
      subscription.remove()
    }
  }, [player])

  useEffect(() => void Object.assign(player, { muted }), [player, muted])
  useEffect(() => player.setPlaybackRate(rate), [player, rate])
  const onRefused = useEffectEvent(() => tell.onPaused(true))
  useEffect(() => {
    if (paused) return player.pause()
    void preparePlaying()
    try {
      player.play()
    } catch {
      // An iPhone plays nothing during a phone call.
      onRefused()
    }
  }, [player, paused])
  return null
}

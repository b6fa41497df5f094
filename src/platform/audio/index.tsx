import { setAudioModeAsync, useAudioPlayer, type AudioStatus } from 'expo-audio'
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react'
import type { PlayerProps } from './types'

/** Plays a sound; draws nothing. */
export function Audio({ ref, uri, paused, muted, rate, ...tell }: PlayerProps) {
  const player = useAudioPlayer(uri, { updateInterval: 250 })
  useImperativeHandle(ref, () => ({ seek: (seconds) => void player.seekTo(seconds) }))

  const wasPlaying = useRef(false)
  const onStatus = useEffectEvent((status: AudioStatus) => {
    if (!status.isLoaded) return
    tell.onLoad({ duration: status.duration, width: 0, height: 0 })
    tell.onBuffering(status.isBuffering)
    if (status.playing) tell.onTime(status.currentTime)
    if (status.didJustFinish) tell.onEnd()
    // A report may be older than the last command, so only a change counts, and the player's own word.
    else if (wasPlaying.current !== status.playing && !status.isBuffering) tell.onPaused(!player.playing)
    wasPlaying.current = status.playing
  })
  const onLoadStart = useEffectEvent(tell.onLoadStart)
  useEffect(() => {
    onLoadStart()
    onStatus(player.currentStatus)
    const subscription = player.addListener('playbackStatusUpdate', (status) => onStatus(status))
    return () => subscription.remove()
  }, [player])

  useEffect(() => void Object.assign(player, { muted }), [player, muted])
  useEffect(() => player.setPlaybackRate(rate), [player, rate])
  useEffect(() => {
    if (paused) return player.pause()
    void setAudioModeAsync({ playsInSilentMode: true, interruptionMode: 'doNotMix' })
    player.play()
  }, [player, paused])
  return null
}

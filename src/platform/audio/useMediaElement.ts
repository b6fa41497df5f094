import { useEffect, useEffectEvent, useImperativeHandle, useRef, type SyntheticEvent } from 'react'
import type { PlayerProps } from './types'

/** The properties of an <audio> or <video> element that does what a player is told. */
export function useMediaElement<E extends HTMLMediaElement>(player: PlayerProps) {
  const { ref, uri, paused, muted, rate } = player
  const element = useRef<E>(null)
  const onRefused = useEffectEvent(player.onPaused)
  useImperativeHandle(ref, () => ({
    seek: (seconds) => {
      if (element.current) element.current.currentTime = seconds
    },
  }))
  useEffect(() => {
    // A new source starts at the default rate.
    if (element.current) Object.assign(element.current, { playbackRate: rate, defaultPlaybackRate: rate })
  }, [rate])
  useEffect(() => {
    const media = element.current
    if (paused) media?.pause()
    // A browser may refuse to play before the first tap.
    else media?.play().catch(() => onRefused(media.paused))
  }, [paused, uri])

  const onPaused = ({ currentTarget: media }: SyntheticEvent<E>) =>
    media.ended || player.onPaused(media.paused)
  const onTime = (event: SyntheticEvent<E>) => player.onTime(event.currentTarget.currentTime)
  const onLoad = ({ currentTarget: media }: SyntheticEvent<E>) => {
    if (media.readyState === media.HAVE_NOTHING) return
    const { videoWidth = 0, videoHeight = 0 } = media as Partial<HTMLVideoElement>
    player.onLoad({ duration: media.duration, width: videoWidth, height: videoHeight })
  }
  return {
    ref: element,
    src: uri,
    muted,
    onLoadStart: player.onLoadStart,
    onLoadedMetadata: onLoad,
    onDurationChange: onLoad,
    // A pause brings one more report, which says nothing new.
    onTimeUpdate: (event: SyntheticEvent<E>) => event.currentTarget.paused || onTime(event),
    onSeeked: onTime,
    onEnded: player.onEnd,
    onError: player.onFailed,
    onWaiting: () => player.onBuffering(true),
    onPlaying: () => player.onBuffering(false),
    onCanPlay: () => player.onBuffering(false),
    onPlay: onPaused,
    onPause: onPaused,
  }
}

import type { PlayerProps } from './types'
import { useMediaElement } from './useMediaElement'

/** Plays a sound; draws nothing. */
export function Audio(props: PlayerProps) {
  return <audio preload="metadata" {...useMediaElement<HTMLAudioElement>(props)} />
}

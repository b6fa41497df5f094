import type { LoadedMedia } from '@/platform/audio/types'

export interface MediaState extends LoadedMedia {
  loading: boolean
  buffering: boolean
  position: number
  paused: boolean
  muted: boolean
  rate: number
  /** Played to its end: the next play starts anew. */
  ended: boolean
  /** Where the finger holds the slider. */
  thumb?: number
  /** The target of a seek, shown until the player has come near it. */
  seek?: { to: number; at: number }
}

export const mediaAtStart = (paused: boolean, rate = 1): MediaState => ({
  loading: true,
  buffering: false,
  duration: 0,
  width: 0,
  height: 0,
  position: 0,
  paused,
  muted: false,
  rate,
  ended: false,
})

export const loaded = (state: MediaState, { duration, width, height }: LoadedMedia): MediaState => ({
  ...state,
  loading: false,
  duration: Number.isFinite(duration) && duration > 0 ? duration : 0,
  width,
  height,
})

/** The player reports where it is; after a seek that may still be where it was before. */
export function reported(state: MediaState, position: number, now: number): MediaState {
  const { ended, seek } = state
  const late = seek && Math.abs(position - seek.to) > 1 && now - seek.at < 3000
  return ended || late ? state : { ...state, position, seek: undefined }
}

export function sought(state: MediaState, to: number, now: number): MediaState {
  const position = Math.max(0, state.duration ? Math.min(to, state.duration) : to)
  return { ...state, position, ended: false, seek: { to: position, at: now } }
}

export const finished = (state: MediaState): MediaState => ({
  ...state,
  paused: true,
  ended: true,
  position: state.duration || state.position,
  seek: undefined,
})

/** A video pauses while the slider is dragged, and its label follows the finger; a sound plays on. */
export type MediaKind = 'video' | 'sound'

/** The time that has passed, for its label; 0 while the length is unknown. */
export const elapsedOf = ({ position, duration, thumb = position }: MediaState, kind: MediaKind) =>
  duration ? Math.min(kind === 'video' ? thumb : position, duration) : 0

/** Whether the next play begins at the start. For a video its last half second counts as the end. */
export const isAtEnd = ({ ended, position, duration }: MediaState, kind: MediaKind) =>
  ended ||
  (duration > 0 && (kind === 'video' ? Math.round(position) === Math.round(duration) : position >= duration))

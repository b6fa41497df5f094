import type { Ref } from 'react'

/** What a player of the device is told, and what it tells. */
export interface PlayerProps {
  ref?: Ref<PlayerHandle>
  /** None until the file has been found. */
  uri?: string
  paused: boolean
  muted: boolean
  rate: number
  onLoadStart(): void
  onLoad(media: LoadedMedia): void
  onTime(seconds: number): void
  onEnd(): void
  onBuffering(buffering: boolean): void
  /** The device paused or went on by itself: a call, a headset, a browser that plays nothing before a tap. */
  onPaused(paused: boolean): void
  /** The file can't be reached or isn't one that the device plays. */
  onFailed?(): void
}

export interface PlayerHandle {
  seek(seconds: number): void
}

export interface LoadedMedia {
  /** In seconds; not a number or infinite while it is unknown. */
  duration: number
  /** Size of the picture, 0 for sound. */
  width: number
  height: number
}

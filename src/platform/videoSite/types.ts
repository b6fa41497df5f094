import type { Ref } from 'react'

export interface VideoSiteHandle {
  seek(seconds: number): void
  pause(): void
}

export interface VideoSiteProps {
  /** The site's page that plays the video. */
  address: string
  height: number
  ref?: Ref<VideoSiteHandle>
  onReady?(): void
  /** The video's length in seconds. */
  onLength?(seconds: number): void
  onFullScreen?(entered: boolean): void
  /** It began to play, came to its end, or stands still for any other reason; with the second where it is. */
  onState?(state: 'playing' | 'ended' | 'still', at: number): void
}

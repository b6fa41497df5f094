export interface VideoSiteProps {
  /** The site's page that plays the video. */
  address: string
  height: number
  onReady?(): void
  /** The video's length in seconds. */
  onLength?(seconds: number): void
  onFullScreen?(entered: boolean): void
}

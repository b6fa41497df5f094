import { videoEmbedAddress, videoShortHost, videoSiteHost } from '@/core/services/env'

const plain = (host: string) => host.replaceAll('.', '\\.')
const id = '([\\w-]{11})(?![\\w-])'

/** "https://www.", either host, and the id in any of the places where the site puts it. */
const wholeLink = new RegExp(
  `^(?:https?://)?(?:m\\.|www\\.)?(?:${plain(videoShortHost)}/|${plain(videoSiteHost)}/(?:embed/|v/|watch\\?v=|watch\\?\\S+&v=))${id}\\S*$`,
)
const anyPlace = new RegExp(
  `(?:${plain(videoShortHost)}/|/v/|/u/\\w/|/embed/|/watch\\?(?:\\S{0,1000}&)?v=)${id}`,
)

/** The video that a text names, when it is a link to the video site and nothing else. */
export const videoIdOf = (text: string): string | undefined => wholeLink.exec(text)?.[1]

/** The same for a stored link, which may have been written in older ways. */
export const storedVideoId = (link: string): string | undefined => videoIdOf(link) ?? anyPlace.exec(link)?.[1]

/** The page of the site that plays a video within others. */
export function playerAddress(video: string, autoplay = false): string {
  const address = new URL(videoEmbedAddress.replace('{id}', video))
  address.searchParams.set('enablejsapi', '1')
  address.searchParams.set('playsinline', '1')
  if (autoplay) address.searchParams.set('autoplay', '1')
  return address.href
}

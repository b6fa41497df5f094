/*
 * Draws nothing without link info; otherwise it picks the video card or the website card by an
 * exact match of the host name and passes on the other props unchanged.
 */
import { videoSiteHost } from '@/core/services/env'
import type { UrlInfoRecord } from '@/records/chat'
import { PostWebisteUrlInfo, PostYoutubeUrlInfo } from './LinkCards'

interface Props {
  urlInfo: UrlInfoRecord | undefined
  onClosePressed(): void
  replyMessageVisible?: boolean
  fromDocAttachScreen?: boolean
}

/** The link in a message that is still being written. */
export function LinkPreviewCard({ urlInfo, ...rest }: Props) {
  if (!urlInfo) return null
  const Card = urlInfo.hostName === videoSiteHost ? PostYoutubeUrlInfo : PostWebisteUrlInfo
  return <Card urlInfo={urlInfo} rowView {...rest} />
}

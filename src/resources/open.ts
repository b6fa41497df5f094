import { ResourceType } from '@/core/common/enums'
import { openLink } from '@/platform/links'
import type { ResourceRecord } from '@/records/work'
import { openInApp } from '@/ui/files/openFile'
import { navigationRef, push } from '@/ui/navigation/moves'

/**
 * Opens what the app or the browser can show. False for folders, and for documents that need another app. `uri`: the
 * copy on the device, when there is one.
 */
export async function openResource(resource: ResourceRecord, uri?: string): Promise<boolean> {
  const { type, title = '', file, info, webInfo } = resource
  const address = file?.originalFile ?? ''
  switch (type) {
    case ResourceType.FOLDER:
      return false
    case ResourceType.YOUTUBE_VIDEO:
      push(navigationRef, 'PlayYoutubeVideo', { originalFile: address })
      return true
    case ResourceType.WEBSITE_LINK:
      await openLink(webInfo?.url ?? '')
      return true
    default:
      return openInApp({
        uri: uri ?? address,
        type: info?.contentType ?? '',
        title,
        videoTitle: title,
        pictureInPicture: true,
      })
  }
}

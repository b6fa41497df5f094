import { ResourceType } from '@/core/common/enums'
import { openLink } from '@/platform/links'
import type { ResourceRecord } from '@/records/work'
import type { OpenedFile } from '@/ui/files/openFile'
import { navigationRef, push } from '@/ui/navigation/moves'

/** Opens a link; false for files. A folder is opened by the list that shows it. */
export function openLinked({ type, file, webInfo }: ResourceRecord): boolean {
  if (type === ResourceType.YOUTUBE_VIDEO)
    push(navigationRef, 'PlayYoutubeVideo', { originalFile: file?.originalFile ?? '' })
  else if (type === ResourceType.WEBSITE_LINK) void openLink(webInfo?.url ?? '')
  return type !== ResourceType.FILE
}

/** The file of a resource, as it is opened. */
export const fileOf = ({ title = '', file, info }: ResourceRecord): OpenedFile => ({
  uri: file?.originalFile ?? '',
  type: info?.contentType ?? '',
  title,
  videoTitle: title,
  pictureInPicture: true,
})

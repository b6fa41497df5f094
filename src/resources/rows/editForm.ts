import { ResourceType } from '@/core/common/enums'
import type { Home } from '@/resources/home'
import type { ResourceRecord } from '@/records/work'
import type { Moves } from '@/ui/navigation/useMoves'

/** Opens the form in which a resource of this kind is edited. */
export function openEditForm(moves: Moves, { id, fromCourse }: Home, resource: ResourceRecord) {
  const common = { classroomId: id, fromCourse, isForEdit: true }
  const { title = '', description = '', file } = resource
  if (resource.type === ResourceType.WEBSITE_LINK)
    return moves.push('UploadWebsiteLink', { ...common, document: resource })
  if (resource.type === ResourceType.YOUTUBE_VIDEO)
    return moves.push('UploadYoutubeLink', {
      ...common,
      formAddwebsitePage: false,
      resourceId: resource.id,
      title,
      description,
      urlText: file?.originalFile,
      videoThumbnail: file?.thumbnail,
    })
  const uri = file?.originalFile ?? ''
  moves.push('UploadResources', {
    ...common,
    document: {
      resourceId: resource.id,
      name: title,
      description,
      uri,
      fileCopyUri: uri,
      type: resource.info?.contentType ?? '',
      duration: resource.info?.duration,
      size: file?.fileSizeInKB,
      thumbnail: file?.thumbnail,
      downloadAndShareChecked: !!resource.downloadAndShare,
    },
  })
}

/*
 * Picks the upload form that matches a resource's type and pushes it with the resource's id, which
 * the form gets along with the place it belongs to.
 */
import { ResourceType } from '@/core/common/enums'
import type { Home } from '@/resources/home'
import type { ResourceRecord } from '@/records/work'
import type { Moves } from '@/ui/navigation/useMoves'

/** Opens the form in which a resource of this kind is edited. */
export function openEditForm(moves: Moves, { id, fromCourse }: Home, resource: ResourceRecord) {
  // The forms take undefined for no folder, so a null groupID is converted.
  const place = {
    classroomId: id,
    fromCourse,
    folderId: resource.groupID ?? undefined,
    resourceId: resource.id,
  }
  if (resource.type === ResourceType.WEBSITE_LINK) moves.push('UploadWebsiteLink', place)
  else if (resource.type === ResourceType.YOUTUBE_VIDEO) moves.push('UploadYoutubeLink', place)
  else moves.push('UploadResources', place)
}

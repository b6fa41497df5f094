import { classroomService, query } from '@/core/address'
import { http } from '@/core/http'
import type { Id, MessageReply, PagedListRecord } from '@/records/common'
import type { ResourceRecord } from '@/records/work'

/** None for the top level. */
type Folder = Id | null

export const loadResourcesApi = (classroomId: Id, index: number, size: number, folderID?: Folder) =>
  http.get<PagedListRecord<ResourceRecord>>(
    classroomService`/v1/classroom/${classroomId}/resources/${index}/${size}${query({ folderID })}`,
  )

export const updateResourceFileApi = (
  resourceId: Id,
  edit: { title: string; description: string; downloadAndShare: boolean },
  fromCourse: boolean,
) =>
  http.put<ResourceRecord>(
    fromCourse
      ? classroomService`/v1/course/resources/${resourceId}`
      : classroomService`/v1/classroom/resources/${resourceId}`,
    edit,
  )

export const deleteResourceFileApi = (classroomId: Id, resourceId: Id) =>
  http.delete<MessageReply>(classroomService`/v1/classroom/${classroomId}/resources/${resourceId}`)

// Folders

export const getFoldersInClassroomApi = (classroomId: Id, folderID?: Folder, selectedFolderID?: Folder) =>
  http.get<ResourceRecord[]>(
    classroomService`/v1/classroom/${classroomId}/resources/folder${query({ selectedFolderID, folderID })}`,
  )

export const addResourceFolderApi = (classroomId: Id, folder: { name: string }, folderID?: Folder) =>
  http.post<ResourceRecord>(
    classroomService`/v1/classroom/${classroomId}/resources/folder${query({ folderID })}`,
    folder,
  )

export const renameFolderApi = (classroomId: Id, folder: { name: string }, folderId: Id) =>
  http.put<ResourceRecord>(
    classroomService`/v1/classroom/${classroomId}/resources/${folderId}/folder`,
    folder,
  )

export const moveResourceFolderApi = (classroomId: Id, resourceId: Id, folderID?: Folder) =>
  http.post(classroomService`/v1/classroom/${classroomId}/resources/${resourceId}/move${query({ folderID })}`)

// Links

interface WebsiteBody {
  url: string
  title: string
  description: string
  webDescription: string
  hostName: string
  image: string
}
export const addWebsiteLinkResourceApi = (classroomId: Id, website: WebsiteBody, groupID?: Folder) =>
  http.post<ResourceRecord>(
    classroomService`/v1/classroom/${classroomId}/resources/website${query({ groupID })}`,
    website,
  )

export const addCourseWebsiteLinkResourceApi = (courseId: Id, website: WebsiteBody, groupID?: Folder) =>
  http.post<ResourceRecord>(
    classroomService`/v1/course/${courseId}/resources/website${query({ groupID })}`,
    website,
  )

interface VideoLinkBody {
  video: string
  title: string
  description: string
  thumbnail?: string
  duration?: number | string
}
export const addYoutubeVideoResourceApi = (classroomId: Id, video: VideoLinkBody, groupID?: Folder) =>
  http.post<ResourceRecord>(
    classroomService`/v1/classroom/${classroomId}/resources/youtube${query({ groupID })}`,
    video,
  )

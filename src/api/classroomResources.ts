/*
 * Lists, adds, edits, moves and deletes the resources of a classroom, which are files, links and
 * the folders that hold them. The ids that name a resource go in the path, its details in the
 * body, and the folder it sits in as a query at the end of the address. That query comes from one
 * of two small helpers, because the service knows the folder by two parameter names.
 */
import { classroomService, query } from '@/core/services/address'
import { http } from '@/core/services/http'
import type { Id, MessageReply } from '@/records/common'
import type { ResourceRecord } from '@/records/work'
import { given } from './queries'

/** None for the top level. */
type Folder = Id | null
/**
 * Used for listing resources, adding a folder and moving. An address that expects groupID needs
 * inGroup instead.
 */
const inFolder = (folder?: Folder) => query({ folderID: given(folder) })
/**
 * Used for adding websites and videos, where the same folder id travels as groupID.
 */
const inGroup = (folder?: Folder) => query({ groupID: given(folder) })

/**
 * The query follows the size directly, with no slash between, so it has to stay the last thing in
 * the template.
 */
export const loadResourcesApi = (classroomId: Id, index: number, size: number, folderId?: Folder) =>
  http.page<ResourceRecord>(
    classroomService`/v1/classroom/${classroomId}/resources/${index}/${size}${inFolder(folderId)}`,
  )

/**
 * Gives only the address and sends nothing; the caller makes the request. Its groupID can't be
 * null, so leave it out for the top level.
 */
export const newResourceAddress = (classroomId: Id, groupID?: Id) =>
  classroomService`/v2/classroom/${classroomId}/resources${query({ groupID })}`

/**
 * The flag picks the owner's address, and the classroom id isn't needed in either case. Resource 5
 * goes to course/resources/5 when fromCourse is true and to classroom/resources/5 when it is
 * false.
 */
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

export const getFoldersInClassroomApi = (classroomId: Id, folderId?: Folder, selectedFolderId?: Folder) =>
  http.list<ResourceRecord>(
    classroomService`/v1/classroom/${classroomId}/resources/folder${query({ selectedFolderID: given(selectedFolderId), folderID: given(folderId) })}`,
  )

/**
 * The new folder's name is in the body, while its parent is in the query.
 */
export const addResourceFolderApi = (classroomId: Id, folder: { name: string }, parentId?: Folder) =>
  http.make<ResourceRecord>(
    classroomService`/v1/classroom/${classroomId}/resources/folder${inFolder(parentId)}`,
    folder,
  )

/**
 * The folder being renamed is in the path here, and it is the last argument, after the new name.
 */
export const renameFolderApi = (classroomId: Id, folder: { name: string }, folderId: Id) =>
  http.put<ResourceRecord>(
    classroomService`/v1/classroom/${classroomId}/resources/${folderId}/folder`,
    folder,
  )

/**
 * The path names what is moved and the query names where it goes. There is no body.
 */
export const moveResourceFolderApi = (classroomId: Id, resourceId: Id, folderId?: Folder) =>
  http.post(classroomService`/v1/classroom/${classroomId}/resources/${resourceId}/move${inFolder(folderId)}`)

// Links

interface WebsiteBody {
  url: string
  title: string
  description: string
  webDescription: string
  hostName: string
  image: string
}
export const addWebsiteLinkResourceApi = (classroomId: Id, website: WebsiteBody, folderId?: Folder) =>
  http.make<ResourceRecord>(
    classroomService`/v1/classroom/${classroomId}/resources/website${inGroup(folderId)}`,
    website,
  )

/**
 * Takes the same body as addWebsiteLinkResourceApi, but the first id is a course's.
 */
export const addCourseWebsiteLinkResourceApi = (courseId: Id, website: WebsiteBody, folderId?: Folder) =>
  http.make<ResourceRecord>(
    classroomService`/v1/course/${courseId}/resources/website${inGroup(folderId)}`,
    website,
  )

/**
 * Thumbnail and duration may be left out; the other three are required.
 */
interface VideoLinkBody {
  video: string
  title: string
  description: string
  thumbnail?: string
  duration?: number | string
}
export const addYoutubeVideoResourceApi = (classroomId: Id, video: VideoLinkBody, folderId?: Folder) =>
  http.make<ResourceRecord>(
    classroomService`/v1/classroom/${classroomId}/resources/youtube${inGroup(folderId)}`,
    video,
  )

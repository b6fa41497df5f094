/*
 * Handles a course's resource library: paging through it, adding, moving and deleting entries,
 * keeping folders, and importing course material into a classroom. Nothing is stored here; a call
 * builds an address and either sends the request or, for new files, hands the address back. The
 * folder travels as a query parameter and not in the path. It is named `folderID` in most requests
 * but `groupID` where a file or YouTube video is added, so the two helpers for it can't be
 * exchanged.
 */
import { classroomService, query } from '@/core/services/address'
import { http } from '@/core/services/http'
import type { Id, MessageReply } from '@/records/common'
import type { ResourceRecord } from '@/records/work'
import type { addYoutubeVideoResourceApi } from './classroomResources'
import { given } from './queries'

/** None for the top level. */
type Folder = Id | null
/**
 * Shared by the requests that call the folder `folderID`. Null and undefined both pass through
 * `given` before they reach the query.
 */
const inFolder = (folder?: Folder) => query({ folderID: given(folder) })

export const loadResourcesCourseApi = (courseId: Id, index: number, size: number, folderId?: Folder) =>
  http.page<ResourceRecord>(
    classroomService`/v1/course/${courseId}/resources/${index}/${size}${inFolder(folderId)}`,
  )
/**
 * The same function under a second name, so a change to one changes both.
 */
export const getCourseResourcesFromCourseApi = loadResourcesCourseApi

/**
 * Sends nothing: the caller makes the upload to this address itself.
 */
export const newCourseResourceAddress = (courseId: Id, groupID?: Id) =>
  classroomService`/v1/course/${courseId}/resources${query({ groupID })}`

export const deleteResourceFileCourseApi = (courseId: Id, resourceId: Id) =>
  http.delete<MessageReply>(classroomService`/v1/course/${courseId}/resources/${resourceId}`)

/**
 * The body type is read off the classroom variant's second parameter, so both stay alike; the
 * import is type-only and adds no dependency at run time.
 */
export const addYoutubeVideoResourceCourseApi = (
  courseId: Id,
  video: Parameters<typeof addYoutubeVideoResourceApi>[1],
  folderId?: Folder,
) =>
  http.make<ResourceRecord>(
    classroomService`/v1/course/${courseId}/resources/youtube${query({ groupID: given(folderId) })}`,
    video,
  )

// Folders

export const getFoldersInCourseApi = (courseId: Id, folderId?: Folder, selectedFolderId?: Folder) =>
  http.list<ResourceRecord>(
    classroomService`/v1/course/${courseId}/resources/folder${query({ selectedFolderID: given(selectedFolderId), folderID: given(folderId) })}`,
  )

export const addResourceFolderCourseApi = (courseId: Id, folder: { name: string }, parentId?: Folder) =>
  http.make<ResourceRecord>(
    classroomService`/v1/course/${courseId}/resources/folder${inFolder(parentId)}`,
    folder,
  )

export const renameCourseFolderApi = (courseId: Id, folder: { name: string }, folderId: Id) =>
  http.put<ResourceRecord>(classroomService`/v1/course/${courseId}/resources/${folderId}/folder`, folder)

/**
 * Only the target folder is sent, in the query; there is no body.
 */
export const moveResourceFolderCourseApi = (courseId: Id, resourceId: Id, folderId?: Folder) =>
  http.post(classroomService`/v1/course/${courseId}/resources/${resourceId}/move${inFolder(folderId)}`)

// What a classroom takes from its course

/** `id` is a classroom's, or a course's when `isFromCourse`. */
export const getCourseResourcesFromClassroomApi = (
  id: Id,
  index: number,
  size: number,
  folderId?: Folder,
  isFromCourse = false,
) =>
  isFromCourse
    ? loadResourcesCourseApi(id, index, size, folderId)
    : http.page<ResourceRecord>(
        classroomService`/v1/classroom/${id}/course/resources/${index}/${size}${inFolder(folderId)}`,
      )

/**
 * `folderId` stands before the chosen ids, so top-level callers must still pass undefined.
 */
export const onImportResourcesFromCourseApi = (
  classroomId: Id,
  folderId: Folder | undefined,
  chosen: { resources: readonly Id[] },
) =>
  http.make<ResourceRecord[]>(
    classroomService`/v1/classroom/${classroomId}/course/resources${inFolder(folderId)}`,
    chosen,
  )

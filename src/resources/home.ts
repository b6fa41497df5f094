/*
 * Lets the rest of the resources code treat classrooms and courses alike. A Home says which of the
 * two is meant, and its fromCourse flag picks both the set of requests and the observable for
 * changes. Code that saves something calls tellChange, and whoever subscribed through changesOf
 * for the same kind of home hears of it.
 */
import * as ofClassroom from '@/api/classroomResources'
import * as ofCourse from '@/api/courseResources'
import type { Observable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import type { Id } from '@/records/common'
import type { ResourceRecord } from '@/records/work'

/** The classroom or the course whose resources these are. */
export interface Home {
  /**
   * A classroom's or a course's id, depending on fromCourse; the number alone doesn't tell which.
   */
  id: Id
  fromCourse: boolean
}

const classroom = {
  load: ofClassroom.loadResourcesApi,
  remove: ofClassroom.deleteResourceFileApi,
  folders: ofClassroom.getFoldersInClassroomApi,
  addFolder: ofClassroom.addResourceFolderApi,
  renameFolder: ofClassroom.renameFolderApi,
  move: ofClassroom.moveResourceFolderApi,
  addWebsite: ofClassroom.addWebsiteLinkResourceApi,
  addVideo: ofClassroom.addYoutubeVideoResourceApi,
  uploadAddress: ofClassroom.newResourceAddress,
}
/**
 * Typed after classroom, so a request added there must be given here too before the code compiles.
 */
const course: typeof classroom = {
  load: ofCourse.loadResourcesCourseApi,
  remove: ofCourse.deleteResourceFileCourseApi,
  folders: ofCourse.getFoldersInCourseApi,
  addFolder: ofCourse.addResourceFolderCourseApi,
  renameFolder: ofCourse.renameCourseFolderApi,
  move: ofCourse.moveResourceFolderCourseApi,
  addWebsite: ofClassroom.addCourseWebsiteLinkResourceApi,
  addVideo: ofCourse.addYoutubeVideoResourceCourseApi,
  uploadAddress: ofCourse.newCourseResourceAddress,
}

export const requestsOf = ({ fromCourse }: Pick<Home, 'fromCourse'>) => (fromCourse ? course : classroom)

/** Where something new in a folder is looked for. */
export const newResource = (
  home: Home,
  folder: Id | null | undefined,
  isIt: (resource: ResourceRecord) => boolean,
) => ({
  // Asks for the first page of 1000, so a new resource beyond that isn't found.
  list: () => requestsOf(home).load(home.id, 0, 1000, folder),
  find: (made: ResourceRecord[]) => made.find(isIt),
})

/** Tells every open list of a change, as the realtime channel does for the changes of others. */
export function tellChange(home: Home, resource: ResourceRecord, gone = false) {
  // A resource that lacks its own channel or course id is announced under the id of home, since
  // listeners such as listenToUpload compare that id.
  const change = { resource, delete: gone }
  if (home.fromCourse)
    observables.triggerCourseResourcesObservable({ ...change, courseID: resource.courseID ?? home.id })
  else
    observables.triggerResourcesWebsocketObservable({ ...change, channelID: resource.channelID ?? home.id })
}

export interface Change {
  channelID?: Id
  courseID?: Id
  resource: ResourceRecord
  delete?: boolean
}
/**
 * Hands back the getter itself, not the observable: a caller that subscribes directly has to call
 * it first, as in changesOf(home)().
 */
export const changesOf = ({ fromCourse }: Home): (() => Observable<Change>) =>
  fromCourse ? observables.getCourseResourcesObservable : observables.getResourcesWebsocketObservable

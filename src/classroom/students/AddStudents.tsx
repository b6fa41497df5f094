/*
 * Supplies AddCandidates with the calls for one classroom. Whether the institution is a college
 * and whether a name is typed together decide which of four endpoints delivers a page. After
 * saving, each returned user is announced on the classroom hub, where ClassroomSubscribers
 * listens, and the page closes.
 */
import {
  addSubscriberToClassroomApi,
  getFollowersOfCourseApi,
  searchFollowersOfCourseFromClassroomApi,
} from '@/api/classroomMembers'
import {
  getAllSectionStudentsForClgCourseApi,
  searchSectionStudentsForClgCourseApi,
} from '@/api/collegeClassrooms'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { useInstitution } from '@/core/user/me'
import type { Id } from '@/records/common'
import { pageSize } from '@/ui/data/usePagedList'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { AddCandidates } from './AddCandidates'

/** Students of the course; in a college the classroom itself is the course. */
function candidates(isCollege: boolean, classroomID: Id, typed: string, index: number, size: number) {
  // An empty name asks for the plain listing, which takes no text. Typing "an" in a college calls
  // searchSectionStudentsForClgCourseApi with it; an empty box elsewhere calls
  // getFollowersOfCourseApi.
  if (typed) {
    const search = isCollege ? searchSectionStudentsForClgCourseApi : searchFollowersOfCourseFromClassroomApi
    return search(classroomID, typed, index, size)
  }
  const load = isCollege ? getAllSectionStudentsForClgCourseApi : getFollowersOfCourseApi
  return load(classroomID, index, size)
}

/** Adds students of the course to one of its classrooms. */
export function AddStudents({ route }: ScreenProps<'AddStudents'>) {
  const moves = useMoves()
  // An institution without `features` counts as no college.
  const isCollege = !!useInstitution().features?.enableCollegeHierarchy
  // Renamed because the hub's events carry the classroom's id as `channelID`.
  const { classroomID: channelID } = route.params
  return (
    <AddCandidates
      load={(typed, index, size) => candidates(isCollege, channelID, typed, index, size)}
      size={pageSize(12, 30)}
      add={(students) => addSubscriberToClassroomApi(channelID, { userIDs: students.map(({ id }) => id) })}
      saved={(added) =>
        added.forEach((user) =>
          ClassroomPageObservables.triggerSubscriberFromRequest({ delete: false, channelID, user }),
        )
      }
      done={() => moves.close()}
    />
  )
}

/*
 * Lists, searches, adds, changes and deletes team members at four levels: enterprise, course,
 * course draft and classroom. Each level has the same five requests under a path of its own.
 * Adding and changing share one address and one body and differ only in POST and PUT, while
 * deleting names the member in the path. Lists come through `http.list`, searches through
 * `http.page`. Nothing is stored here; the enterprise and the signed-in user are read at each
 * call.
 */
import { classroomService, settingsService } from '@/core/services/address'
import { http } from '@/core/services/http'
import { auth } from '@/core/user/session'
import type { Id } from '@/records/common'
import type { TeamMemberRecord } from '@/records/work'
import { enterpriseId } from './queries'

/**
 * The body for adding as well as for changing. On a change only `userID` tells which member is
 * meant, as the address ends at `/team/member`.
 */
export interface TeamMemberBody {
  role: string
  userID: Id
}

export const getAllTeamMembersApi = () =>
  http.list<TeamMemberRecord>(settingsService`/v1/enterprise/${enterpriseId()}/team/member`)

/**
 * On `/v2`, while the other requests here are on `/v1`.
 */
export const searchTeamMembersApi = (text: string) =>
  http.page<TeamMemberRecord>(settingsService`/v2/enterprise/${enterpriseId()}/team/member/search/${text}`)

export const addUserToTeamMemberApi = (member: TeamMemberBody) =>
  http.post<TeamMemberRecord>(settingsService`/v1/enterprise/${enterpriseId()}/team/member`, member)

export const updateTeamMemberApi = (member: TeamMemberBody) =>
  http.put<TeamMemberRecord>(settingsService`/v1/enterprise/${enterpriseId()}/team/member`, member)

export const deleteTeamMemberApi = (memberId: Id) =>
  http.delete(settingsService`/v1/enterprise/${enterpriseId()}/team/member/${memberId}`)

// Of a course

export const getCourseTeamMembersApi = (courseId: Id) =>
  http.list<TeamMemberRecord>(classroomService`/v1/course/${courseId}/team/member`)

export const searchCourseTeamMembersApi = (courseId: Id, text: string) =>
  http.page<TeamMemberRecord>(classroomService`/v1/course/${courseId}/team/member/search/${text}`)

/**
 * The member comes first and the course second, the other way round from the search above.
 */
export const addCourseTeamMemberApi = (member: TeamMemberBody, courseId: Id) =>
  http.post<TeamMemberRecord>(classroomService`/v1/course/${courseId}/team/member`, member)

export const updateCourseTeamMemberApi = (member: TeamMemberBody, courseId: Id) =>
  http.put<TeamMemberRecord>(classroomService`/v1/course/${courseId}/team/member`, member)

/**
 * Both ids are of one type, so swapped arguments compile and ask for the wrong member of the wrong
 * course.
 */
export const deleteCourseTeamMemberApi = (memberId: Id, courseId: Id) =>
  http.delete(classroomService`/v1/course/${courseId}/team/member/${memberId}`)

// Of a course that isn't published yet

export const getAllDraftTeamMembersApi = (courseId: Id) =>
  http.list<TeamMemberRecord>(classroomService`/v1/course/${courseId}/draft/team/member`)

export const searchDraftCourseTeamMembersApi = (courseId: Id, text: string) =>
  http.page<TeamMemberRecord>(classroomService`/v1/course/${courseId}/draft/team/member/search/${text}`)

/**
 * Only `/draft` sets this address apart from the published course's, and the types are the same,
 * so the compiler doesn't notice a mix-up.
 */
export const addDraftTeamMemberApi = (member: TeamMemberBody, courseId: Id) =>
  http.post<TeamMemberRecord>(classroomService`/v1/course/${courseId}/draft/team/member`, member)

export const updateDraftTeamMemberApi = (member: TeamMemberBody, courseId: Id) =>
  http.put<TeamMemberRecord>(classroomService`/v1/course/${courseId}/draft/team/member`, member)

export const deleteDraftTeamMemberApi = (memberId: Id, courseId: Id) =>
  http.delete(classroomService`/v1/course/${courseId}/draft/team/member/${memberId}`)

// Of a classroom

export const getClassroomTeamMembersApi = (classroomId: Id) =>
  http.list<TeamMemberRecord>(classroomService`/v1/users/${auth.id}/classroom/${classroomId}/team/member`)

/**
 * No user in this path, unlike the other four of the classroom.
 */
export const searchClassroomTeamMembersApi = (classroomId: Id, text: string) =>
  http.page<TeamMemberRecord>(classroomService`/v1/classroom/${classroomId}/team/member/search/${text}`)

export const addClassroomTeamMemberApi = (member: TeamMemberBody, classroomId: Id) =>
  http.post<TeamMemberRecord>(
    classroomService`/v1/users/${auth.id}/classroom/${classroomId}/team/member`,
    member,
  )

export const updateClassroomTeamMemberApi = (member: TeamMemberBody, classroomId: Id) =>
  http.put<TeamMemberRecord>(
    classroomService`/v1/users/${auth.id}/classroom/${classroomId}/team/member`,
    member,
  )

export const deleteClassroomTeamMemberApi = (memberId: Id, classroomId: Id) =>
  http.delete(classroomService`/v1/users/${auth.id}/classroom/${classroomId}/team/member/${memberId}`)

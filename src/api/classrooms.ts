/*
 * Reads classrooms in several selections, and pins, joins, leaves, creates, changes and deletes
 * them. The functions build an address and pass it to http, taking the user, institution and
 * organisation afresh on each call. One of them, getAllResourcesOfClassroomApi, does more: it
 * checks and reshapes the reply before returning it, because files on the device depend on it.
 * Creating and changing exist in two forms, one under the classroom address and one under the
 * user's channels.
 */
import { classroomService, query, settingsService } from '@/core/services/address'
import { somethingWrong } from '@/core/services/failure'
import { http } from '@/core/services/http'
import { auth } from '@/core/user/session'
import type { ClassroomRecord } from '@/records/classroom'
import type { ClgClassroomRecord, ProgramRecord } from '@/records/college'
import type { ApiErrorRecord, Id, MessageReply } from '@/records/common'
import { enterpriseId, orPublic, userOrganization } from './queries'

// Reading

export const getClassroomByIDApi = (classroomId: Id) =>
  http.get<ClassroomRecord>(orPublic(classroomService)`/v1/classroom/${classroomId}`)

/**
 * Narrowed by the user's organisation through the query, which the other lists here don't send.
 */
export const getClassroomsApi = (index: number, size: number) =>
  http.page<ClassroomRecord>(
    classroomService`/v1/enterprise/${enterpriseId()}/classroom/${index}/${size}${query({ organizationID: userOrganization() })}`,
  )

/**
 * The text stands between channel and the paging segments, so "maths" from index 0 with size 20
 * ends in channel/maths/0/20.
 */
export const searchClassroomApi = (text: string, index: number, size: number) =>
  http.page<ClassroomRecord>(
    classroomService`/v1/users/${auth.id}/enterprise/${enterpriseId()}/channel/${text}/${index}/${size}`,
  )

export const getPinnedClassroomsApi = (index: number, size: number) =>
  http.page<ClassroomRecord>(
    classroomService`/v1/enterprise/${enterpriseId()}/classroom/pin/${index}/${size}`,
  )

export const getClassroomsInCourseApi = (courseId: Id, index: number, size: number) =>
  http.page<ClassroomRecord>(
    classroomService`/v1/users/${auth.id}/course/${courseId}/classroom/${index}/${size}`,
  )

export const searchClassroomsUnderCourseApi = (courseId: Id, text: string, index: number, size: number) =>
  http.page<ClassroomRecord>(classroomService`/v1/course/${courseId}/classroom/${text}/${index}/${size}`)

export const getAllClassroomApi = (courseId: Id) =>
  http.list<ClassroomRecord>(classroomService`/v1/course/${courseId}/classrooms`)

/**
 * Two people are in this path: auth.id is the one asking, personId the one whose classrooms are
 * listed.
 */
export const getClassroomOfaUserApi = (personId: Id, index: number, size: number) =>
  http.page<ClassroomRecord>(
    classroomService`/v1/users/${auth.id}/enterprise/${enterpriseId()}/people/${personId}/channel/${index}/${size}`,
  )

export const getClgClassroosApi = (index: number, size: number) =>
  http.page<ClgClassroomRecord>(
    classroomService`/v2/enterprise/${enterpriseId()}/clg_classroom/${index}/${size}`,
  )

/**
 * Goes to settingsService, not to classroomService as the rest do.
 */
export const loadMyProgramsApi = () =>
  http.list<ProgramRecord>(settingsService`/v2/enterprise/${enterpriseId()}/programs`)

// Pinning, joining, leaving

export const setClassroomPinApi = (classroomId: Id) =>
  http.get<ClassroomRecord>(classroomService`/v1/classroom/${classroomId}/pin`)

export const setClassroomUnpinApi = (classroomId: Id) =>
  http.get<ClassroomRecord>(classroomService`/v1/classroom/${classroomId}/unpin`)

/**
 * The classroom comes wrapped, so callers read it from the reply's channel field.
 */
export const joinClassroom = (classroomId: Id) =>
  http.get<{ channel: ClassroomRecord }>(classroomService`/v1/users/${auth.id}/channel/${classroomId}/join`)

export const exitFromClassroom = (classroomId: Id) =>
  http.get(classroomService`/v1/users/${auth.id}/channel/${classroomId}/exit`)

/**
 * The word exit stands where removing a tutor has the tutor's id. The one who leaves is the user
 * in auth.id.
 */
export const exitBroadcasterFromClassroom = (classroomId: Id) =>
  http.delete(classroomService`/v1/users/${auth.id}/channel/${classroomId}/broadcaster/exit`)

// Creating, changing, deleting

export const createEnterpiseClassroomApi = (classroom: object) =>
  http.make<ClassroomRecord>(classroomService`/v1/classroom`, classroom)

/**
 * Pairs with createEnterpiseClassroomApi, as both use the classroom address without a user.
 * modifyClassroom is the counterpart of createClassroom.
 */
export const modifyEnterpriseClassroomApi = (classroomId: Id, classroom: object) =>
  http.put<ClassroomRecord>(classroomService`/v1/classroom/${classroomId}`, classroom)

/**
 * The password is passed as SecretKey in the second argument, so it stays out of the address.
 */
export const deleteClassroom = (classroomId: Id, password: string) =>
  http.delete<MessageReply>(classroomService`/v2/classroom/${classroomId}`, { SecretKey: password })

export const createClassroom = (classroom: object) =>
  http.post<ClassroomRecord>(classroomService`/v1/users/${auth.id}/channel`, classroom)

export const modifyClassroom = (classroomId: Id, classroom: object) =>
  http.put<ClassroomRecord>(classroomService`/v1/users/${auth.id}/channel/${classroomId}`, classroom)

// Resources and members

/**
 * The ids of all its resources. Downloads that aren't among them are deleted from the device, so anything but a
 * list is a failure.
 */
export async function getAllResourcesOfClassroomApi(classroomId: Id): Promise<Id[]> {
  // No reply type is given, because the shape is checked below instead of being assumed.
  const reply = await http.get(classroomService`/v1/classroom/${classroomId}/resources/all`)
  // An entry may be a record with an id or the id itself, so [{ id: 4 }, 7] becomes [4, 7]. A null
  // entry stays null and is caught by the next check. A reply that isn't an array gives undefined.
  const ids: unknown[] | undefined = Array.isArray(reply)
    ? reply.map((entry) => entry?.id ?? entry)
    : undefined
  // Undefined fails here as well as a list with a single bad id, since a shortened list would make
  // the caller delete downloads that still exist. An empty array passes, and means that the
  // classroom has no resources.
  if (!ids?.every((id): id is Id => typeof id === 'number' || typeof id === 'string'))
    throw { message: somethingWrong } satisfies ApiErrorRecord
  return ids
}

/** The ids of the members who hold one of the roles. */
export const getClassromMemberByrolesApi = (classroomId: Id, roles: { roles: string[] }) =>
  http.list<Id>(classroomService`/v1/users/classroom/${classroomId}/role/members`, roles)

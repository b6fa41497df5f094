/*
 * Builds the requests about who belongs to a classroom, along with its enrolment switch,
 * participation list and icon. Each function fills an address through the classroomService tag,
 * hands it to one http method and returns that result as it is, so nothing is kept here between
 * calls. Addresses that begin with the user take auth.id at the moment of the call, so the session
 * has to be in place by then. Where a list is read in parts, index and size are the last two path
 * segments, and a search puts its text just before them.
 */
import { classroomService } from '@/core/services/address'
import { http } from '@/core/services/http'
import { formDataHeader } from '@/core/services/send'
import { auth } from '@/core/user/session'
import type { Id, MessageReply } from '@/records/common'
import type {
  BroadcasterRecord,
  ClassParticipationRecord,
  ClassroomCandidateRecord,
  ClassroomSubscriberRecord,
  PersonRecord,
  TutorRecord,
} from '@/records/people'
import { enterpriseId } from './queries'

// The services call students followers or subscribers, and tutors broadcasters.

// Requests to join

export const loadSubscribeRequestsApi = (classroomId: Id, index: number, size: number) =>
  http.page<PersonRecord>(
    classroomService`/v1/users/${auth.id}/channel/${classroomId}/requests/${index}/${size}`,
  )

/**
 * A GET that changes data: both ids are in the path and no body is sent. For classroom 7 and user
 * 12 the path ends in channel/7/join/12/accept.
 */
export const acceptSubscribeRequestApi = (classroomId: Id, userId: Id) =>
  http.get(classroomService`/v1/users/${auth.id}/channel/${classroomId}/join/${userId}/accept`)

/**
 * Differs from acceptSubscribeRequestApi only in the last segment, so the two must keep the same
 * order of ids.
 */
export const deleteSubscribeRequestApi = (classroomId: Id, userId: Id) =>
  http.get(classroomService`/v1/users/${auth.id}/channel/${classroomId}/join/${userId}/cancel`)

// Students

export const loadSubscribersApi = (classroomId: Id, index: number, size: number) =>
  http.page<ClassroomSubscriberRecord>(
    classroomService`/v1/users/${auth.id}/channel/${classroomId}/followers/${index}/${size}`,
  )

/**
 * The text is a path segment, not a query parameter. Searching "ann" from index 0 with size 20
 * ends in followers/ann/0/20, while loadSubscribersApi ends in followers/0/20.
 */
export const searchSubscribersApi = (classroomId: Id, text: string, index: number, size: number) =>
  http.page<ClassroomSubscriberRecord>(
    classroomService`/v1/classroom/${classroomId}/followers/${text}/${index}/${size}`,
  )

/**
 * Takes no index or size, so it goes through http.list rather than http.page.
 */
export const getAllFollowersOfClassroomApi = (classroomId: Id) =>
  http.list<ClassroomSubscriberRecord>(classroomService`/v1/classroom/${classroomId}/followers`)

/**
 * Takes several students in one request, as ids in the body.
 */
export const addSubscriberToClassroomApi = (classroomId: Id, students: { userIDs: Id[] }) =>
  http.post<PersonRecord[]>(
    classroomService`/v1/users/${auth.id}/classroom/${classroomId}/subscriber/add`,
    students,
  )

/**
 * Removes one student for each call, by a GET with the id in the path.
 */
export const removeSubscriberFromClassroomApi = (classroomId: Id, studentId: Id) =>
  http.get(classroomService`/v1/users/${auth.id}/channel/${classroomId}/remove/${studentId}`)

// Tutors

export const loadBroadcastersApi = (classroomId: Id, index: number, size: number) =>
  http.page<BroadcasterRecord>(
    classroomService`/v1/users/${auth.id}/channel/${classroomId}/broadcaster/${index}/${size}`,
  )

/**
 * Has no paging arguments, yet it is read with http.page, so callers get that method's result and
 * not the one http.list gives.
 */
export const getTutorsNameApi = (classroomId: Id) =>
  http.page<PersonRecord>(classroomService`/v1/classroom/${classroomId}/tutors/all`)

/**
 * The path already names the tutor, so the body is null. removeBroadCasterApi uses the same
 * address, and only the HTTP method tells adding from removing.
 */
export const addBroadCasterApi = (classroomId: Id, tutorId: Id) =>
  http.post<BroadcasterRecord>(
    classroomService`/v1/users/${auth.id}/channel/${classroomId}/broadcaster/${tutorId}`,
    null,
  )

export const removeBroadCasterApi = (classroomId: Id, tutorId: Id) =>
  http.delete<MessageReply>(
    classroomService`/v1/users/${auth.id}/channel/${classroomId}/broadcaster/${tutorId}`,
  )

/**
 * The text comes before the classroom id here, the reverse of searchSubscribersApi, so watch the
 * order when copying a call.
 */
export const getClassroomSearchTutorApi = (text: string, classroomId: Id, index: number, size: number) =>
  http.page<TutorRecord>(
    classroomService`/v2/classroom/${classroomId}/find-people/add-tutor/${text}/${index}/${size}`,
  )

/**
 * Looks within one institution, whose id is asked for again on every call.
 */
export const searchPeopleApi = (text: string, classroomId: Id, index: number, size: number) =>
  http.page<TutorRecord>(
    classroomService`/v1/users/${auth.id}/enterprise/${enterpriseId()}/channel/${classroomId}/find-people/add-tutor/${text}/${index}/${size}`,
  )

// Students of the classroom's course, who may be added

export const getFollowersOfCourseApi = (classroomId: Id, index: number, size: number) =>
  http.page<ClassroomCandidateRecord>(
    classroomService`/v1/users/${auth.id}/channel/${classroomId}/course/subscriber/${index}/${size}`,
  )

/**
 * With the text "ann", index 0 and size 20 the path ends in course/subscriber/ann/0/20.
 */
export const searchFollowersOfCourseFromClassroomApi = (
  classroomId: Id,
  text: string,
  index: number,
  size: number,
) =>
  http.page<ClassroomCandidateRecord>(
    classroomService`/v1/classroom/${classroomId}/course/subscriber/${text}/${index}/${size}`,
  )

// The classroom itself

export const enableClassroomEnrollmentApi = (classroomId: Id) =>
  http.get(classroomService`/v1/users/${auth.id}/classroom/${classroomId}/enroll/enable`)

/**
 * Enabling and disabling are two addresses, not one with a flag, so the caller picks the function
 * by the state it wants.
 */
export const disableClassroomEnrollmentApi = (classroomId: Id) =>
  http.get(classroomService`/v1/users/${auth.id}/classroom/${classroomId}/enroll/disable`)

export const getClassParticipationsApi = (classroomId: Id, index: number, size: number) =>
  http.page<ClassParticipationRecord>(
    classroomService`/v1/classroom/${classroomId}/class-participation/${index}/${size}`,
  )

/** The form has one file, "channelIcon". */
export const updateClassroomIconApi = (classroomId: Id, form: FormData) =>
  http.post(classroomService`/v1/users/${auth.id}/channel/${classroomId}/icon`, form, formDataHeader)

/**
 * Uses the address that updateClassroomIconApi posts to, without a form.
 */
export const removeClassroomIconApi = (classroomId: Id) =>
  http.delete(classroomService`/v1/users/${auth.id}/channel/${classroomId}/icon`)

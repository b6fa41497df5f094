/*
 * Reads and changes who belongs to a course: its subscribers by page, search and fee status,
 * possible tutors, invitations and the student limit. Listing and searching share one fee filter,
 * which is turned into a query parameter in a single place. Most addresses hang on the course id
 * alone, while the plain student list also carries the signed-in user's id.
 */
import { classroomService, query } from '@/core/services/address'
import { http } from '@/core/services/http'
import { auth } from '@/core/user/session'
import type { Id } from '@/records/common'
import type { CourseSubscriberRecord } from '@/records/course'
import type { CoursePersonRecord } from '@/records/people'
import type { PhoneNumberRecord } from '@/records/user'

/** By fee: 0 no plan, 1 payment due, 2 plan ended, 3 paid; -1 for all students. */
const feeStatus = (filter: number) => query({ Filter: filter === -1 ? undefined : filter })

/**
 * Filter 1 is sent as `Filter` 1, while -1 becomes undefined. The test is for exactly -1 because 0
 * is a real status and must not be taken for "no filter".
 */
export const loadCourseSubscribersApi = (courseId: Id, index: number, size: number, filter: number) =>
  http.page<CourseSubscriberRecord>(
    classroomService`/v1/course/${courseId}/followers/${index}/${size}${feeStatus(filter)}`,
  )

/**
 * The text is a path segment ahead of index and size. Without a filter argument the search covers
 * all students.
 */
export const searchCourseSubscribersApi = (
  courseId: Id,
  text: string,
  index: number,
  size: number,
  filter = -1,
) =>
  http.page<CourseSubscriberRecord>(
    classroomService`/v1/course/${courseId}/followers/${text}/${index}/${size}${feeStatus(filter)}`,
  )

/** People who may become tutors of the course. */
export const searchPeopleApi = (courseId: Id, text: string, index: number, size: number) =>
  http.page<CoursePersonRecord>(
    classroomService`/v1/course/${courseId}/find-people/add-tutor/${text}/${index}/${size}`,
  )

/**
 * `auth.id` is read at the time of the call, so a user must be signed in by then.
 */
export const getStudentsInCourse = (courseId: Id) =>
  http.get(classroomService`/v1/users/${auth.id}/course/${courseId}/students`)

/**
 * Goes out through `http.get`; the path alone says that it removes someone.
 */
export const removeSubscriberFromCourseApi = (courseId: Id, studentId: Id) =>
  http.get(classroomService`/v1/course/${courseId}/remove/${studentId}`)

export const inviteSubscriberUsingEmailApi = (courseId: Id, invitation: { email: string }) =>
  http.post(classroomService`/v1/course/${courseId}/subscriber/invite/email`, invitation)

/**
 * Uses v2 of the address, where the email invitation uses v1.
 */
export const inviteSubscriberUsingPhoneApi = (courseId: Id, invitation: PhoneNumberRecord) =>
  http.post(classroomService`/v2/course/${courseId}/subscriber/invite/phone`, invitation)

export const getmaxSubscribersAllowedDetailsApi = (courseId: Id) =>
  http.get<{ maxStudents: number; students: number }>(
    classroomService`/v1/course/${courseId}/students/status`,
  )

/** The ids of the members who hold one of the roles. */
export const getCourseMemberByrolesApi = (courseId: Id, roles: { roles: string[] }) =>
  http.list<Id>(classroomService`/v1/users/course/${courseId}/role/members`, roles)

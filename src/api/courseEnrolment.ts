/*
 * Finds people for a course and adds them as students, tells the role held in it, and opens or
 * closes its enrolment. Ids picked from a search are what the adding request takes.
 */
import { classroomService } from '@/core/services/address'
import { http } from '@/core/services/http'
import type { Id } from '@/records/common'
import type { CourseRoleName } from '@/records/course'
import type { CoursePersonRecord, PersonRecord } from '@/records/people'

export const findStudentsApi = (courseId: Id, text: string, index: number, size: number) =>
  http.page<CoursePersonRecord>(classroomService`/v1/course/${courseId}/people/${text}/${index}/${size}`)

/**
 * Adds many people in one request and answers with person records.
 */
export const addSubscriberToCourseApi = (courseId: Id, students: { userIDs: Id[] }) =>
  http.post<PersonRecord[]>(classroomService`/v1/course/${courseId}/subscriber/add`, students)

export const findRoleInTheCourseApi = (courseId: Id) =>
  http.get<{ role: CourseRoleName }>(classroomService`/v1/course/${courseId}/role`)

export const enableCourseEnrollmentApi = (courseId: Id) =>
  http.get(classroomService`/v1/course/${courseId}/enroll/enable`)

/**
 * A GET like its counterpart; only the last segment differs.
 */
export const disableCourseEnrollmentApi = (courseId: Id) =>
  http.get(classroomService`/v1/course/${courseId}/enroll/disable`)

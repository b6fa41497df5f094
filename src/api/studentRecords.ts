/*
 * Fetches certificates, classrooms, exam results and parent details for a profile. Classrooms,
 * exam results and parent details come in pairs: the request for staff has the student's id in its
 * path, the student's own has none. Both of a pair give the same type of record, so one view can
 * show either. The enterprise in a path is looked up at each call.
 */
import { classroomService, userService } from '@/core/services/address'
import { http } from '@/core/services/http'
import type { ClassroomRecord } from '@/records/classroom'
import type { Id } from '@/records/common'
import type { CertificateRecord, ParentDetailsRecord, TermExamResultRecord } from '@/records/profile'
import { enterpriseId } from './queries'

// What a profile tells of a student: the student's own, and the same for staff.

/** Of any user, for public profiles too. */
export const getUserCertificateApi = (userId: Id) =>
  http.list<CertificateRecord>(userService`/v1/users/${userId}/about/certification`)

export const getUserCertificateForAdminApi = (studentId: Id) =>
  http.list<CertificateRecord>(
    userService`/v1/enterprise/${enterpriseId()}/student/${studentId}/about/certification`,
  )

export const getClassroomForStudentApi = () =>
  http.list<ClassroomRecord>(classroomService`/v1/enterprise/${enterpriseId()}/classrooms`)

export const getClassroomForAdminApi = (studentId: Id) =>
  http.list<ClassroomRecord>(
    classroomService`/v1/enterprise/${enterpriseId()}/student/${studentId}/classrooms`,
  )

export const getExamResultApi = () =>
  http.list<TermExamResultRecord>(classroomService`/v1/regular-exam/result/all`)

/**
 * With student 7 the path ends in `/result/7/all`, where the student's own ends in `/result/all`.
 */
export const getExamResultForAdminApi = (studentId: Id) =>
  http.list<TermExamResultRecord>(classroomService`/v1/regular-exam/result/${studentId}/all`)

/**
 * Goes by the course: the path names no student.
 */
export const getCourseSubscriberExamResultApi = (courseId: Id) =>
  http.list<TermExamResultRecord>(classroomService`/v1/course/${courseId}/regular-exam/result`)

export const getParetDetailsApi = () =>
  http.get<ParentDetailsRecord>(userService`/v1/enterprise/${enterpriseId()}/about/parent-details`)

export const getParetDetailsForAdminApi = (studentId: Id) =>
  http.get<ParentDetailsRecord>(
    userService`/v1/enterprise/${enterpriseId()}/student/${studentId}/about/parent-details`,
  )

/**
 * Sends nothing: it only builds the address of the PDF, and the caller does the fetching.
 */
export const examResultAddress = (resultId: Id) => classroomService`/v1/regular-exam/result/${resultId}/pdf`

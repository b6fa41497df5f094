/*
 * Sets or ends access to a classroom, a clg classroom or a course, for the whole of it or for one
 * student, by posting the same small body to different addresses.
 */
import { classroomService } from '@/core/services/address'
import { http } from '@/core/services/http'
import type { Id } from '@/records/common'

/** The last day of access, "yyyy-MM-dd"; null ends it at once. */
export interface ArchiveBody {
  archiveTime: string | null
}

/**
 * The body is required, so ending access at once takes an explicit null.
 */
export const archiveClassroomApi = (classroomId: Id, body: ArchiveBody) =>
  http.post(classroomService`/v1/classroom/${classroomId}/archive`, body)

/**
 * This address has "batch" in it; the one for a single student of the same classroom does not.
 */
export const archiveClgClassroomApi = (clgClassroomId: Id, body: ArchiveBody) =>
  http.post(classroomService`/v1/batch/clg_classroom/${clgClassroomId}/archive`, body)

export const archiveCourseApi = (courseId: Id, body: ArchiveBody) =>
  http.post(classroomService`/v1/course/${courseId}/archive`, body)

// One student only. The first of these has no version in its address.

export const archiveStudentInClassroomApi = (classroomId: Id, studentId: Id, body: ArchiveBody) =>
  http.post(classroomService`/classroom/${classroomId}/student/${studentId}/archive`, body)

export const archiveStudentInClgClassroomApi = (clgClassroomId: Id, studentId: Id, body: ArchiveBody) =>
  http.post(classroomService`/v1/clg_classroom/${clgClassroomId}/student/${studentId}/archive`, body)

/**
 * Both ids are plain Ids, so the compiler does not notice when course and student are swapped.
 */
export const archiveStudentInCourseApi = (courseId: Id, studentId: Id, body: ArchiveBody) =>
  http.post(classroomService`/v1/course/${courseId}/student/${studentId}/archive`, body)

/*
 * Takes a course or batch through its draft stage: create it, edit it as often as needed, then
 * publish or delete it. The id in the created record is what the later requests use.
 */
import { classroomService, query } from '@/core/services/address'
import { http } from '@/core/services/http'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import { enterpriseId, given, userOrganization } from './queries'

/**
 * The organisation comes from the caller here, whereas getDraftsCountAPI takes the user's own.
 */
export const createRecordedCourseDraftApi = (course: object, organizationId?: Id) =>
  http.make<CourseRecord>(
    classroomService`/v1/enterprise/${enterpriseId()}/course/draft${query({ organizationID: given(organizationId) })}`,
    course,
  )

/**
 * A batch belongs to a program, so the program's id replaces the institution in the path.
 */
export const createRecordedBatchDraftApi = (programId: Id, batch: object) =>
  http.make<CourseRecord>(classroomService`/v1/program/${programId}/batch/draft`, batch)

/**
 * The reply may be null, so don't replace a held draft with it unchecked.
 */
export const editDraftedCourseApi = (course: object, courseId: Id) =>
  http.put<CourseRecord | null>(classroomService`/v1/course/${courseId}/draft`, course)

export const getDraftedCourseByIdApi = (courseId: Id) =>
  http.get<CourseRecord>(classroomService`/v1/course/${courseId}/draft`)

export const getDraftedCoursesApi = (index: number, size: number) =>
  http.page<CourseRecord>(classroomService`/v2/enterprise/${enterpriseId()}/course/draft/${index}/${size}`)

/**
 * The number is in the reply's length field; the reply is an object, not an array.
 */
export const getDraftsCountAPI = () =>
  http.get<{ length: number }>(
    classroomService`/v1/enterprise/${enterpriseId()}/course/draft/count${query({ organizationID: userOrganization() })}`,
  )

export const deleteDraftedCourseApi = (courseId: Id) =>
  http.delete(classroomService`/v1/course/${courseId}/draft`)

/**
 * Sends no body, so edits have to be saved with editDraftedCourseApi beforehand.
 */
export const publishDraftedCourseApi = (courseId: Id) =>
  http.post<CourseRecord>(classroomService`/v1/course/${courseId}/publish`)

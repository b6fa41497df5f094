/*
 * Pages through the classrooms and courses that a given user has joined within the current
 * enterprise.
 */
import { classroomService } from '@/core/services/address'
import { http } from '@/core/services/http'
import type { ClassroomRecord } from '@/records/classroom'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import { enterpriseId } from './queries'

// What any one user has joined

export const getStudentJoindClassroomsApi = (userId: Id, index: number, size: number) =>
  http.page<ClassroomRecord>(
    classroomService`/v1/enterprise/${enterpriseId()}/student/${userId}/classroom/${index}/${size}`,
  )

/**
 * `userId` is passed in and not taken from the session, so it can name somebody other than the
 * signed-in user.
 */
export const getStudentJoindCoursesApi = (userId: Id, index: number, size: number) =>
  http.page<CourseRecord>(
    classroomService`/v1/enterprise/${enterpriseId()}/student/${userId}/course/${index}/${size}`,
  )

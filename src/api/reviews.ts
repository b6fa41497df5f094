/*
 * Posts reviews of courses and deletes reviews of courses and classrooms, one request a function,
 * each handing back the promise of `http`.
 */
import { classroomService } from '@/core/services/address'
import { http } from '@/core/services/http'
import { auth } from '@/core/user/session'
import type { Id } from '@/records/common'
import type { CourseReviewRecord } from '@/records/coursePage'

export const sendCourseReviewApi = (courseId: Id, review: { message: string; stars: number }) =>
  http.post<{ stars: number; reviews: CourseReviewRecord }>(
    classroomService`/v2/course/${courseId}/review`,
    review,
  )

export const deleteCourseReviewApi = (reviewId: Id) =>
  http.delete(classroomService`/v1/course/reviews/${reviewId}`)

/**
 * `auth.id` is read at the call, so the address is that of whoever is signed in then.
 */
export const deleteClassroomReviewApi = (reviewId: Id) =>
  http.delete(classroomService`/v1/users/${auth.id}/channel/reviews/${reviewId}`)

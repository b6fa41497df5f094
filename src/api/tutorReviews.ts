/*
 * Lists the tutors of a classroom, and lists, adds and deletes reviews of tutors. Reviews are read
 * page by page, with index and size in the path. Listing and deleting them add the organization as
 * a query; adding one doesn't.
 */
import { classroomService, query } from '@/core/services/address'
import { http } from '@/core/services/http'
import type { Id } from '@/records/common'
import type { ClassroomTutorRecord, TutorReviewRecord } from '@/records/tutorReview'
import { enterpriseId, userOrganization } from './queries'

/** All of them: this list has no pages. */
export const getAllTutorsOfClassroomApi = (classroomId: Id) =>
  http.page<ClassroomTutorRecord>(classroomService`/v1/classroom/${classroomId}/tutors/all`)

/**
 * `reviews` and its message may both be missing from the reply, so check before reading.
 */
export const addTutorRateAndReviewApi = (tutorId: Id, review: { message: string; stars: number }) =>
  http.post<{ stars: number; reviews?: { message?: string } }>(
    classroomService`/v1/tutor/${tutorId}/reviews`,
    review,
  )

/**
 * Called for each request, so a change of organization counts from the next one on.
 */
const ofOrganization = () => query({ organizationID: userOrganization() })

export const deleteTutorReviewApi = (reviewId: Id) =>
  http.delete(classroomService`/v1/tutor/reviews/${reviewId}${ofOrganization()}`)

/** `mine` asks for the reviews of the signed-in user, whoever the tutor. */
export const getTutorReviewsApi = (tutorId: Id, index: number, size: number, mine: boolean) =>
  http.page<TutorReviewRecord>(
    mine
      ? classroomService`/v1/enterprise/${enterpriseId()}/my-reviews/${index}/${size}${ofOrganization()}`
      : classroomService`/v1/enterprise/${enterpriseId()}/tutor/${tutorId}/reviews/${index}/${size}${ofOrganization()}`,
  )

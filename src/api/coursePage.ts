/*
 * Maintains what a course's page shows: icon, cover, brochure, syllabus, video, questions and
 * reviews. Pictures are posted from here as forms, while for the brochure, syllabus and video only
 * an address is given and the caller does the upload. Removing any of these is a request made
 * here. Questions are read at a public address but written at the ordinary one.
 */
import { classroomService } from '@/core/services/address'
import { http } from '@/core/services/http'
import { formDataHeader } from '@/core/services/send'
import type { FileRefRecord, Id, MessageReply } from '@/records/common'
import type { CourseFaqRecord, CourseReviewRecord } from '@/records/coursePage'
import { orPublic } from './queries'

// Pictures, files and video

export const updateCourseIconApi = (courseId: Id, form: FormData) =>
  http.post(classroomService`/v1/course/${courseId}/icon`, form, formDataHeader)

export const removeCourseIconApi = (courseId: Id) =>
  http.delete(classroomService`/v1/course/${courseId}/icon`)

/**
 * Answers with a file reference, where updateCourseIconApi declares no reply type.
 */
export const updateCourseCoverPicApi = (courseId: Id, form: FormData) =>
  http.post<FileRefRecord>(classroomService`/v1/course/${courseId}/coverphoto`, form, formDataHeader)

export const removeCourseCoverPhotoApi = (courseId: Id) =>
  http.delete<MessageReply>(classroomService`/v1/course/${courseId}/coverphoto`)

/**
 * An address alone, with nothing sent; deleteCourseBrochureApi uses the same path.
 */
export const brochureAddress = (courseId: Id) => classroomService`/v1/course/${courseId}/brochure`

export const deleteCourseBrochureApi = (courseId: Id) =>
  http.delete<MessageReply>(classroomService`/v1/course/${courseId}/brochure`)

export const syllabusAddress = (courseId: Id) => classroomService`/v1/course/${courseId}/syllabus`

export const deleteCourseSyllabusApi = (courseId: Id) =>
  http.delete<MessageReply>(classroomService`/v1/course/${courseId}/syllabus`)

/**
 * Built on v2, while removeCourseInfoVideo uses v1, so the two can't share one address.
 */
export const introVideoAddress = (courseId: Id) => classroomService`/v2/course/${courseId}/video`

export const removeCourseInfoVideo = (courseId: Id) =>
  http.delete(classroomService`/v1/course/${courseId}/video`)

// Questions and answers, which everybody reads at the public address

export const getCourseFaqApi = (courseId: Id) =>
  http.list<CourseFaqRecord>(classroomService`/public/v1/course/${courseId}/faq`)

/**
 * Creates one question with its answer. This path lacks the public prefix that getCourseFaqApi
 * has.
 */
export const createCourseFaqApi = (courseId: Id, entry: { question: string; answer: string }) =>
  http.make<CourseFaqRecord>(classroomService`/v1/course/${courseId}/faq`, entry)

export const deleteCourseFaqApi = (courseId: Id, faqId: Id) =>
  http.delete(classroomService`/v1/course/${courseId}/${faqId}`)

// Reviews

export const getEnterpriseCourseReviews = (courseId: Id, index: number, size: number) =>
  http.page<CourseReviewRecord>(orPublic(classroomService)`/v1/course/${courseId}/reviews/${index}/${size}`)

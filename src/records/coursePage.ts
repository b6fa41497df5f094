/*
 * Types for a course's questions, reviews and enquiry remarks; beyond its `id`, a review or remark
 * may lack every field.
 */
import type { Id } from './common'
import type { UserRecord } from './user'

export interface CourseFaqRecord {
  id: Id
  question: string
  answer: string
}

export interface CourseReviewRecord {
  id: Id
  author?: UserRecord
  stars?: number
  message?: string
  time?: string
}

export interface EnquiryRemarkRecord {
  id: Id
  message?: string
  time?: string
}

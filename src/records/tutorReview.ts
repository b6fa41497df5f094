import type { FileRefRecord, Id } from './common'

/** A tutor whom the signed-in student may rate, with what the student said so far. */
export interface ClassroomTutorRecord {
  id: Id
  firstName?: string
  lastName?: string
  profilePhoto?: FileRefRecord
  /** 0 or absent when not rated. */
  myRating?: number
  myReview?: string
}

export interface TutorReviewRecord {
  id: Id
  author?: { id: Id; firstName?: string; lastName?: string; profilePic?: FileRefRecord }
  stars: number
  message?: string
  time?: string
}

import type { Id } from './common'

export interface TutorRatePromptRecord {
  /** The classroom's. */
  id: Id
  dates: string[]
}

export interface LiveClassFeedbackRecord {
  attendanceID: Id
  endTime?: string
}

export interface CourseRatePromptRecord {
  /** The recorded course's. */
  id: Id
  /** When its student was last asked to rate it. */
  date: string
}

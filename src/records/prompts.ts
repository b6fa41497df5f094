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

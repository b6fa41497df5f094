import type { FileRefRecord, Id } from './common'
import type { PersonRecord } from './people'

export interface AssignmentFileRecord {
  id: Id
  fileName?: string
  contentType?: string
  /** In seconds. */
  duration?: number
  title?: string
  file?: FileRefRecord
}

interface Submission {
  description?: string
  files?: AssignmentFileRecord[]
  time?: string
}

interface Evaluation {
  score?: number
  description?: string
}

/** How one student stands with an assignment. */
interface StudentState {
  submitted?: boolean
  absent?: boolean
  evaluated?: boolean
  evaluation?: Evaluation
  submission?: Submission
  /** A later deadline, for this student alone. */
  resubmit?: string
}

/** A student's copy holds the student's own state as well. */
export interface AssignmentRecord extends StudentState {
  id: Id
  title?: string
  description?: string
  /** Handed in through the app; otherwise staff only enter the results. */
  online?: boolean
  scoreExist?: boolean
  totalScore?: number
  time?: string
  submissionDate?: string
  /** "0" hours, "1" days. */
  gracePeriod?: { type: string; value: number }
  files?: AssignmentFileRecord[]
  /** How many students have attended. */
  studentsSubmited?: number
}

export interface AssignedStudentRecord extends StudentState {
  id: Id
  assignmentID: Id
  user: PersonRecord
  totalScore?: number
}

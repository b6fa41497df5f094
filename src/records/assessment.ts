import type { FileRefRecord, Id } from './common'
import type { PersonRecord } from './people'

export interface QuestionFileRecord {
  fileName: string
  fileID: Id
  contentType: string
  /** In seconds. */
  duration: number
  bucketName?: string
  s3Client?: string
  file?: FileRefRecord
}

export interface QuestionRecord {
  questionID: Id
  questionType: 'radio' | 'descriptive'
  question: string
  questionFile?: QuestionFileRecord | null
  score: number
  /** The index of the right option. */
  answer?: number
  options: { id: Id; text: string; file?: QuestionFileRecord | null }[]
}

export interface AnswerFileRecord {
  id: Id
  fileName?: string
  contentType?: string
  duration?: number
  fileAns?: FileRefRecord
}

export interface GivenAnswerRecord {
  questionID: Id
  /** The index of the chosen option. */
  answer?: number
  descriptiveAnswer?: { strAns?: string; files?: AnswerFileRecord[]; notes?: string }
  /** null while nobody has scored it. */
  score?: number | null
}

export interface AssessmentParticipantRecord {
  user: PersonRecord
  time?: string
  score?: number
  evaluated?: boolean
  absent?: boolean
  notes?: string
  /** Until then the participant may submit again. */
  resubmit?: string | null
  answers?: GivenAnswerRecord[]
}

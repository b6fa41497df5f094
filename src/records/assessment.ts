import type { FileRefRecord, Id, PickedFileRecord } from './common'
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

/** The answer to one question while the assessment is taken. */
export interface QuizAnswerRecord {
  questionID: Id
  /** Empty in the place of a question that is open and not yet answered. */
  questionType: 'radio' | 'descriptive' | ''
  /** The index of the chosen option, -1 for none. */
  answer: number
  descriptiveAnswer: string
  descriptiveAnswerFiles: PickedFileRecord[]
}

/** What the device keeps of an attempt until the server has taken it. */
export interface QuizAttemptRecord {
  userID: Id
  /** The assessment. */
  quizID: Id
  isClassroomAssessment: boolean
  /** The classroom, or the course whose learning path holds the assessment. */
  cID: Id
  lpId?: Id
  /** In the order of the questions. */
  answerReqArray: QuizAnswerRecord[]
  /** The student has handed it in, or the time was up: it is complete, and no other may take its place. */
  isSubmitted?: boolean
  /** The service didn't take it, and the student has been told. */
  isRefused?: boolean
}

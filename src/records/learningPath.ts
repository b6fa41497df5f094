import type { AssessmentParticipantRecord, QuestionRecord } from './assessment'
import type { FileRefRecord, Id } from './common'
import type { FeeDiscount, OtherRegions } from './fee'

/** One node of a recorded course's tree: a module with its contents, a video, an assessment, or documents. */
export interface LearningPathItemRecord {
  id: Id
  /** A value of `LearningPathType`. */
  type?: number
  name?: string
  description?: string
  contents?: LearningPathItemRecord[]
  /** Added to a published course and not published yet. */
  unPublished?: boolean

  // Videos; a student's copy may lack the address.
  file?: Partial<FileRefRecord>
  duration?: number
  watchDuration?: number
  free?: boolean
  resources?: { id: Id; fileName?: string; contentType?: string; file?: FileRefRecord }[]

  // Assessments
  title?: string
  questions?: QuestionRecord[]
  numberOfQuestions?: number
  total?: number
  mandatoryToAttend?: boolean
  /** Present once the student has attended. */
  result?: AssessmentParticipantRecord

  // Modules
  price?: number
  currency?: string
  feeDiscount?: FeeDiscount
  priceOtherRegion?: OtherRegions
  paid?: boolean
  payment?: { paidAmount?: number; currency?: string }
  [more: string]: unknown
}

/** The modules of a course with their prices, as fee requests carry them; the root alone stands for the course. */
export interface ModuleFeeTreeRecord {
  id: Id
  lPids: ModuleFeeTreeRecord[]
  name?: string
  currency?: string
  price?: number
  feeDiscount?: FeeDiscount
  priceOtherRegion?: OtherRegions
  showFeeDiscount?: boolean
  /** The root counts its items; a module tells free ones from paid ones. */
  contents?: number | { total: number; freeContents: number; paidContents: number }
  /** The buyer chose this module. */
  checked?: boolean
  /** The student has bought it. */
  paid?: boolean
}

/** The same tree while its prices are changed: what somebody typed goes out as it was typed. */
export interface ModuleFeeNodeRecord extends Omit<
  ModuleFeeTreeRecord,
  'lPids' | 'price' | 'feeDiscount' | 'priceOtherRegion'
> {
  lPids: ModuleFeeNodeRecord[]
  price?: number | string
  feeDiscount?: Omit<FeeDiscount, 'discount'> & { discount: number | string }
  priceOtherRegion?: OtherRegions | null
}

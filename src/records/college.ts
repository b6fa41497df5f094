import type { OtherFeeCategoryRecord, OtherRegions } from './fee'
import type { FileRefRecord, Id } from './common'
import type { UserRecord } from './user'

export interface DepartmentRecord {
  id: Id
  name?: string
  logo?: FileRefRecord
  time?: string
  vision?: string[]
  mission?: string[]
  [more: string]: unknown
}

export interface ProgramRecord {
  id: Id
  name?: string
  departmentID?: Id
  time?: string
  /** The signed-in user's. */
  role?: string
  /** What a graduate of the program can do. */
  pso?: { id: Id; title?: string; description?: string }[]
  /** Its batches have two semesters a year. */
  semBased?: boolean
  timePeriod?: { value?: number }
  // What its batches charge
  paymentPlan?: number
  paymentType?: number
  fee?: number
  feeCollectionInterval?: number
  currency?: string
  priceOtherRegion?: OtherRegions | null
  otherFeeCategories?: OtherFeeCategoryRecord[]
  [more: string]: unknown
}

/** A section of a batch. */
export interface ClgClassroomRecord {
  id: Id
  name?: string
  time?: string
  batchID?: Id
  classTeacher?: UserRecord
  [more: string]: unknown
}

export interface SemesterRecord {
  id: Id
  name: string
}

export interface SubjectRecord {
  id: Id
  name?: string
  elective?: boolean
  [more: string]: unknown
}

export interface SemesterSubjectsRecord {
  /** By the semester's name. */
  subjects?: Record<string, SubjectRecord[]>
}

import type { Id } from './common'

/** How a student does in one thing that counts for the grade. */
export interface MetricPerformanceRecord {
  /** Per cent; null while there is nothing to judge. */
  performance?: number | null
  /** Of the attendance. */
  totalSessions?: number
  noOfSessionsPresent?: number
  /** Of tests, exams and assignments. */
  total?: number
  totalAttended?: number
}

export type PerformanceMetric =
  | 'attendance'
  | 'assignment'
  | 'classParticipation'
  | 'internalExam'
  | 'classTest'
  | 'publicExam'

/** Of a whole course or of one semester; `total` is in per cent. */
export type PerformanceSummaryRecord = { total?: number | null } & {
  [M in PerformanceMetric]?: MetricPerformanceRecord | null
}

export interface SemesterPerformanceRecord {
  id: Id
  name?: string
  overallPerformance?: PerformanceSummaryRecord
}

export interface CoursePerformanceRecord {
  /** `weightage` says how much each thing counts. */
  course?: { id: Id; name?: string; weightage?: Record<string, number> }
  overallPerformance?: PerformanceSummaryRecord
  semesterWisePerformance?: Record<string, SemesterPerformanceRecord>
}

/** A course in the list of a student's. */
export interface CoursePerformanceItemRecord {
  id: Id
  name?: string
  performance?: PerformanceSummaryRecord | null
}

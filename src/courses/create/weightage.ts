import type { CourseRecord } from '@/records/course'
import { newRow, type Row } from '@/ui/form/useForm'

export interface WeightRow extends Row {
  title: string
  /** A text once somebody has typed it. */
  score: number | string
}

export const weightLabels: Record<string, string | undefined> = {
  attendance: 'Attendance',
  publicExam: 'Public Exam',
  assignment: 'Assignment',
  classParticipation: 'Class Participation',
  internalExam: 'Internal Exam',
  classTest: 'Class Test',
}

/** Every part of the grade counts the same: six times 16.66 stands for 100. */
export const equalShares = (): WeightRow[] => {
  const titles = Object.keys(weightLabels)
  const score = Math.floor(10_000 / titles.length) / 100
  return titles.map((title) => newRow({ title, score }))
}

/** Those that a course has already, or else equal ones. */
export function sharesOf(weightage: CourseRecord['weightage']): WeightRow[] {
  const stored = Object.entries(weightage ?? {})
  return stored.length ? stored.map(([title, score]) => newRow({ title, score })) : equalShares()
}

export const isScore = (score: WeightRow['score']) => /^\d+(\.\d{1,2})?$/.test(String(score))

/** Why the parts don't make up a grade; empty when only a single score is wrong. */
export function weightProblem(weights: readonly WeightRow[]): string | undefined {
  if (weights.some(({ score }) => !isScore(score))) return ''
  const total = weights.reduce((sum, { score }) => sum + Math.round(Number(score) * 100), 0) / 100
  if (total > 100) return `Exceeds total by ${(total - 100).toFixed(3)}`
  return total > 99.9 ? undefined : 'Total weightage should be 100'
}

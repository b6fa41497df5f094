import { roundDecimal, twoDecimals } from '@/core/common/money'
import type { PerformanceMetric, PerformanceSummaryRecord } from '@/records/performance'

export type Weightage = Readonly<Record<string, number>>

const titles: Record<PerformanceMetric, string> = {
  attendance: 'Attendance',
  assignment: 'Assignment',
  classParticipation: 'Class Participation',
  internalExam: 'Internal Exam',
  classTest: 'Class Test',
  publicExam: 'Public Exam',
}

interface MetricBar {
  key: string
  title: string
  performance: number | null
}

/** What counts for the grade, in the order of the summary; a metric that has no result yet is there without a value. */
export function barsOf(summary: PerformanceSummaryRecord = {}, weightage: Weightage = {}): MetricBar[] {
  return Object.entries(summary).flatMap(([key, value]) =>
    typeof value !== 'number' && (weightage[key] ?? 0) > 0
      ? [{ key, title: titles[key as PerformanceMetric] ?? '', performance: value?.performance ?? null }]
      : [],
  )
}

/** "85", "85.50"; "100" for what is nearly that. */
export function getPercentage(percentage: number | null): string {
  if (!percentage) return '0'
  if (Number.isInteger(percentage)) return String(percentage)
  return percentage > 99.9 && percentage <= 100
    ? String(roundDecimal(percentage, 0))
    : twoDecimals(percentage)
}

/** The track of a bar and what fills it, from left to right. */
export const bandOf = (
  percentage: number | null,
): { track: string; fill: readonly [string, string, ...string[]] } =>
  !percentage || percentage <= 39
    ? { track: '#F5C2C1', fill: ['#dc3545', '#dc3545'] }
    : percentage <= 79
      ? { track: '#FFFFCC', fill: ['#dc3545', '#CCCC00'] }
      : { track: '#cefad0', fill: ['#dc3545', '#CCCC00', '#CCCC00', 'green'] }

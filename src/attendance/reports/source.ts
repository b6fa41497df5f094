import type { ReactElement } from 'react'
import type { Counted } from '@/attendance/countedBy'
import { dayText } from '@/core/common/times'
import type { DateRangeRecord } from '@/records/attendance'
import type { Id } from '@/records/common'
import { useLoad } from '@/ui/data/useLoad'
import { isMonth, periodFields, type ReportPeriod } from './period'

/** Whose attendance a report tells, where it comes from and how its rows look. */
export interface ReportSource<T> {
  scope: 'classroom' | 'course'
  id: Id
  whose: 'all' | 'own'
  /** Tells apart what else is chosen for it. */
  variant?: string | number
  load(by: Counted, period: ReportPeriod): Promise<readonly T[]>
  row(item: T, by: Counted, period: ReportPeriod): ReactElement
  /** Whether a row holds anything that is worth saving; each does, unless this says otherwise. */
  hasData?(item: T, by: Counted): boolean
}

/** The report of a period; nothing is asked before there is one. `name` is another for each report. */
export function useAttendanceReport<T>(source: ReportSource<T>, by: Counted, period?: ReportPeriod) {
  const { scope, id, whose, variant, load, hasData } = source
  const key = ['attendanceReport', scope, id, whose, variant, by, period ? periodFields(period) : null]
  const report = useLoad(key, () => load(by, period!), { when: !!period })
  const isFilled = report.data?.some((item) => hasData?.(item, by) ?? true) ?? false
  return { report, isFilled, name: JSON.stringify(key) }
}

/** Months and ranges are asked for in two ways. */
export interface Requests<T> {
  month(id: Id, month: number, year: number, by: Counted): Promise<T>
  range(id: Id, period: DateRangeRecord, by: Counted): Promise<T>
}

export const ask = <T>({ month, range }: Requests<T>, id: Id, by: Counted, period: ReportPeriod) =>
  isMonth(period)
    ? month(id, period.month, period.year, by)
    : range(id, { endDate: dayText(period.end), startDate: dayText(period.start) }, by)

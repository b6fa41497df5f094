/*
 * Turns a report's period into the forms it is needed in: fields of a request, part of a file
 * name, and text for page params, from which it can be read back. `isMonth` decides between month
 * and range for requests and names, while `periodOf` decides by the params' own keys.
 */
import { format } from 'date-fns/format'
import { parseISO } from 'date-fns/parseISO'
import { dayText } from '@/core/common/times'
import { monthNames, type MonthYear } from '@/ui/dates/useMonthYear'

/** A calendar month, or the days from one to another. */
export type ReportPeriod = MonthYear | { start: Date; end: Date }

/**
 * Looks for the key alone, so a range must never carry a `month`.
 */
export const isMonth = (period: ReportPeriod): period is MonthYear => 'month' in period

/** As requests name it. */
export const periodFields = (period: ReportPeriod) =>
  isMonth(period)
    ? { month: period.month, year: period.year }
    : { startDate: dayText(period.start), endDate: dayText(period.end) }

/** As the names of files tell it. */
export const periodInName = (period: ReportPeriod): string =>
  isMonth(period)
    ? `${monthNames[period.month - 1]}-${period.year}`
    : `${format(period.start, 'ddMMMyyyy')}-${format(period.end, 'ddMMMyyyy')}`

interface MonthParams {
  /** "March" */
  selectedMonth: string
  selectedYear: string
}
interface RangeParams {
  /** "yyyy-MM-dd" */
  selectedStartDate: string
  selectedEndDate: string
}

/** As pages hand it on. */
export const monthParams = ({ month, year }: MonthYear): MonthParams => ({
  selectedMonth: monthNames[month - 1] ?? '',
  selectedYear: String(year),
})
/**
 * Keeps the days and drops the time of day.
 */
export const rangeParams = ({ start, end }: { start: Date; end: Date }): RangeParams => ({
  selectedStartDate: dayText(start),
  selectedEndDate: dayText(end),
})

/**
 * Undoes `monthParams`: "March" is at index 2, and adding 1 gives month 3 again. The name must
 * match `monthNames` exactly, as an unknown one gives month 0. `parseISO` reads a bare date as
 * local midnight, where `new Date` would take it as UTC and could land on the day before.
 */
export const periodOf = (params: MonthParams | RangeParams): ReportPeriod =>
  'selectedMonth' in params
    ? { month: monthNames.indexOf(params.selectedMonth) + 1, year: Number(params.selectedYear) }
    : { start: parseISO(params.selectedStartDate), end: parseISO(params.selectedEndDate) }

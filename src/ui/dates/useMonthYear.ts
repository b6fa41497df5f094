import { useState } from 'react'

export const monthNames = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
]

export interface MonthYear {
  /** From 1 for January. */
  month: number
  year: number
}

/** The month names of a year, none of them still to come. */
export const monthsOf = (year: number, now: Date): string[] =>
  year < now.getFullYear() ? monthNames : monthNames.slice(0, now.getMonth() + 1)

/** A month that has begun, since `firstYear`; at first the current one. */
export function useMonthYear(firstYear: number, start?: Date) {
  const [now] = useState(() => start ?? new Date())
  const [{ month, year }, set] = useState<MonthYear>({ month: now.getMonth() + 1, year: now.getFullYear() })
  const months = monthsOf(year, now)
  return {
    month,
    year,
    monthName: monthNames[month - 1]!,
    months,
    years: Array.from({ length: now.getFullYear() - firstYear + 1 }, (_, at) => firstYear + at),
    /** A month that the year doesn't have yet becomes its newest one. */
    pick(next: Partial<MonthYear>) {
      const to = next.year ?? year
      set({ year: to, month: Math.min(next.month ?? month, monthsOf(to, now).length) })
    },
  }
}

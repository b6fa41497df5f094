import { format } from 'date-fns/format'

export interface Period {
  start: Date | null
  end: Date | null
}

export const periodTooLong = 'Maximum time period should be 90 days'

type Moment = Date | string | null | undefined

/** The instant as the clock on the wall shows it, so that a change to summer time adds no hour. */
const wallClock = (moment: Moment) => {
  const date = moment ? new Date(moment) : new Date(NaN)
  return date.getTime() - date.getTimezoneOffset() * 60_000
}

/** Whether a report may be asked for this period: 90 days at most, its first and last counted. */
export const isValidDatePeriod = (start: Moment, end: Moment): boolean =>
  Math.trunc((wallClock(end) - wallClock(start)) / 86_400_000) <= 89

const long = (date: Date) => format(date, 'dd MMMM yyyy')

/** "Showing results of", "Showing results from … to …": each word with whether it is stressed. */
export function periodCaption({ start, end }: Period): { text: string; strong?: boolean }[] {
  if (!start || !end) return []
  if (long(start) === long(end)) return [{ text: 'Showing results of ' }, { text: long(start), strong: true }]
  return [
    { text: 'Showing results from ' },
    { text: long(start), strong: true },
    { text: ' to ' },
    { text: long(end), strong: true },
  ]
}

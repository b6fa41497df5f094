import { CountedBy, type Counted } from '@/attendance/countedBy'
import { format } from 'date-fns/format'
import { dayOrMoment, serverTime } from '@/core/common/times'
import type { AttendanceEntryRecord } from '@/records/attendance'

export type Entry = Omit<AttendanceEntryRecord, 'userID'>

const sessionWords = {
  /** In lists of students. */
  list: ['Total sessions', 'No of sessions present'],
  own: ['Total Sessions', 'No of sessions present'],
  other: ['Total Sessions', 'No of Sessions present'],
} as const
export type Wording = keyof typeof sessionWords

/** The three figures of a student's attendance, each under its label. */
export function figuresOf(entry: Entry, by: Counted, wording: Wording = 'other') {
  const isByDay = by === CountedBy.DAYS
  const [total, present] = isByDay ? ['Total working days', 'No of days present'] : sessionWords[wording]
  return [
    [total, isByDay ? entry.totalWorkingDays : entry.totalSessions],
    [present, isByDay ? entry.noOfDaysPresent : entry.noOfSessionsPresent],
    ['Percentage', `${entry.percentage ?? ''}%`],
  ].map(([label, value]) => ({ label: String(label), value: String(value ?? '') }))
}

const moment = (text: string, pattern: string) => {
  const time = serverTime(text)
  return time ? format(time, pattern) : ''
}

/** Each day or session with whether the student was there. */
export const marksOf = ({ days, sessions }: Entry, by: Counted) =>
  by === CountedBy.DAYS
    ? (days ?? []).map(({ day, present }) => {
        const date = dayOrMoment(day)
        return { times: [date ? format(date, 'dd MMMM yyyy') : ''], present }
      })
    : (sessions ?? []).map(({ startDate, endDate, present }) => ({
        // Where the column is narrow, the line breaks after the day.
        times: [startDate, endDate].map((text) => moment(text, 'dd MMM yyyy, hh:mm\u00a0a')),
        present,
      }))

/** "Ravi Nair (GR-12)" */
export const studentName = ({ firstName = '', lastName = '', regNo }: Entry): string =>
  `${firstName} ${lastName}${regNo ? ` (${regNo})` : ''}`.trim()

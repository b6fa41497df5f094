import type { Id } from './common'
import type { ScheduleRecord } from './work'

/** An event of the whole institution. */
export interface AcademicEventRecord {
  id: Id
  title?: string
  description?: string
  holiday?: boolean
}

/** One day of the signed-in user's calendar. */
export interface CalendarDayRecord {
  dayOfMonth: number
  month: number
  year: number
  events?: ScheduleRecord[]
  academicEvents?: AcademicEventRecord[]
  totalEvents?: number
  iAmOnLeave?: boolean
  myLeaveInfo?: { id: Id; [more: string]: unknown } | null
}

/** Weekdays run from 1, a Monday, to 7. */
interface Month {
  startDayInWeek: number
  endDayInWeek: number
}

export interface CalendarMonthRecord extends Month {
  month: number
  year: number
  events: CalendarDayRecord[]
}

export interface CalendarYearRecord {
  months: (Month & {
    days: {
      dayOfMonth: number
      month: number
      year: number
      events?: AcademicEventRecord[]
      totalEvents?: number
    }[]
  })[]
}

/** One day of a classroom's timetable. */
export interface TimetableDayRecord {
  year: number
  month: number
  dayOfMonth: number
  events: ScheduleRecord[]
}

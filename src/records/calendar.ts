import type { FileRefRecord, Id } from './common'
import type { LeaveTargetRecord } from './enterprise'
import type { BroadcasterRecord } from './people'
import type { ScheduleRecord } from './work'

/** An event of the whole institution. */
export interface AcademicEventRecord {
  id: Id
  title?: string
  description?: string
  holiday?: boolean
}

/** A tutor's leave for one day. */
export interface TutorLeaveRecord {
  id: Id
  message?: string
  /** 0 the whole day, 1 half of it. */
  leaveType?: number
  attachment?: FileRefRecord | null
  attachmentType?: string
  attachmentFileName?: string
  tutor?: { userID: Id }
  leaveAnnouncedIn?: LeaveTargetRecord[]
  /** The classes that it concerns, and who takes them. */
  schedules?: {
    schedule: ScheduleRecord
    substitute?: BroadcasterRecord | null
    substituteSubject?: string
  }[]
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
  myLeaveInfo?: TutorLeaveRecord | null
}

/** Weekdays run from 1, a Monday, to 7. */
interface MonthInWeek {
  startDayInWeek: number
  endDayInWeek: number
}

export interface CalendarMonthRecord extends MonthInWeek {
  month: number
  year: number
  events: CalendarDayRecord[]
}

export interface CalendarYearDayRecord {
  dayOfMonth: number
  month: number
  year: number
  events?: AcademicEventRecord[]
  totalEvents?: number
}

export interface CalendarYearMonthRecord extends MonthInWeek {
  days: CalendarYearDayRecord[]
}

export interface CalendarYearRecord {
  months: CalendarYearMonthRecord[]
}

/** One day of a classroom's timetable. */
export interface TimetableDayRecord {
  year: number
  month: number
  dayOfMonth: number
  /** Absent on a day without classes. */
  events?: ScheduleRecord[]
}

import type { Id } from './common'

/** Two days, each "yyyy-MM-dd". */
export interface DateRangeRecord {
  startDate: string
  endDate: string
}

/** What marking the attendance of one session sends. */
export interface MarkAttendanceRecord {
  /** "HH:mm:ss", as `start`. */
  end: string
  guestTutorName: string
  participants: Id[]
  selectAllSubscribers: boolean
  start: string
  /** 0 for a tutor from outside. */
  tutorID: Id
  note: string
  moduleID: Id | null
  topics: { id: Id; completed?: boolean }[]
}

export interface SessionParticipantRecord {
  participantID: Id
  firstName?: string
  lastName?: string
  regNo?: string
  stars?: number
  /** Durations in seconds. */
  log?: { duration: number; logs: { startTime: string; endTime: string; duration: number }[] }
}

/** The attendance of one class session. */
export interface SessionAttendanceReportRecord {
  id: Id
  channelID?: Id
  startTime?: string
  endTime?: string
  time?: string
  /** In seconds. */
  duration?: number
  platform?: string
  broadcasterID?: Id
  broadcasterFName?: string
  broadcasterLName?: string
  participants?: SessionParticipantRecord[]
  absentees?: { studentID: Id; firstName?: string; lastName?: string; regNo?: string }[]
  amountPayable?: number
  extraPaymentForSpecialClass?: number
  currency?: string
  noPayment?: boolean
  stars?: number
  totalRatings?: number
  note?: string
  lastEditPerson?: { firstName?: string; lastName?: string }
  lastEditedTime?: string
}

/** One student over a period, counted by working days or by class sessions. */
export interface AttendanceEntryRecord {
  userID: Id
  firstName?: string
  lastName?: string
  regNo?: string
  /** The classroom's, where a report lists the classrooms of one student. */
  name?: string
  percentage?: number
  totalWorkingDays?: number
  noOfDaysPresent?: number
  days?: { day: string; present: boolean }[]
  totalSessions?: number
  noOfSessionsPresent?: number
  sessions?: { startDate: string; endDate: string; present: boolean }[]
}

/** The classroom is named by the first two fields when days are counted, by the other two for sessions. */
interface ClassroomOfReport {
  clsID?: Id
  clsName?: string
  classroomID?: Id
  classroomName?: string
}
export interface ClassroomAttendanceGroupRecord extends ClassroomOfReport {
  attendance: AttendanceEntryRecord[]
}
export interface StudentClassroomAttendanceRecord extends ClassroomOfReport {
  attendance: Omit<AttendanceEntryRecord, 'userID'>
}
export interface StudentAttendanceGroupRecord {
  firstName?: string
  lastName?: string
  regNo?: string
  classroom: AttendanceEntryRecord[]
}

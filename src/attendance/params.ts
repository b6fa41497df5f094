/*
 * Lists what the attendance pages take on navigation, keyed by the same route names that
 * `attendanceRoutes` gives loaders for. Pages read their own entry through `ScreenProps`. The two
 * report views carry their period as text instead of `Date` objects, in the form that
 * `monthParams` and `rangeParams` write and `periodOf` reads back.
 */
import type { AttendanceEntryRecord, SessionAttendanceReportRecord } from '@/records/attendance'
import type { ClassroomRecord } from '@/records/classroom'
import type { Id } from '@/records/common'
import type { ClassroomSubscriberRecord } from '@/records/people'

export type AttendanceRoutes = {
  ClassroomAttendance: { classroomID: Id; classroomName?: string }
  AddClassAttendance: { classroomID: Id; classroomName?: string }
  AbsentStudents: { students: ClassroomSubscriberRecord[] }
  AttendanceSingle: {
    attendanceReport: SessionAttendanceReportRecord
    /** How long the session took, in words. */
    duration: string
    classroom: ClassroomRecord
    showPaymentInfo: boolean
    canShow: boolean
  }
  AttendanceParticipants: {
    attendanceReport: SessionAttendanceReportRecord
    /** The reader's, who may correct it. */
    role?: ClassroomRecord['role']
  }
  AttendanceAbsentees: { attendanceReport: SessionAttendanceReportRecord; role?: ClassroomRecord['role'] }
  MonthlyAttendanceAdminSingleView: {
    attendanceReport: AttendanceEntryRecord
    /** "March" */
    selectedMonth: string
    /**
     * Text as well, such as "2024"; `periodOf` makes a number of it.
     */
    selectedYear: string
    classroom: ClassroomRecord
    /** 0 counts days, 1 class sessions. */
    attendanceType: 0 | 1
  }
  /**
   * Must not gain a `selectedMonth`, since `periodOf` takes params with that key for a month.
   */
  SemesterAdminAttendenceSingleView: {
    attendanceReport: AttendanceEntryRecord
    /** "yyyy-MM-dd", as the end. */
    selectedStartDate: string
    selectedEndDate: string
    classroom: ClassroomRecord
    attendanceType: 0 | 1
  }
}

/*
 * Records who attended a session and reads attendance back by month, by semester or as a document.
 * The monthly and semester calls share small helpers that build their query, so the choice between
 * counting days and sessions is made in one place. Monthly calls put month and year in the
 * address, while semester calls pass their dates separately. Document addresses are put together
 * from a description of the report, as their paths differ by reader, span and format.
 */
import { classroomService, query } from '@/core/services/address'
import { ClassroomRole } from '@/core/common/enums'
import { http } from '@/core/services/http'
import type {
  AttendanceEntryRecord,
  ClassroomAttendanceGroupRecord,
  DateRangeRecord,
  MarkAttendanceRecord,
  SessionAttendanceReportRecord,
  StudentAttendanceGroupRecord,
  StudentClassroomAttendanceRecord,
} from '@/records/attendance'
import type { ClassroomRoleName } from '@/records/classroom'
import type { Id } from '@/records/common'
import { given } from './queries'

// One session

export const addLiveClassAttendanceApi = (classroomId: Id, attendance: MarkAttendanceRecord) =>
  http.post(classroomService`/v1/classroom/${classroomId}/live-class/attendance`, attendance)

/** `date` is "yyyy-MM-dd". */
export const addLiveClassAttendanceOfPreviousDaysApi = (
  classroomId: Id,
  attendance: MarkAttendanceRecord,
  date: string,
) =>
  http.post(
    classroomService`/v2/classroom/${classroomId}/live-class/attendance${query({ date })}`,
    attendance,
  )

/**
 * Takes a start time alone, and the answer's status may be missing, so undefined has to be
 * handled.
 */
export const onCheckWhetherAttendanceExistOfSameTimeApi = (classroomId: Id, session: { start: string }) =>
  http.post<{ status?: boolean }>(
    classroomService`/v1/classroom/${classroomId}/broadcast/attendance/status`,
    session,
  )

export interface AttendanceEdit {
  /**
   * Ids are enough here, whereas present students also need their times.
   */
  absentStudents: Id[]
  /** Times are "HH:mm". */
  presentStudents: { studentID: Id; start: string; end: string }[]
}
/**
 * Found by the session's id alone, without the classroom.
 */
export const editLiveClassAttendanceApi = (sessionId: Id, edit: AttendanceEdit) =>
  http.put<SessionAttendanceReportRecord>(classroomService`/v1/broadcast/${sessionId}`, edit)

/**
 * Only a subscriber gets the first address; any other role, and an undefined one while the role is
 * unknown, leads to the broadcast report. The period goes with both.
 */
export const getAttendanceReportByClassroomApi = (
  role: ClassroomRoleName | undefined,
  classroomId: Id,
  period: DateRangeRecord,
  index: number,
  size: number,
) =>
  http.page<SessionAttendanceReportRecord>(
    role === ClassroomRole.SUBSCRIBER
      ? classroomService`/v1/classroom/${classroomId}/attendance/${index}/${size}`
      : classroomService`/v1/classroom/${classroomId}/broadcast/report/${index}/${size}`,
    period,
  )

// Reports. They count days, or sessions when the type is 1.

type ReportType = 0 | 1 | '0' | '1'
/**
 * Number makes the text and number forms equal, so "0" becomes 0 and is left out of the query,
 * while 1 gives "type=1". A missing type reaches given as NaN and not as undefined.
 */
const sessions = (type?: ReportType) => ({ type: given(Number(type)) })
/**
 * For example, 3, 2024 and 1 give "?month=3&year=2024&type=1", and with "0" the type is gone. The
 * monthly calls take their last arguments from this signature, so a change here changes them all.
 */
const month = (monthOfYear: number, year: number, type?: ReportType) =>
  query({ month: monthOfYear, year, ...sessions(type) })
/**
 * Semester queries hold the type alone.
 */
const range = (type?: ReportType) => query(sessions(type))

/**
 * The empty object stands where the semester calls pass their period.
 */
export const getMonthlyClassroomAttendaceForAdminApi = (classroomId: Id, ...when: Parameters<typeof month>) =>
  http.list<AttendanceEntryRecord>(
    classroomService`/v1/classroom/${classroomId}/attendance/month${month(...when)}`,
    {},
  )

/**
 * Resolves with one entry and not a list, as no other student is involved; nothing is passed but
 * the address.
 */
export const getMonthlyClassroomAttendanceForStudentApi = (
  classroomId: Id,
  ...when: Parameters<typeof month>
) =>
  http.post<AttendanceEntryRecord>(
    classroomService`/v1/classroom/${classroomId}/student/attendance/month${month(...when)}`,
  )

export const getSemesterClassroomAttendanceForAdminApi = (
  classroomId: Id,
  period: DateRangeRecord,
  type?: ReportType,
) =>
  http.list<AttendanceEntryRecord>(
    classroomService`/v1/classroom/${classroomId}/attendance/semester${range(type)}`,
    period,
  )

export const getSemesterClassroomAttendanceForStudentApi = (
  classroomId: Id,
  period: DateRangeRecord,
  type?: ReportType,
) =>
  http.post<AttendanceEntryRecord>(
    classroomService`/v1/classroom/${classroomId}/student/attendance/semester${range(type)}`,
    period,
  )

// A whole course: v1 lists its classrooms, v2 its students.

export const getMonthlyCourseAttendaceForAdminApi = (courseId: Id, ...when: Parameters<typeof month>) =>
  http.list<ClassroomAttendanceGroupRecord>(
    classroomService`/v1/course/${courseId}/attendance/month${month(...when)}`,
    {},
  )

/**
 * Differs from the call above by "v2" alone, but the records are grouped by student, so the two
 * addresses must not be swapped.
 */
export const getCourseMonthlyReportStudentWiseForAdminApi = (
  courseId: Id,
  ...when: Parameters<typeof month>
) =>
  http.list<StudentAttendanceGroupRecord>(
    classroomService`/v2/course/${courseId}/attendance/month${month(...when)}`,
    {},
  )

export const getMonthlyCourseAttendanceForStudentApi = (courseId: Id, ...when: Parameters<typeof month>) =>
  http.list<StudentClassroomAttendanceRecord>(
    classroomService`/v1/course/${courseId}/student/attendance/month${month(...when)}`,
    {},
  )

export const getSemesterCourseAttendanceForAdminApi = (
  courseId: Id,
  period: DateRangeRecord,
  type?: ReportType,
) =>
  http.list<ClassroomAttendanceGroupRecord>(
    classroomService`/v1/course/${courseId}/attendance/semester${range(type)}`,
    period,
  )

export const getCourseSemesterReportStudentWiseForAdminApi = (
  courseId: Id,
  period: DateRangeRecord,
  type?: ReportType,
) =>
  http.list<StudentAttendanceGroupRecord>(
    classroomService`/v2/course/${courseId}/attendance/semester${range(type)}`,
    period,
  )

export const getSemesterCourseAttendanceForStudentApi = (
  courseId: Id,
  period: DateRangeRecord,
  type?: ReportType,
) =>
  http.list<StudentClassroomAttendanceRecord>(
    classroomService`/v1/course/${courseId}/student/attendance/semester${range(type)}`,
    period,
  )

// Documents

export const ownSessionReportAddress = (sessionId: Id) =>
  classroomService`/v1/broadcast/${sessionId}/attendance/pdf`

interface AttendanceReport {
  /**
   * Scope and span are written into the path as they are, so renaming a value changes the address.
   */
  scope: 'classroom' | 'course'
  id: Id
  /** Everybody's attendance, the reader's own, or that of the student with this id. */
  whose: 'all' | 'own' | { userID: Id }
  span: 'month' | 'semester'
  isBySession: boolean
  isSheet: boolean
}
/**
 * Course 5, everybody, month, by session, as a sheet gives
 * "/v2/course/5/attendance/month/session-wise/excel/mob". The reader's own semester in classroom 3
 * as a PDF gives "/v1/classroom/3/student/attendance/semester/pdf/mob".
 */
export function attendanceReportAddress(
  { scope, id, whose, span, isBySession, isSheet }: AttendanceReport,
  asked: Parameters<typeof query>[0],
) {
  // One of the sheets has moved.
  const version = scope === 'course' && isSheet && isBySession && span === 'month' ? 'v2' : 'v1'
  // Stays undefined for "all" and "own". The checks below compare with undefined, so an id of 0
  // still counts as a student.
  const student = typeof whose === 'object' ? whose.userID : undefined
  const owner =
    student === undefined
      ? classroomService`/${version}/${scope}/${id}`
      : classroomService`/${version}/${scope}/${id}/student/${student}`
  // With a student's id the owner already ends in "student/8", and the report is then
  // "attendance-month" with a hyphen, not "attendance/month".
  const report =
    student === undefined ? `${whose === 'own' ? 'student/' : ''}attendance/${span}` : `attendance-${span}`
  // The owner is a complete address by now, so a plain template adds the rest and the query is
  // turned into text by hand.
  return `${owner}/${report}/${isBySession ? 'session-wise/' : ''}${isSheet ? 'excel' : 'pdf'}/mob${String(query(asked))}`
}

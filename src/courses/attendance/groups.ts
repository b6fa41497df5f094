/*
 * Loads course attendance and brings the differing replies into one shape for the report rows. A
 * request table is chosen by who reads and how the staff groups, and `ask` picks from it with the
 * period and what is counted. Missing names and lists become empty ones, so the rows need no
 * checks of their own.
 */
import {
  getCourseMonthlyReportStudentWiseForAdminApi,
  getCourseSemesterReportStudentWiseForAdminApi,
  getMonthlyCourseAttendaceForAdminApi,
  getMonthlyCourseAttendanceForStudentApi,
  getSemesterCourseAttendanceForAdminApi,
  getSemesterCourseAttendanceForStudentApi,
} from '@/api/attendance'
import { ask, studentName, type Counted, type ReportPeriod, type Requests } from '@/attendance'
import type {
  AttendanceEntryRecord,
  ClassroomAttendanceGroupRecord,
  StudentAttendanceGroupRecord,
  StudentClassroomAttendanceRecord,
} from '@/records/attendance'
import type { Id } from '@/records/common'

/** How the staff's reports are grouped, as routes tell it. */
export const Section = { CLASSROOM_WISE: 0, STUDENT_WISE: 1 } as const
/**
 * Comes out as 0 | 1, so a new entry in `Section` widens it by itself.
 */
export type SectionOfReport = (typeof Section)[keyof typeof Section]

/** A classroom with its students, or a student with their classrooms. */
export interface Group {
  title: string
  /**
   * Set only for groups by classroom; a student's group spans several classrooms.
   */
  classroomID?: Id
  entries: readonly AttendanceEntryRecord[]
}

const byClassroom: Requests<ClassroomAttendanceGroupRecord[]> = {
  month: getMonthlyCourseAttendaceForAdminApi,
  range: getSemesterCourseAttendanceForAdminApi,
}
const byStudent: Requests<StudentAttendanceGroupRecord[]> = {
  month: getCourseMonthlyReportStudentWiseForAdminApi,
  range: getCourseSemesterReportStudentWiseForAdminApi,
}
const own: Requests<StudentClassroomAttendanceRecord[]> = {
  month: getMonthlyCourseAttendanceForStudentApi,
  range: getSemesterCourseAttendanceForStudentApi,
}

/**
 * Without the attendance, since callers split that off first and put it under a key of their own.
 * For example, `clsID` 7 with `clsName` "A" gives the title "A" and the id 7; with both absent,
 * `classroomName` and `classroomID` are used. An empty `clsName` is kept, as `??` passes over null
 * and undefined only.
 */
type Named = Omit<ClassroomAttendanceGroupRecord, 'attendance'>
/** Reports by days name their classrooms in one way, those by sessions in another. */
const classroomOf = ({ clsID, clsName, classroomID, classroomName }: Named) => ({
  title: clsName ?? classroomName ?? '',
  classroomID: clsID ?? classroomID,
})

export async function loadGroups(
  section: SectionOfReport,
  course: Id,
  by: Counted,
  period: ReportPeriod,
): Promise<Group[]> {
  if (section === Section.STUDENT_WISE) {
    const students = await ask(byStudent, course, by, period)
    // `classroom` holds the student's list of classrooms; what remains is the student, from whom
    // the title is made.
    return students.map(({ classroom, ...student }) => ({
      title: studentName(student),
      entries: classroom ?? [],
    }))
  }
  // Any section other than `STUDENT_WISE` ends up here, and a failed request rejects to the
  // caller.
  const classrooms = await ask(byClassroom, course, by, period)
  return classrooms.map(({ attendance, ...classroom }) => ({
    ...classroomOf(classroom),
    entries: attendance ?? [],
  }))
}

/** The reader's own attendance in each classroom of a course. */
export const loadOwn = async (course: Id, by: Counted, period: ReportPeriod) =>
  (await ask(own, course, by, period)).map(({ attendance, ...classroom }) => ({
    ...classroomOf(classroom),
    attendance: attendance ?? {},
  }))

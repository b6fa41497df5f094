/*
 * Describes for the report tabs how a classroom's attendance is loaded, drawn and opened. A
 * subscriber gets a source for their own entry; other roles get the list of students, where a
 * press opens the page of one student. Both load through ask(), which receives the pair of
 * requests for a month and for a range.
 */
import {
  getMonthlyClassroomAttendaceForAdminApi,
  getMonthlyClassroomAttendanceForStudentApi,
  getSemesterClassroomAttendanceForAdminApi,
  getSemesterClassroomAttendanceForStudentApi,
} from '@/api/attendance'
import { ClassroomRole } from '@/core/common/enums'
import type { AttendanceEntryRecord } from '@/records/attendance'
import type { ClassroomRecord } from '@/records/classroom'
import type { Moves } from '@/ui/navigation/useMoves'
import type { Counted } from './countedBy'
import { marksOf, studentName } from './reports/entryTexts'
import { OwnEntry } from './reports/OwnEntry'
import { isMonth, monthParams, rangeParams, type ReportPeriod } from './reports/period'
import { ask, type ReportSource, type Requests } from './reports/source'
import { StudentEntry } from './reports/StudentEntry'

/**
 * These requests answer with a list of entries, those in `own` with a single entry. That is why
 * the two sources load differently.
 */
const everybody: Requests<AttendanceEntryRecord[]> = {
  month: getMonthlyClassroomAttendaceForAdminApi,
  range: getSemesterClassroomAttendanceForAdminApi,
}
const own: Requests<AttendanceEntryRecord> = {
  month: getMonthlyClassroomAttendanceForStudentApi,
  range: getSemesterClassroomAttendanceForStudentApi,
}

/** The attendance of a classroom: its staff sees every student, a student only their own. */
export function classroomReport(
  classroom: ClassroomRecord,
  moves: Moves,
): ReportSource<AttendanceEntryRecord> {
  const { id, role } = classroom
  // The check is for the subscriber role alone, so whatever else `role` holds leads to the list
  // for staff below.
  if (role === ClassroomRole.SUBSCRIBER) {
    return {
      scope: 'classroom',
      id,
      whose: 'own',
      // Reports expect a list, so the single entry is wrapped in one. If the reply holds no entry,
      // filter(Boolean) leaves an empty list instead of a row without data.
      load: async (by, period) => [await ask(own, id, by, period)].filter(Boolean),
      row: (entry, by) => <OwnEntry entry={entry} by={by} wording="own" empty="No Data Available" />,
      // An own entry can exist without any marks for the chosen way of counting, which is then no
      // data.
      hasData: (entry, by) => marksOf(entry, by).length > 0,
    }
  }
  // The kind of period picks the route, and its parameters are spread next to the entry so that
  // the opened page can read the same period back.
  const open = (attendanceReport: AttendanceEntryRecord, attendanceType: Counted, period: ReportPeriod) => {
    const about = { attendanceReport, attendanceType, classroom }
    if (isMonth(period)) moves.push('MonthlyAttendanceAdminSingleView', { ...about, ...monthParams(period) })
    else moves.push('SemesterAdminAttendenceSingleView', { ...about, ...rangeParams(period) })
  }
  return {
    scope: 'classroom',
    id,
    whose: 'all',
    load: (by, period) => ask(everybody, id, by, period),
    row: (entry, by, period) => (
      <StudentEntry
        title={studentName(entry)}
        entry={entry}
        by={by}
        wording="list"
        onPress={() => open(entry, by, period)}
      />
    ),
  }
}

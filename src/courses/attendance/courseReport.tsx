/*
 * Builds the sources from which the month and range reports load and draw their rows, one for
 * students and one for the staff. Each source pairs a loader from the groups module with a row
 * that folds the loaded entries under a title. A staff row also leads on to the page of a single
 * entry.
 */
import {
  isMonth,
  monthParams,
  OwnEntry,
  rangeParams,
  StudentEntry,
  studentName,
  type Counted,
  type ReportPeriod,
  type ReportSource,
} from '@/attendance'
import type { AttendanceEntryRecord } from '@/records/attendance'
import type { CourseRecord } from '@/records/course'
import { Notice } from '@/ui/Notice'
import type { Moves } from '@/ui/navigation/useMoves'
import { Foldable } from './Foldable'
import { loadGroups, loadOwn, Section, type Group, type SectionOfReport } from './groups'

/** What students read: one line for each of their classrooms. */
export const ownReport = ({
  id,
}: CourseRecord): ReportSource<Awaited<ReturnType<typeof loadOwn>>[number]> => ({
  scope: 'course',
  id,
  whose: 'own',
  // The id is bound here; the report supplies what is counted and the period, and `row` later gets
  // one element of the result.
  load: (by, period) => loadOwn(id, by, period),
  row: ({ title, attendance }, by) => (
    <Foldable title={title}>
      <OwnEntry entry={attendance} by={by} empty="No data available" />
    </Foldable>
  ),
})

/** What the staff reads: the classrooms with their students, or the students with their classrooms. */
export function staffReport(
  course: CourseRecord,
  attendanceSection: SectionOfReport,
  moves: Moves,
): ReportSource<Group> {
  // Takes the classroom from the group, which has one only when grouped by classroom; grouped by
  // student it is passed on as undefined.
  const open = (
    attendanceReport: AttendanceEntryRecord,
    { classroomID }: Group,
    attendanceType: Counted,
    period: ReportPeriod,
  ) => {
    const about = { attendanceReport, classroomID, attendanceType, attendanceSection, course }
    // The kind of period picks both the route and the shape of its parameters, so the two have to
    // change together.
    if (isMonth(period))
      moves.push('CourseMonthlyAttendanceAdminSingleView', { ...about, ...monthParams(period) })
    else moves.push('CourseSemesterAttendanceAdminSingleView', { ...about, ...rangeParams(period) })
  }
  // Under a student the entries are classrooms and are titled by `name`; under a classroom they
  // are students and go through `studentName`.
  const isByStudent = attendanceSection === Section.STUDENT_WISE
  return {
    scope: 'course',
    id: course.id,
    whose: 'all',
    variant: attendanceSection,
    load: (by, period) => loadGroups(attendanceSection, course.id, by, period),
    // Entries are keyed by their position, and a group without entries still gets its title, with
    // a notice inside.
    row: (group, by, period) => (
      <Foldable title={group.title}>
        {group.entries.map((entry, at) => (
          <StudentEntry
            key={at}
            title={isByStudent ? `Classroom : ${entry.name ?? ''}` : studentName(entry)}
            entry={entry}
            by={by}
            onPress={() => open(entry, group, by, period)}
          />
        ))}
        {!group.entries.length && <Notice text="No Data Available" />}
      </Foldable>
    ),
  }
}

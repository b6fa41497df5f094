/*
 * Shows one student's report from what the route brings: the entry, the classroom and what is
 * counted. The page for a month and the one for a range share it, as periodOf reads the period
 * from either set of parameters.
 */
import type { ScreenProps } from '@/ui/navigation/routes'
import { studentName } from './reports/entryTexts'
import { periodOf } from './reports/period'
import { StudentReport } from './reports/StudentReport'

/**
 * Both routes must carry the entry, the classroom and the type, as these are read without telling
 * the routes apart.
 */
type Props = ScreenProps<'MonthlyAttendanceAdminSingleView' | 'SemesterAdminAttendenceSingleView'>

/** One student's attendance in a classroom, of a month or between two days. */
export function StudentAttendance({ route: { params } }: Props) {
  const { attendanceReport, classroom, attendanceType } = params
  return (
    <StudentReport
      label="Name"
      name={studentName(attendanceReport)}
      entry={attendanceReport}
      by={attendanceType}
      period={periodOf(params)}
      file={{ scope: 'classroom', id: classroom.id, whose: attendanceReport }}
    />
  )
}

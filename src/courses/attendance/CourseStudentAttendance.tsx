/*
 * Turns the route parameters of a tapped report row into a detailed report, for a month or a range
 * alike.
 */
import { periodOf, StudentReport, studentName } from '@/attendance'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Section } from './groups'

type Props = ScreenProps<'CourseMonthlyAttendanceAdminSingleView' | 'CourseSemesterAttendanceAdminSingleView'>

/** One student's attendance in one classroom of a course, of a month or between two days. */
export function CourseStudentAttendance({ route: { params } }: Props) {
  const { attendanceReport, attendanceSection, attendanceType, course, classroomID } = params
  // The section tells what the entry is: grouped by classroom (0) it is a student, grouped by
  // student (1) it is a classroom. Only a student's entry can name whose file is wanted, so the
  // other case passes none.
  const isOfStudent = attendanceSection === Section.CLASSROOM_WISE
  return (
    <StudentReport
      label={isOfStudent ? 'Name' : 'Classroom'}
      name={isOfStudent ? studentName(attendanceReport) : (attendanceReport.name ?? '')}
      entry={attendanceReport}
      by={attendanceType}
      period={periodOf(params)}
      file={
        isOfStudent ? { scope: 'course', id: course.id, whose: attendanceReport, classroomID } : undefined
      }
    />
  )
}

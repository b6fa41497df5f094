/*
 * Shows the attendance of a course in two tabs, by month and by range, each drawn by the same
 * report component. The reader's role picks the source: subscribers get their own figures, the
 * others get the staff's groups with a choice of grouping.
 */
import { useState } from 'react'
import { Choice, MonthlyReport, RangeReport } from '@/attendance'
import { useRecord } from '@/core/kept/cache'
import { CourseRole } from '@/core/common/enums'
import { useInstitution } from '@/core/user/me'
import type { CourseRecord } from '@/records/course'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { TabPages } from '@/ui/TabPages'
import { useMoves } from '@/ui/navigation/useMoves'
import { ownReport, staffReport } from './courseReport'
import { Section, type SectionOfReport } from './groups'

const sections = [
  { label: 'Classroom wise', value: Section.CLASSROOM_WISE },
  { label: 'Student Wise', value: Section.STUDENT_WISE },
]

/** The attendance in all classrooms of a course: in a month, or between two days. */
export function CourseAttendance({ route }: ScreenProps<'CourseAttendance'>) {
  const { courseID } = route.params
  // Without a held record the id alone stands in; the report requests take nothing else from the
  // course.
  const course = useRecord('course', courseID) ?? { id: courseID }
  // The flags switch tabs off, so an institution that has no features set gets both.
  const { disableDayWiseMonthlyReport, disableDayWiseSemesterReport } = useInstitution().features ?? {}
  return (
    <Screen title="Attendance">
      <TabPages
        place="top"
        tabs={[
          {
            route: 'CourseMonthlyAttendance',
            label: 'Monthly',
            when: !disableDayWiseMonthlyReport,
            draw: () => <Report of="month" course={course} />,
          },
          {
            route: 'CousreSemesterWiseAttendance',
            label: 'Semester Wise',
            when: !disableDayWiseSemesterReport,
            draw: () => <Report of="range" course={course} />,
          },
        ]}
      />
    </Screen>
  )
}

interface Props {
  of: 'month' | 'range'
  course: CourseRecord
}

function Report({ of, course }: Props) {
  const moves = useMoves()
  // Each tab draws its own `Report` and so holds its own grouping: choosing "Student Wise" by
  // month leaves the range by classroom. The state stands before the early return below because
  // hooks must run in the same order on every render.
  const [section, setSection] = useState<SectionOfReport>(Section.CLASSROOM_WISE)
  if (course.role === CourseRole.SUBSCRIBER) {
    const source = ownReport(course)
    return of === 'month' ? <MonthlyReport source={source} /> : <RangeReport source={source} />
  }
  // Built anew on each render, so a changed section reaches the request, the row titles and the
  // route parameters together.
  const source = staffReport(course, section, moves)
  const choice = <Choice options={sections} value={section} onChange={setSection} />
  return of === 'month' ? (
    <MonthlyReport source={source} choice={choice} />
  ) : (
    <RangeReport source={source} choice={choice} anyOrder />
  )
}

/*
 * Draws the attendance of one classroom as up to three tabs: the single sessions, a month and a
 * range of days. The two report tabs share one source from classroomReport, which decides by role
 * whose attendance is loaded and how a row looks.
 */
import { useRecord } from '@/core/kept/cache'
import { useInstitution } from '@/core/user/me'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { TabPages } from '@/ui/TabPages'
import { useMoves } from '@/ui/navigation/useMoves'
import { classroomReport } from './classroomReport'
import { MonthlyReport } from './reports/MonthlyReport'
import { RangeReport } from './reports/RangeReport'
import { SessionWiseAttendance } from './sessions/SessionWiseAttendance'

/** Who came to the classes of a classroom: class by class, in a month, between two days. */
export function ClassroomAttendance({ route }: ScreenProps<'ClassroomAttendance'>) {
  const moves = useMoves()
  const { classroomID } = route.params
  // Without a kept record the id stands in, so the tabs have a classroom to work with.
  const classroom = useRecord('classroom', classroomID) ?? { id: classroomID }
  // The flags switch tabs off, so an institution without any features set gets both reports.
  const { disableDayWiseMonthlyReport, disableDayWiseSemesterReport } = useInstitution().features ?? {}
  // The source needs `moves` because pressing a student's row opens a page of its own.
  const source = classroomReport(classroom, moves)
  return (
    <Screen title="Attendance">
      <TabPages
        place="top"
        tabs={[
          {
            route: 'SessionWiseAttendance',
            label: 'Session Wise',
            draw: () => <SessionWiseAttendance classroom={classroom} />,
          },
          {
            route: 'MonthlyAttendance',
            label: 'Monthly',
            when: !disableDayWiseMonthlyReport,
            draw: () => <MonthlyReport source={source} />,
          },
          {
            route: 'SemesterWiseAttendance',
            label: 'Semester Wise',
            when: !disableDayWiseSemesterReport,
            draw: () => <RangeReport source={source} />,
          },
        ]}
      />
    </Screen>
  )
}

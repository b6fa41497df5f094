/*
 * Puts a student's term exams and class tests on two tabs of one screen, passing on whose results
 * they are from the route.
 */
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { TabPages } from '@/ui/TabPages'
import { ClassTest } from './ClassTest'
import { TermExamList } from './TermExam'

/** What a student got in exams, and in the tests of each classroom. */
export function ExamResults({ route }: ScreenProps<'ExamResults'>) {
  const { userId, isMyprofile, formCourse } = route.params
  return (
    <Screen title="Exam Results">
      <TabPages
        place="top"
        tabs={[
          {
            route: 'TermExam',
            label: 'Term Exam',
            // Only this tab takes formCourse, which switches the list to the results of a course;
            // the classrooms do not depend on it.
            draw: () => <TermExamList userId={userId} isMyprofile={isMyprofile} formCourse={formCourse} />,
          },
          {
            route: 'ClassTest',
            label: 'Class Test',
            draw: () => <ClassTest userId={userId} isMyprofile={isMyprofile} />,
          },
        ]}
      />
    </Screen>
  )
}

/*
 * Loads the assessments of one course and leaves showing and choosing them to EarlierAssessments,
 * passing on who asked.
 */
import { getAssessmentByCourseIdApi } from '@/api/assessments'
import type { AssessmentRecord } from '@/records/work'
import { usePagedList, wholeList } from '@/ui/data/usePagedList'
import type { ScreenProps } from '@/ui/navigation/routes'
import { EarlierAssessments } from './EarlierAssessments'

/** Chooses one of the assessments of a published course. */
export function CourseAssessments({ route }: ScreenProps<'CourseAssessments'>) {
  const { courseID, courseName, ask } = route.params
  const list = usePagedList<AssessmentRecord>({
    key: ['courseAssessments', courseID],
    // The page index and size go unused because the request takes just the course; wholeList goes
    // with that as the size.
    load: () => getAssessmentByCourseIdApi(courseID),
    size: wholeList,
  })
  return <EarlierAssessments title={courseName} list={list} ask={ask} unnamed="Assessment" />
}

import { loadAssessmentsStudetApi } from '@/api/assessments'
import { findInList } from '@/assessments/lists/findInList'
import { studentState } from '@/assessments/lists/studentState'
import type { AssessmentsRoutes } from '@/assessments/params'
import { storedItem } from '@/ui/data/pathItems'

export type Test = AssessmentsRoutes['ParticipateAssessment']

/** How the service says that the signed-in student stands with an assessment. */
export async function standingOf(test: Test): Promise<'open' | 'taken' | 'closed'> {
  const { assessment, classroom, courseId } = test
  if (!classroom) return (await storedItem(courseId!, true, assessment.id))?.result ? 'taken' : 'open'
  const own = await findInList(assessment.id, (...page) => loadAssessmentsStudetApi(classroom.id, ...page))
  if (own?.participated) return 'taken'
  return own && studentState(own).opens === 'test' ? 'open' : 'closed'
}

/*
 * Lists earlier assessments ten to a page and hands the list, together with the `ask` from the
 * route, to EarlierAssessments, which gets all it needs to show the rows and answer the form.
 */
import { loadPreviousAssessmentsApi } from '@/api/assessments'
import type { AssessmentRecord } from '@/records/work'
import { usePagedList } from '@/ui/data/usePagedList'
import type { ScreenProps } from '@/ui/navigation/routes'
import { EarlierAssessments } from './EarlierAssessments'

/** Chooses one of the user's earlier assessments for the form that asked. */
export function PreviousAssessments({ route }: ScreenProps<'PreviousAssessments'>) {
  const list = usePagedList<AssessmentRecord>({
    key: ['previousAssessments'],
    load: loadPreviousAssessmentsApi,
    size: 10,
    onRefresh: 'empty',
  })
  return <EarlierAssessments title="Create Assessment" list={list} ask={route.params.ask} />
}

/*
 * Shows a student the assessments of a classroom and keeps the loaded rows in step with what is
 * announced while the page is open. Pages of ten come from the service, and two merges work
 * announced and submitted records into them. Where an announcement can't tell how this student
 * stands, the list is loaded again instead.
 */
import { loadAssessmentsStudetApi } from '@/api/assessments'
import { getAttemptKnownObservable } from '@/assessments/attempts/attemptKnown'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { renewed } from '@/core/kept/changes'
import type { ClassroomRecord } from '@/records/classroom'
import type { AssessmentRecord } from '@/records/work'
import { refreshList } from '@/ui/data/lists'
import { useMerge } from '@/ui/data/useMerge'
import { usePagedList } from '@/ui/data/usePagedList'
import { AssessmentItem } from './AssessmentItem'
import { AssessmentList } from './AssessmentList'
import { isNewTo, mayBeOwn } from './studentState'

/** The tests of a classroom for a student: to take, to wait for, and with their results. */
export function AssessmentStudentView({ classroom }: { classroom: ClassroomRecord }) {
  const { id } = classroom
  const list = usePagedList<AssessmentRecord>({
    key: ['studentAssessments', id],
    // A test that has been handed in since the last visit must not begin again.
    fresh: true,
    load: (index, size) => loadAssessmentsStudetApi(id, index, size),
    size: 10,
  })
  // Shared by both merges, so a held row is combined with its newer record in the same way
  // whichever event brought it.
  const known = (old: AssessmentRecord, next: AssessmentRecord) => renewed('assessment', old, next)
  useMerge(list, observables.getAssessmentObservable, {
    mine: ({ questionaire }) => sameId(questionaire.channelID, id),
    record: ({ questionaire }) => questionaire,
    // With 10 of 25 rows loaded, a record that opened before the last of the ten is left out here
    // and comes with its own page.
    unknown: (assessment) => (isNewTo(list, assessment) ? 'top' : 'ignore'),
    known,
  })
  useMerge(list, observables.getAssessmentSubmitObservable, {
    record: (assessment) => assessment,
    unknown: 'ignore',
    known,
  })
  useObservable(getAttemptKnownObservable, () => list.reload())
  useObservable(observables.getAssessmentObservable, ({ delete: gone, questionaire }) => {
    const held = list.rows.find((row) => sameId(row.id, questionaire.id))
    // If the student took part and both records count 4 participants, the change may concern this
    // student and the list is fetched again. If 4 became 5 under the same status, somebody else
    // handed in and the merge is enough.
    if (held && !gone && mayBeOwn(held, questionaire)) refreshList('studentAssessments', id)
  })
  return (
    <AssessmentList
      list={list}
      row={(assessment) => <AssessmentItem assessment={assessment} classroom={classroom} />}
      empty="No Assessments"
    />
  )
}

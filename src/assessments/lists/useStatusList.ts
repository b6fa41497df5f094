import { loadAssessmentsApi } from '@/api/assessments'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import type { AssessmentRecord, AssessmentStatus } from '@/records/work'
import { useMerge } from '@/ui/data/useMerge'
import { usePagedList } from '@/ui/data/usePagedList'

/** The assessments of a classroom that have one status. What changes its status moves on to another list. */
export function useStatusList(classroomId: Id, status: AssessmentStatus) {
  const list = usePagedList<AssessmentRecord>({
    key: ['assessments', classroomId, status],
    // Written on from an old text, a draft would lose what has been changed since.
    fresh: status === 'draft',
    load: (index, size) => loadAssessmentsApi(classroomId, index, size, status),
    size: 10,
  })
  useMerge(list, observables.getAssessmentObservable, {
    mine: ({ questionaire }) => sameId(questionaire.channelID, classroomId),
    record: ({ questionaire }) => questionaire,
    unknown: (assessment) => (assessment.status === status ? 'top' : 'ignore'),
    known: (_, next) => (status !== 'completed' && next.status !== status ? null : next),
    refill: true,
  })
  return list
}

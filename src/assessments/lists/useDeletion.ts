import { deleteAssessmentAPi } from '@/api/assessments'
import type { Id } from '@/records/common'
import type { AssessmentRecord } from '@/records/work'
import { useAsk } from '@/ui/ask'

/** Asks before it deletes an assessment. The request itself tells how that ended. */
export function useDeletion(classroomId: Id, { id, title }: AssessmentRecord) {
  const ask = useAsk()
  return async () => {
    const yes = await ask({
      title: 'Delete Assessment',
      text: `Are you sure you want to delete '${title}'?`,
      icon: 'trash',
      tone: 'danger',
      yes: 'Delete',
      no: 'Cancel',
    })
    if (yes) deleteAssessmentAPi(classroomId, id)
  }
}

/*
 * Gives back a function that asks for confirmation, deletes the assessment and then announces that
 * it is gone.
 */
import { deleteAssessmentAPi } from '@/api/assessments'
import { observables } from '@/core/hubs/observables'
import type { Id } from '@/records/common'
import type { AssessmentRecord } from '@/records/work'
import { useAsk, toDelete } from '@/ui/ask'
import { useAction } from '@/ui/data/useAction'

/** Asks before it deletes an assessment. */
export function useDeletion(classroomId: Id, { id, title }: AssessmentRecord) {
  const ask = useAsk()
  const deletion = useAction(() => deleteAssessmentAPi(classroomId, id), {
    said: 'Assessment deleted',
    // The id and the classroom are enough: lists compare channelID to see whether an event is
    // theirs, and the id to find the row.
    saved: () =>
      observables.triggerAssessmentObservable({ delete: true, questionaire: { id, channelID: classroomId } }),
  })
  return async () => {
    const yes = await ask(toDelete('Delete Assessment', `Are you sure you want to delete '${title}'?`))
    if (yes) deletion.start()
  }
}

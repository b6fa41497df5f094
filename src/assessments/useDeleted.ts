import { sameId } from '@/core/common/ids'
import { showToast } from '@/core/common/toast'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import type { Id } from '@/records/common'
import { useMoves } from '@/ui/navigation/useMoves'

/** Closes a page on which staff work on an assessment of a classroom, once somebody has deleted it. */
export function useDeleted(id: Id | undefined) {
  const moves = useMoves()
  useObservable(observables.getAssessmentObservable, ({ delete: gone, questionaire }) => {
    if (!gone || id === undefined || !sameId(questionaire.id, id)) return
    showToast('Assessment deleted')
    moves.close()
  })
}

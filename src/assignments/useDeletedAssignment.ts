import { loadAssignmentsApi } from '@/api/assignments'
import { sameId } from '@/core/common/ids'
import { showToast } from '@/core/common/toast'
import { assignmentObservables } from '@/core/hubs/assignmentObservables'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import type { AssignmentRecord } from '@/records/assignment'
import type { Id } from '@/records/common'
import { useMoves } from '@/ui/navigation/useMoves'
import { noWorkHeld } from '@/ui/navigation/useLeaveGuard'

/** Closes the page of an assignment that is deleted, also while the device slept. What was written there can still be read. */
export function useDeletedAssignment({ id, title = '' }: AssignmentRecord, classroomID: Id) {
  const moves = useMoves()
  useObservable(assignmentObservables.getAssignmentObservable, ({ delete: gone, assignment }) => {
    if (!gone || !sameId(assignment.id, id)) return
    showToast(`'${title}' deleted`)
    void noWorkHeld().then(() => moves.close())
  })
  useObservable(observables.getSocketReconnectionObservable, () => {
    void loadAssignmentsApi(classroomID, 0, 1000).then(
      ({ body, length }) => {
        // A service may send fewer than it was asked for; an empty reply says nothing.
        if (!body.length || body.length < length || body.some((there) => sameId(there.id, id))) return
        assignmentObservables.triggerAssignmentObservable({ delete: true, assignment: { id }, classroomID })
      },
      () => undefined,
    )
  })
}

import { addBroadCasterApi, removeBroadCasterApi } from '@/api/classroomMembers'
import { ClassroomRole } from '@/core/common/enums'
import { saysOk } from '@/core/services/failure'
import type { Id } from '@/records/common'
import type { TutorRecord } from '@/records/people'
import { useAsk } from '@/ui/ask'
import { refreshList } from '@/ui/data/lists'
import { useAction } from '@/ui/data/useAction'
import { fullName } from '@/ui/people/PersonRow'
import { pageObservable } from './pageObservable'

/** Makes somebody a tutor of a classroom, or takes that back after a question. All open lists follow. */
export function useTutorChanges(classroomID: Id, person: TutorRecord) {
  const ask = useAsk()
  // What is refused may be done already: by a colleague, or by a try whose answer got lost.
  const undo = () => ['tutors', 'tutorCandidates'].forEach((list) => refreshList(list, classroomID))
  const adding = useAction(() => addBroadCasterApi(classroomID, person.id), {
    undo,
    saved: () =>
      pageObservable.triggerManageTutorObservable({
        classroomID,
        user: { ...person, role: ClassroomRole.TUTOR, archive: false },
        delete: false,
      }),
  })
  const removal = useAction(() => removeBroadCasterApi(classroomID, person.id), {
    undo,
    good: (reply) => saysOk(reply, 'Deleted sucessfully'),
    saved: () =>
      pageObservable.triggerManageTutorObservable({
        classroomID,
        user: { ...person, role: ClassroomRole.GUEST },
        delete: true,
      }),
  })
  async function remove() {
    const yes = await ask({
      title: 'Remove',
      text: `Are you sure you want to remove ${fullName(person)}?`,
      icon: 'warning-outline',
      tone: 'danger',
      yes: 'Remove',
      no: 'Cancel',
    })
    if (yes) removal.start()
  }
  return { busy: adding.busy || removal.busy, add: () => adding.start(), remove: () => void remove() }
}

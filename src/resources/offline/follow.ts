/*
 * Keeps downloaded files in step with changes to classrooms and resources. followClassrooms
 * subscribes to three observables and passes what matters to the upkeep module, which is loaded at
 * the first such change. The function it returns ends all three subscriptions.
 */
import { observables } from '@/core/hubs/observables'
import { arriving } from '@/platform/arriving'
import type { ClassroomRecord } from '@/records/classroom'
import type { Id } from '@/records/common'
import type { ResourceRecord } from '@/records/work'

// Nobody needs it before something changes.
const upkeep = () => arriving(() => import('./upkeep'))

async function followClassroom(classroom: ClassroomRecord, gone: boolean) {
  const { FunctionType, updateOrDeleteOfflineStorageData } = await upkeep()
  await updateOrDeleteOfflineStorageData(
    classroom,
    gone ? FunctionType.DELETE_CLASS : FunctionType.UPDATE_DETAILS,
  )
}
/**
 * A course's resource comes without a classroom id, so the step that needs one is left out and
 * just deleteFileOf runs.
 */
async function removeResource(classroomId: Id | undefined, resource: ResourceRecord) {
  const { deleteFileOf, deleteOfflineStorageResourceData } = await upkeep()
  if (classroomId !== undefined) await deleteOfflineStorageResourceData(classroomId, resource.id)
  await deleteFileOf(resource)
}

/** Downloads follow their classroom: a new name or icon, its end, and the end of a resource. */
export function followClassrooms() {
  // Nobody waits for this work, so a failure is swallowed here instead of surfacing as an
  // unhandled rejection.
  const quietly = (done: Promise<void>) => void done.catch(() => undefined)
  const subscriptions = [
    observables
      .getClassroomObservables()
      .subscribe(({ channel, delete: gone }) => quietly(followClassroom(channel, !!gone))),
    observables.getResourcesWebsocketObservable().subscribe(({ channelID, resource, delete: gone }) => {
      // Additions and edits of resources are ignored; only deletions touch the downloads.
      if (gone) quietly(removeResource(channelID, resource))
    }),
    observables.getCourseResourcesObservable().subscribe(({ resource, delete: gone }) => {
      if (gone) quietly(removeResource(undefined, resource))
    }),
  ]
  return () => subscriptions.forEach((one) => one.unsubscribe())
}

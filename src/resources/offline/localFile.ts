import { auth } from '@/core/user/session'
import type { Id } from '@/records/common'
import { rememberedFile } from '@/ui/files/downloads'
import { updateOfflineResourcesJSON } from './downloads'
import { findCopy, offlineResourcesLoaded } from './store'

export interface LocalFile {
  /** Where it lies, whoever of this device's users has downloaded it. */
  path?: string
  /** The signed-in user has downloaded it. */
  isMine?: boolean
  /** … to have it without a connection. */
  isHeld?: boolean
}

/** What the device has of a classroom's resource. A copy whose file has been deleted is no longer held. */
export async function findLocalFile(classroomId: Id, resourceId: Id): Promise<LocalFile> {
  await offlineResourcesLoaded()
  const path = await rememberedFile(String(resourceId))
  const copy = findCopy(auth.id, classroomId, resourceId)
  if (path) return { path, isMine: !!copy, isHeld: !!copy?.availableForOffline }
  if (copy?.availableForOffline) await updateOfflineResourcesJSON(resourceId, false, classroomId)
  return {}
}

/*
 * Checks the noted downloads against the disk on every call and shows the difference only in its
 * result: the store stays as it was.
 */
import { auth } from '@/core/user/session'
import { files } from '@/platform/files'
import type { OfflineClassroomRecord } from '@/records/offline'
import { getFullFilePath } from './localFiles'
import { downloadsOf, offlineResourcesLoaded } from './store'

/** What the signed-in user holds for offline use and is still on the device, by classroom. */
export async function keptDownloads(): Promise<OfflineClassroomRecord[]> {
  await offlineResourcesLoaded()
  const kept: OfflineClassroomRecord[] = []
  for (const { classroom, resources } of downloadsOf(auth.id)) {
    // `filter` can't wait for a promise, so the checks run first and leave one flag per resource
    // in the same order.
    const isThere = await Promise.all(
      resources.map(
        async ({ availableForOffline, file }) =>
          availableForOffline && !!file?.originalFile && files.exists(getFullFilePath(file.originalFile)),
      ),
    )
    const held = resources.filter((_, at) => isThere[at])
    if (held.length) kept.push({ classroom, resources: held })
  }
  return kept
}

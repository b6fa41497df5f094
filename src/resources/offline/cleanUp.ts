import { getAllResourcesOfClassroomApi } from '@/api/classrooms'
import { asFailure } from '@/core/services/failure'
import { auth, sessionNumber } from '@/core/user/session'
import type { Id } from '@/records/common'
import { downloadsOf } from './store'
import { deleteOfflineStorageResourceData } from './upkeep'

/** None for a classroom that has gone, or that the user has left: nobody knows what it has. */
const presentIn = (classroomId: Id): Promise<Set<string> | undefined> =>
  getAllResourcesOfClassroomApi(classroomId).then(
    (ids) => new Set(ids.map(String)),
    (error: unknown) => {
      const { status } = asFailure(error)
      if (!status || status === 401) throw error
      return undefined
    },
  )

/** Deletes the downloads of resources that their classrooms no longer have. Ends without a connection. */
export async function deleteVanishedDownloads() {
  const session = sessionNumber
  // Only what was there before the question is judged by the answer.
  for (const { classroom, resources } of downloadsOf(auth.id)) {
    if (!resources.length) continue
    const present = await presentIn(classroom.id)
    for (const { id } of resources) {
      if (session !== sessionNumber) return
      // A file that can't be deleted now waits for the next start.
      if (present && !present.has(String(id)))
        await deleteOfflineStorageResourceData(classroom.id, id).catch(() => undefined)
    }
  }
}

export const OfflineDownloadedResourceHelper = {
  checkAndDeleteAllDownloadedResourceFilesThatAreDeletedFromClassroom() {
    void deleteVanishedDownloads().catch(() => undefined)
  },
}

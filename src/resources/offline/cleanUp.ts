import { getAllResourcesOfClassroomApi } from '@/api/classrooms'
import { auth, sessionNumber } from '@/core/user/session'
import { downloadsOf } from './store'
import { deleteOfflineStorageResourceData } from './upkeep'

/** Deletes the downloads of resources that their classrooms no longer have. Ends at the first failure. */
export async function deleteVanishedDownloads() {
  const session = sessionNumber
  // Only what was there before the question is judged by the answer.
  for (const { classroom, resources } of downloadsOf(auth.id)) {
    if (!resources.length) continue
    const present = new Set((await getAllResourcesOfClassroomApi(classroom.id)).map(String))
    for (const { id } of resources) {
      if (session !== sessionNumber) return
      if (!present.has(String(id))) await deleteOfflineStorageResourceData(classroom.id, id)
    }
  }
}

export const OfflineDownloadedResourceHelper = {
  checkAndDeleteAllDownloadedResourceFilesThatAreDeletedFromClassroom() {
    void deleteVanishedDownloads().catch(() => undefined)
  },
}

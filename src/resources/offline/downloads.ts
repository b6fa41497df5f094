import { auth } from '@/core/user/session'
import { storage } from '@/core/kept/storage'
import { ResourceDownloadModule } from '@/platform/bgDownload'
import type { ClassroomRecord } from '@/records/classroom'
import type { Id } from '@/records/common'
import type { ResourceRecord } from '@/records/work'
import { getClassroomIconPath } from './icons'
import {
  findCopy,
  offlineResourcesLoaded,
  putInOfflineResources,
  updateDocumentOfClassroomOfflineResources,
} from './store'

/** Notes a download that begins. Without a path, a copy that is already noted keeps its own. */
export async function setOfflineResources(
  path: string | null | undefined,
  availableForOffline: boolean,
  { id, name, time }: ClassroomRecord,
  resource: ResourceRecord,
) {
  const userId = auth.id
  if (userId === undefined) return
  const icon = await getClassroomIconPath(id)
  await offlineResourcesLoaded()
  const originalFile = path || (findCopy(userId, id, resource.id) ?? resource).file?.originalFile
  await putInOfflineResources(
    userId,
    { id, name, icon, time },
    { ...resource, user: null, availableForOffline, file: { ...resource.file, originalFile } },
  )
}

/** Notes how a download ended: whether the file is held for offline use. */
export async function updateOfflineResourcesJSON(
  resourceId: Id,
  availableForOffline: boolean,
  classroomId: Id,
) {
  const userId = auth.id
  await offlineResourcesLoaded()
  const copy = findCopy(userId, classroomId, resourceId)
  if (!copy) return
  if (copy.availableForOffline !== availableForOffline)
    await updateDocumentOfClassroomOfflineResources(userId, classroomId, { ...copy, availableForOffline })
  // Of a download that ended while the app was closed, nobody has noted yet where it lies.
  if (availableForOffline && copy.file?.originalFile)
    await storage.set(`file_${resourceId}`, copy.file.originalFile)
  await ResourceDownloadModule.removeDownloadedResourceFromPreference(resourceId)
}

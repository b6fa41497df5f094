import { auth } from '@/core/user/session'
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

/** Notes whether somebody has the file for times without a connection. */
export const updateOfflineResourcesJSON = (
  resourceId: Id,
  availableForOffline: boolean,
  classroomId: Id,
  userId: Id | undefined = auth.id,
) => updateDocumentOfClassroomOfflineResources(userId, classroomId, resourceId, { availableForOffline })

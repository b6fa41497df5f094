import { ResourceType } from '@/core/common/enums'
import { getOfflineResourceDownloadPath } from '@/core/common/fileTypes'
import { auth } from '@/core/user/session'
import type { ClassroomRecord } from '@/records/classroom'
import type { Id } from '@/records/common'
import type { ResourceRecord } from '@/records/work'
import { ResourceDownloadModule } from './downloads'
import { isClassroomIconUpdated, saveClassIconToInternalStorage, saveClassroomIcon } from './icons'
import { deleteFromInternalStorage } from './localFiles'
import {
  downloadsIn,
  findCopy,
  offlineResourcesLoaded,
  removeDocumentOfClassroomOfflineResources,
  updateClassroomInOfflineResources,
} from './store'

export const FunctionType = { DELETE_CLASS: 0, UPDATE_DETAILS: 1 } as const
export type FunctionType = (typeof FunctionType)[keyof typeof FunctionType]

/**
 * Deletes one download of the signed-in user, also one that is still coming, and with a classroom's last one its icon.
 * Rejects when the file can't be deleted: then it stays noted, so that another try finds it.
 */
export async function deleteOfflineStorageResourceData(classroomId: Id, resourceId: Id): Promise<void> {
  const userId = auth.id
  await ResourceDownloadModule.cancelDownload(resourceId)
  await offlineResourcesLoaded()
  const copy = findCopy(userId, classroomId, resourceId)
  if (!copy) return
  await deleteFromInternalStorage(copy.file?.originalFile, copy)
  await removeDocumentOfClassroomOfflineResources(userId, classroomId, resourceId)
  if (!downloadsIn(userId, classroomId)) await saveClassroomIcon(classroomId, null)
}

/** Deletes what the device holds of a resource that has gone, also when it was only opened once. */
export async function deleteFileOf({ id, type, info }: ResourceRecord): Promise<void> {
  if (type !== ResourceType.FILE) return
  const { fileLocation } = getOfflineResourceDownloadPath(id, info?.contentType)
  await deleteFromInternalStorage(fileLocation)
}

/** Carries a classroom's new name and icon into the downloads, or deletes them with their classroom. */
export async function updateOrDeleteOfflineStorageData(
  { id, name, icon }: ClassroomRecord,
  type: FunctionType,
): Promise<void> {
  const userId = auth.id
  await offlineResourcesLoaded()
  if (type === FunctionType.DELETE_CLASS) {
    for (const copy of downloadsIn(userId, id)?.resources ?? [])
      await deleteOfflineStorageResourceData(id, copy.id)
    return saveClassroomIcon(id, null)
  }
  const held = downloadsIn(userId, id)?.classroom
  if (held && name && name !== held.name) await updateClassroomInOfflineResources(userId, id, { name })
  if (!icon?.originalFile) await saveClassroomIcon(id, null)
  else if (await isClassroomIconUpdated(id, icon.originalFile))
    saveClassIconToInternalStorage(id, icon.originalFile)
}

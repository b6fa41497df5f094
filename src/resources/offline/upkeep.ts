import { auth } from '@/core/user/session'
import type { ClassroomRecord } from '@/records/classroom'
import type { Id } from '@/records/common'
import { isClassroomIconUpdated, saveClassIconToInternalStorage, saveClassroomIcon } from './icons'
import { deleteFromInternalStorage } from './localFiles'
import {
  downloadsIn,
  findCopy,
  offlineResourcesLoaded,
  removeClassroomInOfflineResources,
  removeDocumentOfClassroomOfflineResources,
  updateClassroomInOfflineResources,
} from './store'

export const FunctionType = { DELETE_CLASS: 0, UPDATE_DETAILS: 1 } as const
export type FunctionType = (typeof FunctionType)[keyof typeof FunctionType]

/** Deletes one download of the signed-in user, and with a classroom's last one also its icon. */
export async function deleteOfflineStorageResourceData(classroomId: Id, resourceId: Id): Promise<void> {
  const userId = auth.id
  await offlineResourcesLoaded()
  const copy = findCopy(userId, classroomId, resourceId)
  if (!copy) return
  await removeDocumentOfClassroomOfflineResources(userId, classroomId, resourceId)
  await deleteFromInternalStorage(copy.file?.originalFile)
  if (!downloadsIn(userId, classroomId)) await saveClassroomIcon(classroomId, null)
}

/** Carries a classroom's new name and icon into the downloads, or deletes them with their classroom. */
export async function updateOrDeleteOfflineStorageData(
  { id, name, icon }: ClassroomRecord,
  type: FunctionType,
): Promise<void> {
  const userId = auth.id
  await offlineResourcesLoaded()
  const held = downloadsIn(userId, id)
  if (type === FunctionType.DELETE_CLASS) {
    await removeClassroomInOfflineResources(userId, id)
    for (const { file } of held?.resources ?? []) await deleteFromInternalStorage(file?.originalFile)
    return saveClassroomIcon(id, null)
  }
  if (name) await updateClassroomInOfflineResources(userId, id, { name })
  if (!icon?.originalFile) await saveClassroomIcon(id, null)
  else if (await isClassroomIconUpdated(id, icon.originalFile))
    saveClassIconToInternalStorage(id, icon.originalFile)
}

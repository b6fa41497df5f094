import { sameId } from '@/core/ids'
import { safeFileName } from '@/core/safeFileName'
import { auth } from '@/core/session'
import { storage } from '@/core/storage'
import type { Id } from '@/records/common'
import { deleteFromInternalStorage, getFullFilePath } from './localFiles'
import { downloadsIn, offlineResourcesLoaded, updateClassroomInOfflineResources } from './store'

const pathOf = (address: string) =>
  `/Resources/Classrooms/${safeFileName(`class_${getFileIDFromUrl(address)}.png`)}`

/** Where the classroom's icon lies, relative to the folder of saved files. */
export async function getClassroomIconPath(classroomId: Id): Promise<string | null> {
  const icons = await storage.get('classIcon')
  return icons?.find(({ id }) => sameId(id, classroomId))?.path ?? null
}

/** Whether the device lacks this icon. */
export async function isClassroomIconUpdated(classroomId: Id, address: string | undefined): Promise<boolean> {
  if (!address) return false
  const path = pathOf(address)
  return (await getClassroomIconPath(classroomId)) !== path || !(await files.exists(getFullFilePath(path)))
}

/** Notes the classroom's icon, or that it has none any more, wherever it is named, and drops the old file. */
export async function saveClassroomIcon(classroomId: Id, path: string | null) {
  const old = await getClassroomIconPath(classroomId)
  if (old !== path)
    await storage.change('classIcon', (icons = []) => {
      const others = icons.filter(({ id }) => !sameId(id, classroomId))
      return path ? [...others, { id: classroomId, path }] : others
    })
  await offlineResourcesLoaded()
  await updateClassroomInOfflineResources(auth.id, classroomId, { icon: path })
  if (old && old !== path) await deleteFromInternalStorage(old)
}

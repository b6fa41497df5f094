import { sameId } from '@/core/common/ids'
import { safeFileName } from '@/core/kept/safeFileName'
import { auth } from '@/core/user/session'
import { storage } from '@/core/kept/storage'
import { transfer } from '@/core/services/transfer'
import { files } from '@/platform/files'
import type { Id } from '@/records/common'
import { getFileIDFromUrl } from '@/ui/files/fileIds'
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

/** By classroom, the icon under way. A download that isn't there any more when it ends counts for nothing. */
const awaited = new Map<string, string>()

/** Notes which icon the classroom has, or that it has none, wherever that is kept, and deletes the old one. */
export async function saveClassroomIcon(classroomId: Id, path: string | null): Promise<void> {
  awaited.delete(String(classroomId))
  const old = await getClassroomIconPath(classroomId)
  if (old !== path)
    await storage.change('classIcon', (icons = []) => {
      const others = icons.filter(({ id }) => !sameId(id, classroomId))
      return path ? [...others, { id: classroomId, path }] : others
    })
  await offlineResourcesLoaded()
  if (downloadsIn(auth.id, classroomId))
    await updateClassroomInOfflineResources(auth.id, classroomId, { icon: path })
  // One that can't be deleted is small.
  if (old && old !== path) await deleteFromInternalStorage(old).catch(() => undefined)
}

const attempts = 5

async function download(classroomId: Id, address: string, path: string) {
  const isAwaited = () => awaited.get(String(classroomId)) === path
  let saved: string | undefined
  for (let tried = 1; !saved && tried <= attempts && isAwaited(); tried++) {
    if (tried > 1) await new Promise((resolve) => setTimeout(resolve, 1000))
    // Without headers: the address may lead to another host.
    saved = await transfer({ url: address, target: getFullFilePath(path) }).catch(() => undefined)
  }
  if (!isAwaited()) await deleteFromInternalStorage(path)
  else if (saved) await saveClassroomIcon(classroomId, path)
  else awaited.delete(String(classroomId))
}

/** Downloads the classroom's icon, so that the downloads can show it without a network. */
export function saveClassIconToInternalStorage(classroomId: Id, address: string | undefined): void {
  if (!address) return
  const path = pathOf(address)
  if (awaited.get(String(classroomId)) === path) return
  awaited.set(String(classroomId), path)
  void download(classroomId, address, path).catch(() => undefined)
}

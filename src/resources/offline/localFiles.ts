import { removeFile } from '@/core/kept/deviceFiles'
import { storage } from '@/core/kept/storage'
import { savedFilesFolder } from '@/platform/folder'
import type { OfflineResourceRecord } from '@/records/offline'
import { isFileNamed } from './store'

export const getFullFilePath = (path: string): string => `${savedFilesFolder()}${path}`

// A copy without a local file holds an address from the server, which must not choose what is deleted.
const isOurs = (path: string) => /^\/Resources\/(resource_|Classrooms\/class_)[^/\\]+$/.test(path)

/** Deletes a downloaded file, unless something but `copy` names it: the users of a device share the files. */
export async function deleteFromInternalStorage(path: string | undefined, copy?: OfflineResourceRecord) {
  if (!path || !isOurs(path) || isFileNamed(path, copy)) return
  const icons = await storage.get('classIcon')
  if (icons?.some((icon) => icon.path === path)) return
  await removeFile(getFullFilePath(path))
}

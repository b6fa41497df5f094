import { storage } from '@/core/kept/storage'
import { files } from '@/platform/files'
import { savedFilesFolder } from '@/platform/folder'
import { isFileNamed } from './store'

export const getFullFilePath = (path: string): string => `${savedFilesFolder()}${path}`

// A copy without a local file holds an address from the server, which must not choose what is deleted.
const isOurs = (path: string) => /^\/Resources\/(resource_|Classrooms\/class_)[^/\\]+$/.test(path)

/** Deletes a downloaded file once nothing names it any more: the users of a device share the files. */
export async function deleteFromInternalStorage(path: string | undefined): Promise<void> {
  if (!path || !isOurs(path) || isFileNamed(path)) return
  const icons = await storage.get('classIcon')
  if (icons?.some((icon) => icon.path === path)) return
  await files.remove(getFullFilePath(path)).catch(() => undefined)
}

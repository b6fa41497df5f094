import { removeFile, stopFetching } from '@/core/kept/deviceFiles'
import { savedFilesFolder } from '@/platform/folder'
import type { ChatMessageRecord } from '@/records/chat'
import { formOf } from '@/ui/chat/formOf'
import { getFileIDFromUrl } from '@/ui/files/fileIds'

const folders: Partial<Record<ReturnType<typeof formOf>, string>> = {
  document: 'Documents',
  audio: 'Audio',
  voice: 'Audio',
}

/** The address was sent by somebody's app: it must name a file in the folder, and nothing else. */
function isPlainName(id: string): boolean {
  try {
    const name = decodeURIComponent(id)
    return !!name && name !== '.' && name !== '..' && !/[\p{Cc}/\\]/u.test(name)
  } catch {
    return false
  }
}

/** Where the device keeps its copy of a document or a sound; undefined for other messages and unsafe addresses. */
export function copyPath(message: ChatMessageRecord): string | undefined {
  const folder = folders[formOf(message)]
  const file = message.body?.message
  const id = typeof file === 'object' ? getFileIDFromUrl(file.originalFile) : ''
  if (!folder || !isPlainName(id)) return undefined
  const name = id.replace(/\.mpeg$/, '.mp3').replace(/\.plain$/, '.txt')
  const ending = folder === 'Audio' && !name.includes('.') ? '.mp3' : ''
  return `${savedFilesFolder()}/Messages/${folder}/${name}${ending}`
}

/** Whoever leaves a chat no longer waits for its documents. */
export const cancelDownloads = () => stopFetching(`${savedFilesFolder()}/Messages/Documents/`)

/** Sounds stay: nobody looks for them among the documents. */
export function removeCopy(message: ChatMessageRecord) {
  const path = formOf(message) === 'document' && copyPath(message)
  if (path) void removeFile(path).catch(() => undefined)
}

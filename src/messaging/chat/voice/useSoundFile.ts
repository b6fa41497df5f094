import { requestAndroidStoragePermissionGranted } from '@/core/kept/storagePermission'
import { showToast } from '@/core/common/toast'
import { fetchFile, isHere } from '@/core/kept/deviceFiles'
import { copyPath } from '@/messaging/chat/files/copies'
import { fileOf } from '@/messaging/chat/row/fileOf'
import type { ApiErrorRecord } from '@/records/common'
import type { ChatMessageRecord } from '@/records/chat'
import { useLoad } from '@/ui/data/useLoad'

let asking: Promise<boolean> | undefined
/** Many rows appear at once, but Android answers only one question at a time. */
const isAllowed = () =>
  (asking ??= requestAndroidStoragePermissionGranted().finally(() => (asking = undefined)))

async function fetchSound(path: string, url: string): Promise<string | undefined> {
  if (await isHere(path)) return path
  if (!(await isAllowed())) {
    showToast('Permission Denied')
    throw { status: 403 } satisfies ApiErrorRecord
  }
  return fetchFile({ url, target: path })
}

/** The device's copy of a sound, fetched when the message is first shown. */
export function useSoundFile(message: ChatMessageRecord) {
  const path = copyPath(message) ?? ''
  const { data, failed, reload } = useLoad(
    ['sound', path],
    () => fetchSound(path, fileOf(message).originalFile ?? ''),
    { when: !!path, final: ({ status }) => status === 404 },
  )
  return { path: data ?? undefined, failed, reload }
}

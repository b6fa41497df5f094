import { useSyncExternalStore } from 'react'
import { somethingWrong } from '@/core/services/failure'
import { subject } from '@/core/hubs/hub'
import { showToast } from '@/core/common/toast'
import { transfer } from '@/core/services/transfer'
import { files } from '@/platform/files'

interface Copy {
  buttonType: 'Download' | 'Downloading' | 'Downloaded'
  downloadProgress: number
}

// One state for all rows that show the same file, also for those that scroll away and come back.
const copies = new Map<string, Copy>()
const running = new Map<string, AbortController>()
const changes = subject<void>(false)

const unknown: Copy = { buttonType: 'Downloaded', downloadProgress: 0 }

function set(path: string, buttonType: Copy['buttonType'], downloadProgress = 0) {
  copies.set(path, { buttonType, downloadProgress })
  changes.publish()
}

function subscribe(changed: () => void) {
  const subscription = changes.source.subscribe(changed)
  return () => subscription.unsubscribe()
}

/** Whether the device has a document, or how far its download is. */
export function useCopy(path: string): Copy {
  const read = () => copies.get(path) ?? unknown
  return useSyncExternalStore(subscribe, read, read)
}

/** Looks whether the file is there. */
export async function checkCopy(path: string): Promise<boolean> {
  const isHere = await files.exists(path)
  if (!running.has(path)) set(path, isHere ? 'Downloaded' : 'Download')
  return isHere
}

export const cancelDownload = (path: string) => running.get(path)?.abort()
export const cancelDownloads = () => running.forEach((download) => download.abort())

/** Resolves with whether the file has arrived; tells a failure, but not that it was cancelled. */
export async function download(path: string, url: string): Promise<boolean> {
  if (running.has(path)) return false
  const stop = new AbortController()
  running.set(path, stop)
  set(path, 'Downloading')
  const arrived = await transfer({
    url,
    target: path,
    signal: stop.signal,
    onProgress: (percent) => set(path, 'Downloading', percent),
  }).catch(() => showToast(somethingWrong))
  running.delete(path)
  set(path, arrived ? 'Downloaded' : 'Download')
  return !!arrived
}

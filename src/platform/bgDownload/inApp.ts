/*
 * Downloads files inside the running app and reports through events. `startDownload` notes the
 * download in `running` and `receive` fetches it into a partial file, which replaces the target
 * only after full success. The entry in `running` is the sole sign that a download still counts:
 * cancelling removes it, and whatever the old one does later is ignored.
 */
import { files } from '@/platform/files'
import { savedFilesFolder } from '@/platform/folder'
import { saveCopy } from '@/platform/saveCopy'
import type { Id } from '@/records/common'
import { emit } from './events'
import type { DownloadService, DownloadStatusEvent } from './types'

/** A file that gets no byte for so long won't come. */
const patience = 60_000

interface Download {
  stop: AbortController
  event: Omit<DownloadStatusEvent, 'status'>
}
/**
 * Keyed by the id as text, so 5 and "5" are the same download.
 */
const running = new Map<string, Download>()
let count = 0

async function receive(
  id: Id,
  url: string,
  target: string,
  stop: AbortController,
  isCancelled: () => boolean,
) {
  // A cancelled download may still be ending when the next one of that file begins.
  const part = `${target}.part${++count}`
  // Starts at 0, so 0 percent is never told, nor is progress when the total is unknown.
  let told = 0
  let timer = setTimeout(() => stop.abort(), patience)
  try {
    const status = await files.receive({
      url,
      method: 'GET',
      headers: {},
      path: part,
      signal: stop.signal,
      onBytes(received, total) {
        clearTimeout(timer)
        // Each report of bytes restarts the clock: a slow download may take long, a silent one is
        // aborted.
        timer = setTimeout(() => stop.abort(), patience)
        // 1 of 3 bytes gives 33; more bytes than announced stay at 100.
        const progress = total > 0 ? Math.min(100, Math.round((received / total) * 100)) : 0
        if (progress === told || isCancelled()) return
        told = progress
        emit('bgDownloadProgress', { id, progress })
      },
    })
    // Checked again before the move, or a cancelled download would replace the target. The caller
    // drops the status returned for it.
    if (status !== 200 || isCancelled()) return 'STATUS_FAILED'
    await files.move(part, target)
    return 'STATUS_SUCCESSFUL'
  } catch {
    return 'STATUS_ERROR'
  } finally {
    clearTimeout(timer)
    // After a successful move there is nothing left to remove, so an error here is ignored.
    await files.remove(part).catch(() => undefined)
  }
}

/** Downloads that run as long as the app does. None ends without it, so there is never one to note later. */
export const inAppDownloads: DownloadService = {
  startDownload(id, url, title, fileName, saveToOfflineStorage, classroomId, _share, folder, contentType) {
    const key = String(id)
    // A second start for the same id is ignored while the first runs.
    if (running.has(key)) return
    const download = {
      stop: new AbortController(),
      event: { id, saveToOfflineStorage, classroomId, contentType },
    }
    running.set(key, download)
    // Compares the entry itself, not just the id, because a newer download may have taken the same
    // key.
    const isCancelled = () => running.get(key) !== download
    const target = `${savedFilesFolder()}/Resources/${fileName}`
    void receive(id, url, target, download.stop, isCancelled).then((status) => {
      if (isCancelled()) return
      running.delete(key)
      emit('bgDownloadStatus', { ...download.event, status })
      // For "resource_5.pdf" this is ".pdf", so a title "Notes" is saved as "Notes.pdf".
      const ending = fileName.slice(fileName.lastIndexOf('.'))
      if (folder && status === 'STATUS_SUCCESSFUL')
        void saveCopy(target, title.endsWith(ending) ? title : title + ending, folder).catch(() => undefined)
    })
  },
  isDownloadInProgress: async (id) => running.has(String(id)),
  cancelDownload(id) {
    const download = running.get(String(id))
    if (!download) return
    // Removed before the event goes out, so a listener can start the same file again at once.
    running.delete(String(id))
    download.stop.abort()
    emit('bgDownloadStatus', { ...download.event, status: 'STATUS_CANCEL' })
  },
  hasResourceDownloadedWhileAppInBackground: async () => '[]',
  removeDownloadedResourceFromPreference: async () => undefined,
}

export const isInAppDownloadActive = async (): Promise<boolean> => running.size > 0

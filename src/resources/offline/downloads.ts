import { sameId } from '@/core/common/ids'
import { showFailure, showToast } from '@/core/common/toast'
import { resourceBgDownloadObservables } from '@/core/hubs/resourceBgDownloadObservables'
import { fetchFile, isHere, removeFile } from '@/core/kept/deviceFiles'
import { storage } from '@/core/kept/storage'
import { asFailure, failureText, isOffline, somethingWrong } from '@/core/services/failure'
import { errand } from '@/core/services/outbox'
import { auth } from '@/core/user/session'
import { keepApp } from '@/platform/keepApp'
import { fileNameOf } from '@/platform/mimeTypes'
import { saveCopy } from '@/platform/saveCopy'
import type { Id } from '@/records/common'
import type { DownloadStatusEvent, ResourceDownloadRecord } from '@/records/offline'
import { getFullFilePath } from './localFiles'
import { updateOfflineResourcesJSON } from './noted'

function tell(
  status: DownloadStatusEvent['status'],
  { id, classroomId, contentType }: ResourceDownloadRecord,
) {
  resourceBgDownloadObservables.triggerResourceDownloadStatusObservable({
    id,
    status,
    saveToOfflineStorage: true,
    classroomId,
    contentType,
  })
}

/**
 * What somebody wants to have without a connection comes in the end: after a lost connection, a restart, and whoever is
 * signed in by then.
 */
const downloads = errand<ResourceDownloadRecord, string | undefined>('download', {
  ofDevice: true,
  async send({ id, url, fileLocation }) {
    void keepApp()
    const target = getFullFilePath(fileLocation)
    if (await isHere(target)) return target
    return fetchFile({
      url,
      target,
      anySession: true,
      outlives: `resource_${id}`,
      onProgress: (progress) =>
        resourceBgDownloadObservables.triggerResourceDownloadProgressObservable({ id, progress }),
    }).catch((error: unknown) => {
      // A full device, say: further tries would fail as well.
      const isLocal = !isOffline(error) && !asFailure(error).status
      throw isLocal ? { ...asFailure(error), status: 400 } : error
    })
  },
  async done(path, download) {
    if (!path) return tell('STATUS_CANCEL', download)
    const { id, userId, classroomId, title, folder, contentType, fileLocation } = download
    await storage.set(`file_${id}`, fileLocation).catch(() => undefined)
    await updateOfflineResourcesJSON(id, true, classroomId, userId)
    tell('STATUS_SUCCESSFUL', download)
    // It can't be looked at without the app.
    await keepApp()
    try {
      if (folder) await saveCopy(path, fileNameOf(title, contentType), folder)
      if (sameId(userId, auth.id)) showToast(`${title} downloaded!`)
    } catch {
      showFailure(somethingWrong)
    }
  },
  refused(failure, download) {
    tell(failure.status ? 'STATUS_FAILED' : 'STATUS_CANCEL', download)
    if (failure.status) showFailure(failureText(failure))
  },
})

/** The download of this resource that is still on its way, also one that waits for the network. */
export const useResourceDownload = (id: Id): ResourceDownloadRecord | undefined => downloads.useWaiting(id)

/** The downloads that go on without the app, or begin anew with it. */
export const ResourceDownloadModule = {
  startDownload: (download: ResourceDownloadRecord) =>
    void downloads.post(download.id, download).catch(() => undefined),
  isDownloadInProgress: async (id: Id): Promise<boolean> => !!downloads.waiting(id),
  async cancelDownload(id: Id): Promise<void> {
    const download = downloads.waiting(id)
    if (!download) return
    await downloads.drop(id)
    await removeFile(getFullFilePath(download.fileLocation)).catch(() => undefined)
  },
}

import { observables } from '@/core/hubs/observables'
import { resourceBgDownloadObservables } from '@/core/hubs/resourceBgDownloadObservables'
import { getOfflineResourceDownloadPath } from '@/core/common/fileTypes'
import { isSignedIn } from '@/core/user/session'
import { storage } from '@/core/kept/storage'
import { ResourceDownloadModule } from '@/platform/bgDownload'
import type { DownloadStatusEvent } from '@/platform/bgDownload/types'
import { push } from '@/platform/push'
import type { Id } from '@/records/common'
import { updateWebConfigData } from './loads'
import { root } from './state'

// Nobody needs the offline store before the first screen is there.
const offline = () => import('@/resources/offline')

let previous: string | undefined

export function handleAppstate(next: string) {
  observables.triggerAppStateObservable(next)
  if (previous === 'active' && next === 'background') push.clearDelivered()
  if (previous !== 'active' && next === 'active') {
    push.clearDelivered()
    // Before that the start-up chain does the rest by itself.
    if (root.get().webConfigData) {
      void initOfflineClassroomResourceActions()
      updateWebConfigData()
    }
  }
  previous = next
}

let processing = false

/** Loads the offline store, takes in what was downloaded meanwhile and drops what its classroom no longer has. */
export async function initOfflineClassroomResourceActions() {
  if (processing) return
  processing = true
  try {
    const { initOfflineClassroomResources, OfflineDownloadedResourceHelper } = await offline()
    await initOfflineClassroomResources()
    void updateOfllineResourcesDownloadedWhileAppInBackground().catch(() => undefined)
    if (isSignedIn()) {
      OfflineDownloadedResourceHelper.checkAndDeleteAllDownloadedResourceFilesThatAreDeletedFromClassroom()
    }
  } catch {
    // The next return to the foreground tries again.
  } finally {
    processing = false
  }
}

export async function updateOfllineResourcesDownloadedWhileAppInBackground() {
  const finished: { documentId: Id; saveToOfflineStorage: boolean; classroomId: Id }[] = JSON.parse(
    await ResourceDownloadModule.hasResourceDownloadedWhileAppInBackground(),
  )
  const { updateOfflineResourcesJSON } = await offline()
  for (const { documentId, saveToOfflineStorage, classroomId } of finished) {
    await updateOfflineResourcesJSON(documentId, saveToOfflineStorage, classroomId)
  }
}

async function keepDownload(event: DownloadStatusEvent) {
  resourceBgDownloadObservables.triggerResourceDownloadStatusObservable(event)
  if (event.status !== 'STATUS_SUCCESSFUL') return
  const { id, contentType, saveToOfflineStorage, classroomId } = event
  await storage.set(`file_${id}`, getOfflineResourceDownloadPath(id, contentType).fileLocation)
  const { updateOfflineResourcesJSON } = await offline()
  await updateOfflineResourcesJSON(id, saveToOfflineStorage, classroomId)
}

export function followDownloads() {
  const stop = [
    ResourceDownloadModule.addListener(
      'bgDownloadStatus',
      (event) => void keepDownload(event).catch(() => undefined),
    ),
    ResourceDownloadModule.addListener(
      'bgDownloadProgress',
      resourceBgDownloadObservables.triggerResourceDownloadProgressObservable,
    ),
  ]
  return () => stop.forEach((end) => end())
}

import { NativeEventEmitter, NativeModules, type NativeModule } from 'react-native'
import { addListener, emit } from './events'
import { inAppDownloads, isInAppDownloadActive } from './inApp'
import type { DownloadProgressEvent, DownloadService, DownloadStatusEvent } from './types'

/** The app's own download service goes on without the app. A build that lacks it downloads while the app runs. */
const native = NativeModules as {
  ResourceDownloadModule?: DownloadService & NativeModule
  BgDownloadModule?: { isDownloadActive(): Promise<boolean> }
}
const service = native.ResourceDownloadModule ?? inAppDownloads

if (native.ResourceDownloadModule) {
  const events = new NativeEventEmitter(native.ResourceDownloadModule)
  events.addListener('bgDownloadStatus', (event) => emit('bgDownloadStatus', event as DownloadStatusEvent))
  events.addListener('bgDownloadProgress', (event) =>
    emit('bgDownloadProgress', event as DownloadProgressEvent),
  )
}

export const BgDownloadModule = {
  isDownloadActive: () => native.BgDownloadModule?.isDownloadActive() ?? isInAppDownloadActive(),
}

export const ResourceDownloadModule: DownloadService & { addListener: typeof addListener } = {
  startDownload: (...download) => service.startDownload(...download),
  isDownloadInProgress: (id) => service.isDownloadInProgress(id),
  cancelDownload: (id) => service.cancelDownload(id),
  hasResourceDownloadedWhileAppInBackground: () => service.hasResourceDownloadedWhileAppInBackground(),
  removeDownloadedResourceFromPreference: (id) => service.removeDownloadedResourceFromPreference(id),
  addListener,
}

import { pair } from './hub'
import type { DownloadProgressEvent, DownloadStatusEvent } from '@/platform/bgDownload/types'

export const resourceBgDownloadObservables = {
  ...pair<DownloadStatusEvent>()(
    'getResourceDownloadStatusObservable',
    'triggerResourceDownloadStatusObservable',
  ),
  ...pair<DownloadProgressEvent>()(
    'getResourceDownloadProgressObservable',
    'triggerResourceDownloadProgressObservable',
  ),
}

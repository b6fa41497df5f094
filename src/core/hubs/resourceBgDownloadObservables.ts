/*
 * Passes download status and progress through two separate subjects, so a listener of one isn't
 * called for the other.
 */
import type { DownloadProgressEvent, DownloadStatusEvent } from '@/records/offline'
import { pair } from './hub'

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

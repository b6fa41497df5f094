import { addListener } from './events'
import { inAppDownloads, isInAppDownloadActive } from './inApp'

export const BgDownloadModule = { isDownloadActive: isInAppDownloadActive }
export const ResourceDownloadModule = { ...inAppDownloads, addListener }

import type { Id } from '@/records/common'

export interface DownloadStatusEvent {
  id: Id
  status: 'STATUS_SUCCESSFUL' | 'STATUS_FAILED' | 'STATUS_ERROR' | 'STATUS_CANCEL'
  saveToOfflineStorage: boolean
  classroomId: Id
  contentType: string
}
export interface DownloadProgressEvent {
  id: Id
  /** 0 to 100. */
  progress: number
}
export interface DownloadEvents {
  bgDownloadStatus: DownloadStatusEvent
  bgDownloadProgress: DownloadProgressEvent
}

/** Downloads resources into the folder "Resources" of the saved files, and tells of it by events. */
export interface DownloadService {
  startDownload(
    id: Id,
    url: string,
    title: string,
    fileName: string,
    saveToOfflineStorage: boolean,
    classroomId: Id,
    downloadAndShare: boolean,
    /** Where the user wants a copy of a file that may be shared; empty for none. */
    folder: string,
    contentType: string,
  ): void
  isDownloadInProgress(id: Id): Promise<boolean>
  cancelDownload(id: Id): void
  /** JSON text of a list: what has finished and isn't noted yet. */
  hasResourceDownloadedWhileAppInBackground(): Promise<string>
  /** Forgets a finished download, once it is noted. */
  removeDownloadedResourceFromPreference(id: Id): Promise<void>
}

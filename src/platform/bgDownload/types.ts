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

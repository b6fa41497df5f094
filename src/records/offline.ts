import type { Id } from './common'
import type { ResourceRecord } from './work'

/** What one user has downloaded on this device. Every path in it is relative to the folder of saved files. */
export interface OfflineResourcesRecord {
  userId: Id
  downloads: OfflineClassroomRecord[]
}

export interface OfflineClassroomRecord {
  classroom: { id: Id; name?: string; icon: string | null; time?: string }
  resources: OfflineResourceRecord[]
}

/** A resource as its row held it, with the place of the local file in `file.originalFile`. */
export interface OfflineResourceRecord extends ResourceRecord {
  user: null
  /** False while the file was only downloaded to be opened, or isn't there yet. */
  availableForOffline: boolean
}

/** Where the icon of a classroom lies on the device. */
export interface ClassroomIconRecord {
  id: Id
  path: string
}

/** A file of a classroom that somebody wants to have without a connection. */
export interface ResourceDownloadRecord {
  id: Id
  userId: Id | undefined
  classroomId: Id
  url: string
  title: string
  contentType: string
  /** Relative to the folder of saved files. */
  fileLocation: string
  /** Where the user wants a copy of a file that may be shared; empty for none. */
  folder: string
}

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

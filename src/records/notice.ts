import type { FileRefRecord, Id } from './common'

export interface AnnouncementRecord {
  id: Id
  msg?: string
  img?: FileRefRecord
  fileName?: string
  contentType?: string
  /** The codes of the audiences that were chosen. */
  privacy?: number[]
  course?: { id: Id; name?: string } | null
  classroom?: { id: Id; name?: string } | null
  time?: string
  seen?: boolean
}

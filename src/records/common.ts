/** Links and pushes carry ids as text, lists as numbers: both name the same record. */
export type Id = number | string

export interface PagedListRecord<T> {
  body: T[]
  /** The total on the server. */
  length: number
}

export interface ApiErrorRecord {
  status?: number
  message?: string
  error?: string
  details?: unknown
}

export interface MessageReply {
  message?: string
  status?: number
}

export interface FileRefRecord {
  originalFile: string
  /** As the service writes it. */
  originalFileSize?: number | string
  thumbnail?: string
}

export interface PickedFileRecord {
  uri: string
  name: string
  type: string
  size?: number
  duration?: number | string
  thumbnail?: string
  fileCopyUri?: string
  /** The bytes, where the browser gave them. */
  blob?: Blob
}

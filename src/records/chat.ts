import type { FileRefRecord, Id } from './common'
import type { UserRecord } from './user'

export interface UrlInfoRecord {
  title?: string
  description?: string
  hostName?: string
  image?: string
  url?: string
}

export interface ChatMessageBody {
  /** The text as typed, or the stored file. */
  message?: string | FileRefRecord
  /** The caption of a file. */
  description?: string
  /** A file that was sent as a document. */
  document?: boolean
  fileName?: string
  fileSize?: number
  duration?: number | string
  thumbnail?: string
  [more: string]: unknown
}

export interface ChatMessageRecord {
  messageID: Id
  /** One of `ChannelMsgType`. */
  messageType?: number
  contentType?: string
  body?: ChatMessageBody
  author?: UserRecord
  time?: string
  replyTo?: ChatMessageRecord | null
  urlInfo?: UrlInfoRecord
  delete?: boolean
  [more: string]: unknown
}

export interface PersonalChatRecord {
  id: Id
  userInfo?: UserRecord
  lastMessage?: ChatMessageRecord | null
  lastUpdatedTime?: string
  unseenMessages?: number
}

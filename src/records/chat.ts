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

/** A text that has left the field of its chat, while nobody knows whether it has arrived. */
export interface SentTextRecord {
  text: string
  /** The message that it answers, or an empty text. */
  replyTo: Id
  /** The newest message then, by the server's clock; none when the chat had not been loaded. */
  after?: { time: number; id?: Id }
  /** It could not be sent and stands in the field again. */
  isBack?: boolean
}

import type { LinkMessage, MessageFileKind, TextMessage } from '@/api/classroomChat'
import type { ChatKey } from '@/core/chat/messageSelection'
import type { ChatEvent } from '@/core/hubs/chatMessages'
import type { ChatMessageRecord } from '@/records/chat'
import type { ClassroomRoleName } from '@/records/classroom'
import type { PagedListRecord } from '@/records/common'

/** A chat that lies open. */
export interface ChatTarget extends ChatKey {
  /** How many messages the user had not seen when it was opened. */
  unread: number
  /** The user's role in the classroom. */
  role?: ClassroomRoleName
  canWrite: boolean
}

/** What the two kinds of chats do differently: each has an adapter. */
export interface ChatService {
  /** How many messages a page holds. */
  size: number
  load(index: number, size: number): Promise<PagedListRecord<ChatMessageRecord>>
  /** The user's own messages and those of others, each perhaps more than once. */
  listen(heard: (event: ChatEvent) => void): () => void
  markSeen(): void
  /** These resolve with the stored message. */
  sendText(message: TextMessage): Promise<ChatMessageRecord | null>
  sendWebsiteLink(message: LinkMessage): Promise<ChatMessageRecord | null>
  sendVideoSiteLink(message: LinkMessage): Promise<ChatMessageRecord | null>
  /** Where a file is sent to. */
  uploadUrl(kind: MessageFileKind): string
  /** Tells all pages of a message that was sent from here. */
  tell(message: ChatMessageRecord): void
  /** Tells a failure itself. `hide` takes a message off the screen, and its result brings it back. */
  remove(messages: readonly ChatMessageRecord[], hide: (message: ChatMessageRecord) => () => void): void
  /** A new message has entered the chat. */
  onNewest?(message: ChatMessageRecord): void
}

import { createContext, use } from 'react'
import type { ChatMessageRecord } from '@/records/chat'
import type { ChatService, ChatTarget } from './target'

/** What the pieces of one open chat share. Several chats may lie open on top of each other. */
export interface OpenChat {
  chat: ChatTarget
  service: ChatService
  /** Shows a quoted message as a whole; none closes it. */
  view(message?: ChatMessageRecord): void
}

export const ChatContext = createContext<OpenChat | undefined>(undefined)

/** In the list of messages: what to call when one of them grows under the reader's finger. */
export const GrowContext = createContext<((by: number) => void) | undefined>(undefined)

export function useChat(): OpenChat {
  const open = use(ChatContext)
  if (!open) throw new Error('There is no chat around this')
  return open
}

import { sameId } from '@/core/common/ids'
import type { ChatMessageRecord } from '@/records/chat'
import type { Id } from '@/records/common'
import type { Messages } from './order'
import type { ChatTarget } from './target'

type Chat = Pick<ChatTarget, 'kind' | 'unread'>

export interface Unread {
  /** What the marker says; it stands above the oldest of so many newest messages. */
  count: number
  ids: readonly Id[]
}

export const allRead: Unread = { count: 0, ids: [] }
const of = (ids: readonly Id[]): Unread => ({ count: ids.length, ids })

/** A personal chat names the messages that were unread when it opened; of a classroom only their number is known. */
export const unreadAtOpening = ({ kind, unread }: Chat, newest: Messages): Unread =>
  kind === 'classroom'
    ? { count: unread, ids: [] }
    : of(newest.slice(0, unread).map(({ messageID }) => messageID))

interface Arrival {
  message: ChatMessageRecord
  isMine: boolean
  /** Somebody is looking at the chat. */
  isWatched: boolean
}

export function withArrived(
  { kind }: Pick<Chat, 'kind'>,
  { ids }: Unread,
  { message, isMine, isWatched }: Arrival,
): Unread {
  if (isWatched || (isMine && kind === 'classroom')) return allRead
  return of(isMine ? ids : [...ids, message.messageID])
}

export const withoutDeleted = ({ ids }: Unread, { messageID }: ChatMessageRecord): Unread =>
  of(ids.filter((id) => !sameId(id, messageID)))

/** Where the chat scrolls, and when, so that the marker comes into view. */
export const openingScroll = (count: number) => ({
  index: Math.max(0, count - 3),
  after: 1000 * Math.max(1, Math.ceil(count / 70)),
})

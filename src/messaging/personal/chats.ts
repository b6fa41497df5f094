import type { PersonalChatEventRecord } from '@/core/hubs/personalChatObervables'
import { sameId } from '@/core/common/ids'
import { serverTime } from '@/core/common/times'
import type { PersonalChatRecord } from '@/records/chat'
import type { Id } from '@/records/common'

type Chats = readonly PersonalChatRecord[]

const timeOf = ({ lastUpdatedTime }: PersonalChatRecord) => serverTime(lastUpdatedTime)?.getTime() ?? 0
const latestFirst = (chats: Chats): Chats => [...chats].sort((a, b) => timeOf(b) - timeOf(a))

const replaced = (chats: Chats, chat: PersonalChatRecord): Chats =>
  chats.map((held) => (sameId(held.id, chat.id) ? chat : held))

/** The list after a chat has changed, come or gone. */
export function withChat(chats: Chats, { chat, delete: gone }: PersonalChatEventRecord): Chats {
  const others = chats.filter(({ id }) => !sameId(id, chat.id))
  return latestFirst(gone ? others : [chat, ...others])
}

/**
 * The list after a chat got another last message: a new one, or an older one because messages were deleted.
 * `lastDeleted` is the newest of those.
 */
export function withLastMessage(
  chats: Chats,
  { chat, delete: afterDeletion }: PersonalChatEventRecord,
  lastDeleted?: Id,
): Chats {
  const held = chats.find(({ id }) => sameId(id, chat.id))
  if (!held) return chat.lastMessage ? latestFirst([chat, ...chats]) : chats
  const isNewer = timeOf(chat) > timeOf(held)
  const wasDeleted = afterDeletion && sameId(held.lastMessage?.messageID, lastDeleted)
  return isNewer || wasDeleted ? latestFirst(replaced(chats, chat)) : chats
}

export const withSeen = (chats: Chats, id: Id): Chats =>
  chats.map((chat) => (sameId(chat.id, id) && chat.unseenMessages ? { ...chat, unseenMessages: 0 } : chat))

import { sameId } from '@/core/common/ids'
import { serverTime } from '@/core/common/times'
import { auth } from '@/core/user/session'
import type { ChatMessageRecord, SentTextRecord } from '@/records/chat'

/** Messages as a chat holds them: the newest first. */
export type Messages = readonly ChatMessageRecord[]

/** Two people write at the same moment: the messages may arrive in the other order than the server has them. */
const crossing = 10_000

export const timeOf = ({ time }: ChatMessageRecord) => serverTime(time)?.getTime() ?? 0

export const holds = (messages: Messages, { messageID }: ChatMessageRecord) =>
  messages.some((held) => sameId(held.messageID, messageID))

/** The messages with a new one in its place, which is nearly always the first; one that is held changes nothing. */
export function withNew(messages: Messages, message: ChatMessageRecord): Messages {
  if (holds(messages, message)) return messages
  const time = timeOf(message)
  const at = messages.findIndex((held) => {
    const later = timeOf(held) - time
    return later <= 0 || later > crossing
  })
  const place = at < 0 ? messages.length : at
  return [...messages.slice(0, place), message, ...messages.slice(place)]
}

export const without = (messages: Messages, { messageID }: ChatMessageRecord): Messages =>
  messages.filter((held) => !sameId(held.messageID, messageID))

/** Those of the first messages that the second ones lack. */
export function lackedBy(messages: Messages, others: Messages): Messages {
  const known = new Set(others.map(({ messageID }) => String(messageID)))
  return messages.filter(({ messageID }) => !known.has(String(messageID)))
}

/**
 * The messages held, after a while without events, brought up to the newest page: what it adds has arrived, and
 * what it lacks was deleted. Undefined when so much has happened that the two no longer meet.
 */
export function caughtUp(messages: Messages, newest: Messages, isWhole: boolean): Messages | undefined {
  if (isWhole) return newest
  const last = messages.findLastIndex((held) => holds(newest, held))
  return last < 0 ? undefined : [...newest, ...messages.slice(last + 1)]
}

/** Whether a message is what a text has become that was sent from here. */
export function isStoredAs({ text, replyTo, after }: SentTextRecord, message: ChatMessageRecord): boolean {
  const words = message.body?.message
  return (
    !!after &&
    timeOf(message) >= after.time &&
    !sameId(message.messageID, after.id) &&
    sameId(message.author?.id, auth.id) &&
    typeof words === 'string' &&
    words.trim() === text.trim() &&
    String(message.replyTo?.messageID ?? '') === String(replyTo)
  )
}

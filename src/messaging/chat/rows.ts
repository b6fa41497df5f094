import { ChannelMsgType } from '@/core/common/enums'
import { sameId } from '@/core/common/ids'
import { getDayV1 } from '@/core/common/times'
import type { ChatMessageRecord } from '@/records/chat'
import type { Messages } from './order'

const kinds: readonly (number | undefined)[] = Object.values(ChannelMsgType)

/** Whether a day label stands above a message: over the oldest one, and where another day begins. */
export function canShowDate({ time }: ChatMessageRecord, at: number, messages?: Messages): boolean {
  if (!messages) return false
  const older = messages[at + 1]
  return !older || getDayV1(older.time) !== getDayV1(time)
}

/** Whether a message begins a run of its author, and so shows who wrote it. */
export function canShowTail(messages: Messages, message: ChatMessageRecord, at: number): boolean {
  const older = messages[at + 1]
  return (
    canShowDate(message, at, messages) ||
    !sameId(older?.author?.id, message.author?.id) ||
    !kinds.includes(older?.messageType)
  )
}

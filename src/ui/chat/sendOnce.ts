import type { ChatKey } from '@/core/chat/messageSelection'
import { listenToChat } from '@/core/hubs/chatMessages'
import { sameId } from '@/core/common/ids'
import { asFailure, isOffline, isRefusal } from '@/core/services/failure'
import { auth } from '@/core/user/session'
import type { ChatMessageRecord } from '@/records/chat'
import type { Id } from '@/records/common'
import { formOf, type MessageForm } from './formOf'

interface SentFile {
  form: MessageForm
  caption: string
  replyTo?: Id
}

/** How long news of a message may take whose answer was lost. */
const patience = 1500

/** The messages that uploads are known to have become: each stands for one of them. */
const counted = new Set<string>()
/** The files on their way, by what they will look like in their chats. */
const onWay = new Set<{ look: string; isAlone: boolean }>()

const lookOf = ({ kind, id }: ChatKey, { form, caption, replyTo }: SentFile) =>
  // Personal chats keep a sound that was picked as one that was recorded.
  JSON.stringify([kind, String(id), form === 'audio' ? 'voice' : form, caption, String(replyTo ?? '')])

const fileIn = (message: ChatMessageRecord): SentFile => ({
  form: formOf(message),
  caption: message.body?.description ?? '',
  replyTo: message.replyTo?.messageID,
})

/**
 * Sends a file. When only the answer got lost, the chat hears of the message all the same, and it was sent. Where two
 * files that look alike were on their way together, such news may be of either, and counts for none.
 */
export async function sendOnce<T extends ChatMessageRecord | undefined>(
  chat: ChatKey,
  file: SentFile,
  send: () => Promise<T>,
): Promise<T | ChatMessageRecord> {
  const look = lookOf(chat, file)
  const alike = [...onWay].filter((other) => other.look === look)
  for (const other of alike) other.isAlone = false
  const own = { look, isAlone: !alike.length }
  const isMine = (message: ChatMessageRecord) =>
    sameId(message.author?.id, auth.id) &&
    lookOf(chat, fileIn(message)) === look &&
    !counted.has(String(message.messageID))
  let hear: (message: ChatMessageRecord) => void
  const heard = new Promise<ChatMessageRecord>((resolve) => (hear = resolve))
  const stop = listenToChat(chat, ({ message, gone }) => {
    if (!gone && own.isAlone && isMine(message)) hear(message)
  })
  onWay.add(own)
  try {
    const stored = await send().catch(async (error: unknown) => {
      const isAnswerLost = isOffline(error) || (asFailure(error).status && !isRefusal(error))
      const late = new Promise<undefined>((resolve) => setTimeout(resolve, patience))
      const message = isAnswerLost ? await Promise.race([heard, late]) : undefined
      if (!message) throw error
      return message
    })
    if (stored) counted.add(String(stored.messageID))
    return stored
  } finally {
    stop()
    onWay.delete(own)
  }
}

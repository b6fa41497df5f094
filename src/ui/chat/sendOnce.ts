import { asFailure, isOffline, isRefusal } from '@/core/services/failure'
import type { ChatKey } from '@/core/common/messageSelection'
import { listenToChat } from '@/core/hubs/chatMessages'
import { sameId } from '@/core/common/ids'
import { auth } from '@/core/user/session'
import type { ChatMessageRecord } from '@/records/chat'
import type { Id } from '@/records/common'
import { formOf, type MessageForm } from './formOf'

interface SentFile {
  form: MessageForm
  caption: string
  replyTo?: Id
}

/** The messages that uploads are known to have become: each stands for one of them. */
const counted = new Set<string>()

const isIt = ({ form, caption, replyTo }: SentFile, message: ChatMessageRecord) =>
  sameId(message.author?.id, auth.id) &&
  formOf(message) === form &&
  (message.body?.description ?? '') === caption &&
  String(message.replyTo?.messageID ?? '') === String(replyTo ?? '')

/** How long a message may take that overtakes its lost reply. */
const patience = 1500

/** Sends a file. When only the reply got lost, the chat hears of the message all the same, and it was sent. */
export async function sendOnce<T extends ChatMessageRecord | undefined>(
  chat: ChatKey,
  file: SentFile,
  send: () => Promise<T>,
): Promise<T | ChatMessageRecord> {
  let onHeard: (message: ChatMessageRecord) => void
  const heard = new Promise<ChatMessageRecord>((resolve) => (onHeard = resolve))
  const stop = listenToChat(chat, ({ message, gone }) => {
    if (!gone && isIt(file, message) && !counted.has(String(message.messageID))) onHeard(message)
  })
  let stored: T | ChatMessageRecord | undefined
  try {
    stored = await send()
    return stored
  } catch (error) {
    const isAnswerLost = isOffline(error) || (asFailure(error).status && !isRefusal(error))
    if (!isAnswerLost) throw error
    const late = new Promise<undefined>((resolve) => setTimeout(resolve, patience))
    stored = await Promise.race([heard, late])
    if (!stored) throw error
    return stored
  } finally {
    stop()
    if (stored) counted.add(String(stored.messageID))
  }
}

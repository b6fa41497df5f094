import type { ChatKey } from '@/core/chat/messageSelection'
import { listenToChat } from '@/core/hubs/chatMessages'
import { sameId } from '@/core/common/ids'
import { orHeard } from '@/core/services/orHeard'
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

/** Personal chats keep a sound that was picked as one that was recorded. */
const kindOf = (form: MessageForm) => (form === 'audio' ? 'voice' : form)

const isIt = ({ form, caption, replyTo }: SentFile, message: ChatMessageRecord) =>
  sameId(message.author?.id, auth.id) &&
  kindOf(formOf(message)) === kindOf(form) &&
  (message.body?.description ?? '') === caption &&
  String(message.replyTo?.messageID ?? '') === String(replyTo ?? '')

/** Sends a file. When only the reply got lost, the chat hears of the message all the same, and it was sent. */
export async function sendOnce<T extends ChatMessageRecord | undefined>(
  chat: ChatKey,
  file: SentFile,
  send: () => Promise<T>,
): Promise<T | ChatMessageRecord> {
  const listen = (heard: (message: ChatMessageRecord) => void) =>
    listenToChat(chat, ({ message, gone }) => {
      if (!gone && isIt(file, message) && !counted.has(String(message.messageID))) heard(message)
    })
  const stored = await orHeard<T | ChatMessageRecord>(listen, send)
  if (stored) counted.add(String(stored.messageID))
  return stored
}

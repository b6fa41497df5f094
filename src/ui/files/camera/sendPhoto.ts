import { classroomFileAddress } from '@/api/classroomChat'
import { chatFileAddress } from '@/api/personalChat'
import { tellChat } from '@/core/hubs/chatMessages'
import type { ChatMessageRecord } from '@/records/chat'
import type { Id } from '@/records/common'
import { sendOnce } from '@/ui/chat/sendOnce'
import type { Uploading } from '@/ui/files/useUpload'
import { photoRecord } from './photoRecord'

export interface PhotoMessage {
  path: string
  /** The classroom, or the personal chat when `isPersonal`. */
  chatID: Id
  isPersonal: boolean
  replyTo?: Id
  description: string
}

/** Sends a photo to a chat, and tells the open chat of it. */
export async function sendPhoto(
  { path, chatID, isPersonal, replyTo, description }: PhotoMessage,
  { send }: Pick<Uploading, 'send'>,
): Promise<ChatMessageRecord> {
  const url = isPersonal ? chatFileAddress(chatID, 'image') : classroomFileAddress(chatID, 'image')
  const chat = { kind: isPersonal ? 'personal' : 'classroom', id: chatID } as const
  const message = await sendOnce(chat, { form: 'photo', caption: description, replyTo }, () =>
    send<ChatMessageRecord>(url, [
      { name: 'replyTo', text: String(replyTo ?? '') },
      { name: 'description', text: description },
      { name: 'file', file: photoRecord(path) },
    ]),
  )
  tellChat(chat, message)
  return message
}

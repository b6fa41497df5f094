/*
 * Uploads one picked file to a chat as a message. The file is measured, and compressed if it is a
 * photo, while its form is built; `sendOnce` then wraps the upload, and the service is told of the
 * stored message it yields. Last, the picked file is copied to the path that belongs to that
 * message, which nobody waits for.
 */
import { compressImage } from '@/core/common/compressImage'
import { getMimeType } from '@/core/common/fileTypes'
import { isHere } from '@/core/kept/deviceFiles'
import { copyPath } from '@/messaging/chat/files/copies'
import type { OpenChat } from '@/messaging/chat/context'
import { files } from '@/platform/files'
import type { FormField } from '@/platform/form/types'
import { renamed } from '@/platform/mimeTypes'
import type { ChatMessageRecord } from '@/records/chat'
import type { Id } from '@/records/common'
import { sendOnce } from '@/ui/chat/sendOnce'
import type { Uploading } from '@/ui/files/useUpload'
import { stillOf } from '@/ui/files/fileFields'
import { measureMedia } from '@/ui/files/measureMedia'
import type { AttachmentKind } from './kinds'
import type { Attachment } from './useAttachments'

interface FileMessage {
  kind: AttachmentKind
  file: Attachment
  caption: string
  /** The message that it answers. */
  replyTo?: Id
}

const fieldOf: Record<AttachmentKind, string> = {
  video: 'video',
  audio: 'audio',
  document: 'file',
  photos: 'file',
}

/**
 * The name is derived again from the type that compression yields, which may differ from the
 * photo's own.
 */
const resized = async (photo: Attachment): Promise<Attachment> => {
  const { width = 0, height = 0, type, name } = photo
  const small = await compressImage({ path: photo.uri, width, height, mime: type })
  return { ...small, name: renamed(name, small.type) }
}

/** The form of one file; the order of its fields counts. */
export async function formOfFile({ kind, file, caption, replyTo }: FileMessage): Promise<FormField[]> {
  const measured = await measureMedia(file)
  const still = stillOf(measured)
  const sent = kind === 'photos' ? await resized(file) : file
  // A measured duration of 12.9 goes out as the text 12, and a message that answers nothing has an
  // empty `replyTo`.
  return [
    { name: 'replyTo', text: String(replyTo ?? '') },
    { name: 'description', text: caption },
    ...(kind === 'video' || kind === 'audio'
      ? [{ name: 'duration', text: String(Math.floor(Number(measured.duration))) }]
      : []),
    ...(kind === 'video' && still ? [{ name: 'thumbnail', file: still }] : []),
    { name: fieldOf[kind], file: sent, type: getMimeType(sent.type) },
  ]
}

/** Whoever has sent a document or a sound need not download it. */
async function saveToDownloads(file: Attachment, message: ChatMessageRecord) {
  const path = copyPath(message)
  if (!path) return
  await files.copy(file.uri, path)
  await isHere(path)
}

/** Sends one file and tells the chat of its message. */
export async function sendFile(message: FileMessage, { chat, service }: OpenChat, { send }: Uploading) {
  const { kind, file } = message
  // Photos are `image` in the address but `photo` in what `sendOnce` gets; the other kinds keep
  // their name in both.
  const url = service.uploadUrl(kind === 'photos' ? 'image' : kind)
  const form = await formOfFile(message)
  const stored = await sendOnce(chat, { ...message, form: kind === 'photos' ? 'photo' : kind }, () =>
    send<ChatMessageRecord>(url, form, { record: file }),
  )
  service.tell(stored)
  // The message is stored by now, so a copy that fails must not make the sending look failed.
  void saveToDownloads(file, stored).catch(() => undefined)
}

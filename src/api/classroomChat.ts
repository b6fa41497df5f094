/*
 * Reads, sends and deletes the messages of a classroom's chat. Texts and links are posted as plain
 * bodies, while files are sent by the caller to an address chosen by their kind.
 */
import { classroomService } from '@/core/services/address'
import { http } from '@/core/services/http'
import type { ChatMessageRecord, UrlInfoRecord } from '@/records/chat'
import type { Id } from '@/records/common'

export const getClassroomMessagesApi = (classroomId: Id, index: number, size: number) =>
  http.page<ChatMessageRecord>(classroomService`/v1/classroom/${classroomId}/message/${index}/${size}`)

export interface TextMessage {
  message: string
  /** The `messageID` of the message answered, or an empty text. */
  replyTo: Id
}
/**
 * A link is a text message with the details of its page added, so it keeps message and replyTo.
 */
export type LinkMessage = TextMessage & UrlInfoRecord

/**
 * Can resolve with null, as the link messages can, so callers must not rely on getting the sent
 * message back.
 */
export const sendTextMessage = (classroomId: Id, message: TextMessage) =>
  http.post<ChatMessageRecord | null>(classroomService`/v1/classroom/${classroomId}/message`, message)

export const sendWebsiteLinkMessage = (classroomId: Id, message: LinkMessage) =>
  http.post<ChatMessageRecord | null>(
    classroomService`/v1/classroom/${classroomId}/message/website-link`,
    message,
  )

export const sendYoutubeLinkMessage = (classroomId: Id, message: LinkMessage) =>
  http.post<ChatMessageRecord | null>(
    classroomService`/v1/classroom/${classroomId}/message/youtube-link`,
    message,
  )

/**
 * A GET without a message id: it covers the classroom as a whole.
 */
export const setAllUnseenMsgAsSeenApi = (classroomId: Id) =>
  http.get(classroomService`/v1/classroom/${classroomId}/message/seen`)

export const deleteClassroomMessagesApi = (classroomId: Id, messageId: Id) =>
  http.delete(classroomService`/v1/classroom/${classroomId}/message/${messageId}`)

/**
 * Not bound to a classroom, so the path holds no id.
 */
export const getNewMessageIdApi = () => http.get(classroomService`/v1/classroom/message/id/generate`)

/** What a file is sent as; a voice message is recorded in the chat. */
export type MessageFileKind = 'image' | 'document' | 'video' | 'audio' | 'voice'

/**
 * The Record type makes the compiler ask for an address when a kind is added. Each entry is
 * written out because the paths follow no common pattern.
 */
const fileAddresses: Record<MessageFileKind, (classroomId: Id) => string> = {
  image: (classroomId: Id) => classroomService`/v1/classroom/${classroomId}/message/file/image`,
  document: (classroomId: Id) => classroomService`/v1/classroom/${classroomId}/message/file/document`,
  // Video is on v2 and has no "file" in its path.
  video: (classroomId: Id) => classroomService`/v2/classroom/${classroomId}/message/video`,
  // Audio and voice use "messages", in the plural, unlike the kinds above.
  audio: (classroomId: Id) => classroomService`/v1/classroom/${classroomId}/messages/audio`,
  voice: (classroomId: Id) => classroomService`/v1/classroom/${classroomId}/messages/voice`,
}
/**
 * Picks the function by kind and calls it with the classroom; for example, 3 and "voice" lead to
 * "/v1/classroom/3/messages/voice".
 */
export const classroomFileAddress = (classroomId: Id, kind: MessageFileKind) =>
  fileAddresses[kind](classroomId)

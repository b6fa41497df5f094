import { userService } from '@/core/services/address'
import { http } from '@/core/services/http'
import type { ChatMessageRecord, PersonalChatRecord } from '@/records/chat'
import type { Id, MessageReply } from '@/records/common'
import type { LinkMessage, MessageFileKind, TextMessage } from './classroomChat'
import { enterpriseId } from './queries'

export const getChatOfaUserApi = (index: number, size: number) =>
  http.page<PersonalChatRecord>(userService`/v1/enterprise/${enterpriseId()}/chat/${index}/${size}`)

/** The chat with one person; there is one also when the two have never talked. */
export const getChatUserInfoApi = (userId: Id) =>
  http.get<PersonalChatRecord>(userService`/v1/enterprise/${enterpriseId()}/chat/${userId}`)

export const getChatMessagesApi = (chatID: Id, index: number, size: number) =>
  http.page<ChatMessageRecord>(
    userService`/v1/enterprise/${enterpriseId()}/chat/${chatID}/message/${index}/${size}`,
  )

export const getUnseenMessagesCountApi = () =>
  http.get<{ count?: number }>(userService`/v1/enterprise/${enterpriseId()}/chat/message/unseen`)

export const sendChatTextMessageApi = (chatID: Id, message: TextMessage) =>
  http.post<ChatMessageRecord | null>(
    userService`/v1/enterprise/${enterpriseId()}/chat/${chatID}/message/text`,
    message,
  )

export const sendChatWebsiteLinkApi = (chatID: Id, message: LinkMessage) =>
  http.post<ChatMessageRecord | null>(
    userService`/v1/enterprise/${enterpriseId()}/chat/${chatID}/message/website-link`,
    message,
  )

export const sendChatYoutubeLinkApi = (chatID: Id, message: LinkMessage) =>
  http.post<ChatMessageRecord | null>(
    userService`/v1/enterprise/${enterpriseId()}/chat/${chatID}/message/youtube-link`,
    message,
  )

export const setChatMessageAsSeenApi = (chatID: Id) =>
  http.get(userService`/v1/enterprise/chat/${chatID}/message/seen`)

/** Done only when the reply says "Messages deleted successfully". */
export const deleteChatMessagesApi = (messageIDs: Id[]) =>
  http.post<MessageReply>(userService`/v1/enterprise/chat/messages/delete`, messageIDs)

/** The chat with its present last message. */
export const getChatLastMessageApi = (chatID: Id) =>
  http.get<PersonalChatRecord>(userService`/v1/chat/${chatID}/history`)

export const deleteUserChatApi = (chatID: Id) => http.delete(userService`/v1/enterprise/chat/${chatID}`)

export const chatFileAddress = (chatID: Id, kind: MessageFileKind) =>
  userService`/v1/enterprise/${enterpriseId()}/chat/${chatID}/message/${kind === 'voice' ? 'audio' : kind}`

import { classroomService } from '@/core/services/address'
import { http } from '@/core/services/http'
import { auth } from '@/core/user/session'
import type { ChatMessageRecord } from '@/records/chat'
import type { Id } from '@/records/common'
import type { UserRecord } from '@/records/user'

export const loadChatMessagesApi = (chatId: Id, index: number, size: number) =>
  http.page<ChatMessageRecord>(classroomService`/v1/users/${auth.id}/chat/${chatId}/${index}/${size}/no-seen`)

export const getSeenUsersApi = (chatId: Id, messageId: Id) =>
  http.list<UserRecord>(classroomService`/v1/users/${auth.id}/chat/${chatId}/messages/${messageId}/seenUsers`)

export const sendTextMessage = (chatId: Id, message: object) =>
  http.post<ChatMessageRecord>(classroomService`/v1/users/${auth.id}/chat/${chatId}`, message)

export const sendWebsiteLinkMessage = (chatId: Id, message: object) =>
  http.post<ChatMessageRecord>(classroomService`/v1/users/${auth.id}/chat/${chatId}/website-link`, message)

export const sendYoutubeLinkMessage = (chatId: Id, message: object) =>
  http.post<ChatMessageRecord>(classroomService`/v1/users/${auth.id}/chat/${chatId}/youtube-link`, message)

export const setAChatMessageAsDeliveredApi = (chatId: Id, messageId: Id) =>
  http.put(classroomService`/v1/users/${auth.id}/chat/${chatId}/messages/${messageId}/deliver`)

export const setAChatMessageAsSeenApi = (chatId: Id, messageId: Id) =>
  http.put(classroomService`/v1/users/${auth.id}/chat/${chatId}/messages/${messageId}/seen`)

export const setAllChatMessageAsSeenApi = (chatId: Id) =>
  http.put(classroomService`/v1/users/${auth.id}/chat/${chatId}/messages/seen`)

export const deleteMsgForAllApi = (chatId: Id, messageId: Id) =>
  http.delete(classroomService`/v1/users/${auth.id}/chat/${chatId}/messages/${messageId}`)

import { classroomService } from '@/core/services/address'
import { http } from '@/core/services/http'
import { observables } from '@/core/hubs/observables'
import { auth, inThisSession } from '@/core/user/session'
import type { ChatMessageRecord } from '@/records/chat'
import type { Id, PagedListRecord } from '@/records/common'
import type { UserRecord } from '@/records/user'
import { silent } from './silent'

export const loadChatMessagesApi = (chatId: Id, index: number, size: number) =>
  http.get<PagedListRecord<ChatMessageRecord>>(
    classroomService`/v1/users/${auth.id}/chat/${chatId}/${index}/${size}/no-seen`,
  )

export const getSeenUsersApi = (chatId: Id, messageId: Id) =>
  http.get<UserRecord[]>(
    classroomService`/v1/users/${auth.id}/chat/${chatId}/messages/${messageId}/seenUsers`,
  )

const sendAndShow = (address: string, message: object) =>
  silent(
    http
      .post<ChatMessageRecord>(address, message)
      .then(inThisSession(observables.triggerChatMessageObserver)),
  )

export const sendTextMessage = (chatId: Id, message: object) =>
  sendAndShow(classroomService`/v1/users/${auth.id}/chat/${chatId}`, message)

export const sendWebsiteLinkMessage = (chatId: Id, message: object) =>
  sendAndShow(classroomService`/v1/users/${auth.id}/chat/${chatId}/website-link`, message)

export const sendYoutubeLinkMessage = (chatId: Id, message: object) =>
  sendAndShow(classroomService`/v1/users/${auth.id}/chat/${chatId}/youtube-link`, message)

export const setAChatMessageAsDeliveredApi = (chatId: Id, messageId: Id) =>
  silent(http.put(classroomService`/v1/users/${auth.id}/chat/${chatId}/messages/${messageId}/deliver`))

export const setAChatMessageAsSeenApi = (chatId: Id, messageId: Id) =>
  silent(http.put(classroomService`/v1/users/${auth.id}/chat/${chatId}/messages/${messageId}/seen`))

/** The counters change at once, whatever becomes of the request. */
export const setAllChatMessageAsSeenApi = (chatId: Id) => {
  observables.triggerChatHistoryUnseenCountObservables(chatId)
  silent(http.put(classroomService`/v1/users/${auth.id}/chat/${chatId}/messages/seen`))
}

export const deleteMsgForAllApi = (chatId: Id, messageId: Id) =>
  silent(http.delete(classroomService`/v1/users/${auth.id}/chat/${chatId}/messages/${messageId}`))

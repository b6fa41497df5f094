import * as chat from '@/api/oldChat'
import * as notifications from '@/api/oldNotifications'
import { showToast } from '@/core/common/toast'
import { observables } from '@/core/hubs/observables'
import { silent } from '@/core/services/silent'
import { inThisSession } from '@/core/user/session'
import type { ChatMessageRecord } from '@/records/chat'
import type { Id } from '@/records/common'

// The chat and the notifications that the services had before: whoever sends is told by the hubs, never of a failure.

const show = (sent: Promise<ChatMessageRecord>) =>
  silent(sent.then(inThisSession(observables.triggerChatMessageObserver)))

export const sendTextMessage = (chatId: Id, message: object) => show(chat.sendTextMessage(chatId, message))
export const sendWebsiteLinkMessage = (chatId: Id, message: object) =>
  show(chat.sendWebsiteLinkMessage(chatId, message))
export const sendYoutubeLinkMessage = (chatId: Id, message: object) =>
  show(chat.sendYoutubeLinkMessage(chatId, message))

/** The counters change at once, whatever becomes of the request. */
export function setAllChatMessageAsSeenApi(chatId: Id) {
  observables.triggerChatHistoryUnseenCountObservables(chatId)
  silent(chat.setAllChatMessageAsSeenApi(chatId))
}

export const deleteNotificationApi = (notificationId: Id) =>
  silent(
    notifications
      .deleteNotificationApi(notificationId)
      .then(inThisSession(() => showToast('Notification deleted successfully'))),
  )

/*
 * Binds the classroom requests and the chat hub to one classroom id, in the `ChatService` shape
 * that `ChatBody` is given. Loading and sending go to the API, while `listen` and `tell` meet in
 * the hub under the same kind and id. Marking as seen and removing also trigger observables, but
 * only after their requests have succeeded.
 */
import {
  classroomFileAddress,
  deleteClassroomMessagesApi,
  getClassroomMessagesApi,
  sendTextMessage,
  sendWebsiteLinkMessage,
  sendYoutubeLinkMessage,
  setAllUnseenMsgAsSeenApi,
} from '@/api/classroomChat'
import { listenToChat, tellChat } from '@/core/hubs/chatMessages'
import { observables } from '@/core/hubs/observables'
import { told } from '@/core/services/told'
import { inThisSession } from '@/core/user/session'
import { oneAtATime } from '@/messaging/chat/oneAtATime'
import type { ChatService } from '@/messaging/chat/target'
import type { Id } from '@/records/common'

/** The chat of a classroom. */
export const classroomChat = (id: Id): ChatService => ({
  size: 30,
  load: (index, size) => getClassroomMessagesApi(id, index, size),
  listen: (heard) => listenToChat({ kind: 'classroom', id }, heard),
  markSeen: oneAtATime(() =>
    setAllUnseenMsgAsSeenApi(id).then(inThisSession(() => observables.triggerMessageSeenObservable(id))),
  ),
  sendText: (message) => sendTextMessage(id, message),
  sendWebsiteLink: (message) => sendWebsiteLinkMessage(id, message),
  sendVideoSiteLink: (message) => sendYoutubeLinkMessage(id, message),
  uploadUrl: (kind) => classroomFileAddress(id, kind),
  tell: (message) => tellChat({ kind: 'classroom', id }, message),
  // They are gone at once, and come back when the server still has them.
  remove(messages, hide) {
    for (const message of messages) {
      // Each message keeps its own `show`, so a deletion that fails brings back that message
      // alone.
      const show = hide(message)
      void told(deleteClassroomMessagesApi(id, message.messageID)).then((isGone) => {
        // The deletion is announced before `show()` lifts the hiding, otherwise a deleted message
        // could appear again for a moment.
        if (isGone)
          observables.triggerClassroomMessageObservable({
            channelID: id,
            message: { ...message, delete: true },
          })
        show()
      })
    }
  },
})

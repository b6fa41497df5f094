/*
 * Binds one personal chat's ID to the operations of a `ChatService`: loading, listening, sending,
 * deleting and marking as seen. Most operations pass straight to the API or the chat hub. Those
 * that change what the list of chats shows also trigger `personalChatObervables`, after the server
 * has answered for seen and deleted messages, and directly for a new one.
 */
import {
  chatFileAddress,
  deleteChatMessagesApi,
  getChatLastMessageApi,
  getChatMessagesApi,
  sendChatTextMessageApi,
  sendChatWebsiteLinkApi,
  sendChatYoutubeLinkApi,
  setChatMessageAsSeenApi,
} from '@/api/personalChat'
import { getUserChat } from '@/core/kept/cache'
import { saysOk } from '@/core/services/failure'
import { listenToChat, tellChat } from '@/core/hubs/chatMessages'
import { personalChatObervables } from '@/core/hubs/personalChatObervables'
import { silent } from '@/core/services/silent'
import { told } from '@/core/services/told'
import { inThisSession } from '@/core/user/session'
import { oneAtATime } from '@/messaging/chat/oneAtATime'
import type { ChatService } from '@/messaging/chat/target'
import type { AppParams } from '@/ui/navigation/routes'

type Opened = Pick<AppParams['ChatSingleView'], 'chatID' | 'userInfo' | 'messageCount'>

/** So many more than the unread ones, so that the first page holds them all. */
const more = 20

/** The chat of two people. */
export const personalChat = ({ chatID: id, userInfo, messageCount = 0 }: Opened): ChatService => ({
  size: messageCount > more ? more + messageCount : more,
  load: (index, size) => getChatMessagesApi(id, index, size),
  listen: (heard) => listenToChat({ kind: 'personal', id }, heard),
  markSeen: oneAtATime(() =>
    setChatMessageAsSeenApi(id).then(
      inThisSession(() => personalChatObervables.triggerPersonalUserChatSeenObservable(id)),
    ),
  ),
  sendText: (message) => sendChatTextMessageApi(id, message),
  sendWebsiteLink: (message) => sendChatWebsiteLinkApi(id, message),
  sendVideoSiteLink: (message) => sendChatYoutubeLinkApi(id, message),
  uploadUrl: (kind) => chatFileAddress(id, kind),
  tell: (message) => tellChat({ kind: 'personal', id }, message),
  remove(messages) {
    const deleted = deleteChatMessagesApi(messages.map(({ messageID }) => messageID)).then((reply) => {
      // A request can resolve without reporting success. Throwing the reply makes `deleted`
      // reject, so it doesn't count as a deletion.
      if (!saysOk(reply, 'Messages deleted successfully')) throw reply
      return reply
    })
    // `remove` returns without waiting. One event goes out for each deleted message before the
    // chat's new last message is requested.
    void told(deleted, () => {
      for (const message of messages)
        personalChatObervables.triggerPersonalUserChatMessageObservable({ chatID: id, message, delete: true })
      // The list of chats shows which one is now the last.
      silent(
        getChatLastMessageApi(id).then(
          inThisSession((chat) =>
            personalChatObervables.triggerLastChatMessageUpdateObservable({ chat, delete: true }),
          ),
        ),
      )
    })
  },
  // The list may not have the chat yet: it needs the whole record.
  onNewest(message) {
    const known = getUserChat(id) ?? { id, userInfo, unseenMessages: 0 }
    // The spread makes a new object, so the record found in the cache is not changed here.
    const chat = { ...known, lastMessage: message, lastUpdatedTime: message.time }
    personalChatObervables.triggerLastChatMessageUpdateObservable({ chat, delete: false })
  },
})

import type { Id } from '@/records/common'
import type { UserRecord } from '@/records/user'

interface OpenedChat {
  chatID: Id
  userInfo: UserRecord
  /** How many messages the user has not seen. */
  messageCount?: number
}

export type MessagingRoutes = {
  /** With `singleViewProps` it leads on to that chat at once. */
  PersonalChats: { singleViewProps: OpenedChat | null } | undefined
  ChatSingleView: OpenedChat
  Notifications: undefined
}

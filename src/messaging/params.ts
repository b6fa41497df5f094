import type { Id } from '@/records/common'
import type { UserRecord } from '@/records/user'

export type MessagingRoutes = {
  PersonalChats:
    | { singleViewProps: { chatID: Id; userInfo: UserRecord; messageCount: number } | null }
    | undefined
  ChatSingleView: {
    chatID: Id
    userInfo: UserRecord
    messageCount?: number
    navigateToSingleChatView?: boolean
    onGoBack?: () => void
  }
  Notifications: undefined
}

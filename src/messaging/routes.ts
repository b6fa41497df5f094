import { defineRoutes, notBuilt } from '@/ui/navigation/routes'
import type { MessagingRoutes } from './params'

export const messagingRoutes = defineRoutes<MessagingRoutes>({
  PersonalChats: notBuilt,
  ChatSingleView: notBuilt,
  Notifications: notBuilt,
})

/*
 * Defines the messaging pages, each with a `load` that imports its module on demand.
 */
import { defineRoutes } from '@/ui/navigation/routes'
import type { MessagingRoutes } from './params'

export const messagingRoutes = defineRoutes<MessagingRoutes>({
  PersonalChats: {
    load: () => import('./personal/PersonalChats').then((m) => m.PersonalChats),
    title: 'Chats',
  },
  ChatSingleView: {
    load: () => import('./personal/ChatSingleView').then((m) => m.ChatSingleView),
    header: 'hidden',
    // `chatID` alone decides the identity; a different `messageCount` leaves it the same.
    identity: ({ chatID }) => String(chatID),
  },
  Notifications: { load: () => import('./notifications/Notifications').then((m) => m.Notifications) },
})

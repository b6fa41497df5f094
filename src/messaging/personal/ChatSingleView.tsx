/*
 * Shows one personal conversation, built from the route's parameters alone. The service and the
 * chat target are made once and shared by the parts of the page: `ChatBody` works with both, and
 * the selection is looked up by the target. While messages are selected, `ChatPageHeader` takes
 * the place of the header with the person's name and picture.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { View } from 'react-native'
import { useSelection } from '@/core/chat/messageSelection'
import { setActivePersonalChatID } from '@/core/user/session'
import { ChatBody } from '@/messaging/chat/ChatBody'
import { ChatPageHeader } from '@/messaging/chat/ChatPageHeader'
import type { ChatTarget } from '@/messaging/chat/target'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { Avatar } from '@/ui/Avatar'
import { Header } from '@/ui/Header'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { personalChat } from './personalChat'

/** The conversation with one person. */
export function ChatSingleView({ route }: ScreenProps<'ChatSingleView'>) {
  const moves = useMoves()
  const { chatID: id, userInfo, messageCount: unread = 0 } = route.params
  const [service] = useState(() => personalChat(route.params))
  // The state keeps one target object across renders, and with it the unread count from the moment
  // of opening, even when the messages are seen later.
  const [chat] = useState<ChatTarget>(() => ({ kind: 'personal', id, unread, canWrite: true }))
  const isSelecting = useSelection(chat).messages.length > 0
  // `useCallback` keeps the effect the same between renders; without it, the effect would run
  // again at each render while the page has focus.
  useFocusEffect(useCallback(() => setActivePersonalChatID(id), [id]))
  // The newest message stands there.
  return (
    <View style={{ flex: 1 }}>
      <AppStatusBar />
      {isSelecting ? (
        <ChatPageHeader chat={chat} />
      ) : (
        <Header
          onBackPress={() => moves.close()}
          image={<Avatar uri={userInfo.profilePic?.thumbnail} size={36} />}
          middleComponent={{ text: `${userInfo.firstName ?? ''} ${userInfo.lastName ?? ''}` }}
        />
      )}
      <ChatBody chat={chat} service={service} empty="No messages" />
    </View>
  )
}

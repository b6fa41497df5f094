/*
 * Lists the personal chats and keeps the list up to date from three observables: a chat that
 * changed, another last message, and a chat that was seen. Each event goes through a pure function
 * from `chats`, which returns the list to hold next. When the route names a chat, the page first
 * pushes that chat and leaves its own list unloaded until it gets focus again.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef, useState } from 'react'
import { getChatOfaUserApi } from '@/api/personalChat'
import { useObservable } from '@/core/hubs/hub'
import { personalChatObervables } from '@/core/hubs/personalChatObervables'
import { getLastMessageDeleted, setLastMessageDeleted } from '@/core/chat/messageSelection'
import type { PersonalChatRecord } from '@/records/chat'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { ChatItem, useRowHeight } from './ChatItem'
import { withChat, withLastMessage, withSeen } from './chats'

/** The user's chats, the one with the newest message first. */
export function PersonalChats({ route }: ScreenProps<'PersonalChats'>) {
  const moves = useMoves()
  const wanted = route.params?.singleViewProps
  // Holds the parameters already followed, compared by identity, so new ones for the same chat
  // lead there again.
  const opened = useRef<typeof wanted>(undefined)
  const [isShown, setIsShown] = useState(!wanted)
  // Opened for one chat, the page leads on to it, and has its list loaded when the user comes back.
  useFocusEffect(
    useCallback(() => {
      if (!wanted || opened.current === wanted) return setIsShown(true)
      // Noted before the push: on return the effect runs again, finds the same object and shows
      // the list. Otherwise the user would be sent back into the chat each time.
      opened.current = wanted
      moves.push('ChatSingleView', wanted)
    }, [moves, wanted]),
  )

  // It is the list's key as well, so a change of text size mounts the list anew with the new
  // height.
  const rowHeight = useRowHeight()
  const list = usePagedList<PersonalChatRecord>({
    key: ['personalChats'],
    load: getChatOfaUserApi,
    size: pageSize(15, 30),
    when: isShown,
  })
  useObservable(personalChatObervables.getPersonalUserChatObservable, (event) =>
    list.change((chats) => withChat(chats, event)),
  )
  useObservable(personalChatObervables.getLastChatMessageUpdateObservable, (event) => {
    // Read before the change and cleared after it, so the updater works with this value even if it
    // runs later.
    const deleted = getLastMessageDeleted()
    list.change((chats) => withLastMessage(chats, event, deleted))
    if (event.delete) setLastMessageDeleted(undefined)
  })
  useObservable(personalChatObervables.getPersonalUserChatSeenObservable, (id) =>
    list.change((chats) => withSeen(chats, id)),
  )
  return (
    <Screen>
      {isShown && (
        <PagedFlatList
          list={list}
          row={(chat) => <ChatItem message={chat} />}
          empty="No Chats Found"
          gap={0}
          rowHeight={rowHeight}
          key={rowHeight}
        />
      )}
    </Screen>
  )
}

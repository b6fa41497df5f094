import { useIsFocused } from '@react-navigation/native'
import { useEffect, useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { isMesssagesSelected, replyTo, unselectAllMessages } from '@/core/chat/messageSelection'
import { beneath } from '@/platform/beneath'
import type { ChatMessageRecord } from '@/records/chat'
import { colors } from '@/ui/design'
import { KeyboardAvoider } from '@/ui/KeyboardAvoider'
import { useBack } from '@/ui/navigation/back'
import { useIsInFront } from '@/ui/navigation/useIsInFront'
import { PageFooter } from './composer/PageFooter'
import { ChatContext } from './context'
import { cancelDownloads } from './files/copies'
import { MessageList } from './MessageList'
import { RepliedMsgView } from './RepliedMsgView'
import type { ChatService, ChatTarget } from './target'
import { useMessages } from './useMessages'

interface Props {
  /** Both stay the same as long as the chat is open, unless the user's rights change. */
  chat: ChatTarget
  service: ChatService
  empty: string
}

/** A chat, of a classroom or of two people: its messages, and where one writes. */
export function ChatBody({ chat, service, empty }: Props) {
  const list = useMessages(chat, service, useIsInFront())
  const [viewed, view] = useState<ChatMessageRecord>()
  const open = useMemo(() => ({ chat, service, view }), [chat, service])

  const { left, right, bottom } = useSafeAreaInsets()
  const isFocused = useIsFocused()
  const { kind, id } = chat
  useEffect(() => {
    if (!isFocused) return
    const key = { kind, id }
    return () => {
      unselectAllMessages(key)
      if (kind === 'classroom') replyTo(undefined, key)
      cancelDownloads()
    }
  }, [isFocused, kind, id])
  useBack(() => {
    // Only its own button closes a quoted message.
    if (viewed) return true
    if (!isMesssagesSelected(chat)) return false
    unselectAllMessages(chat)
    return true
  })
  return (
    <ChatContext value={open}>
      <KeyboardAvoider
        style={[styles.chat, !chat.canWrite && kind !== 'classroom' && { paddingBottom: bottom }]}
      >
        <View style={[styles.contents, { paddingLeft: left, paddingRight: right }]} {...beneath(!!viewed)}>
          {chat.canWrite && <PageFooter />}
          <MessageList list={list} empty={empty} />
        </View>
        {viewed && <RepliedMsgView message={viewed} onClose={() => view(undefined)} />}
      </KeyboardAvoider>
    </ChatContext>
  )
}

const styles = StyleSheet.create({
  chat: { flex: 1, backgroundColor: colors.surface },
  /** The keyboard comes to the field first, and then to the newest message. */
  contents: { flex: 1, flexDirection: 'column-reverse' },
})

import { useRef } from 'react'
import { StyleSheet, TextInput, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { replyTo, useSelection } from '@/core/messageSelection'
import { useChat } from '@/messaging/chat/context'
import { isWeb } from '@/platform/os'
import { MsgBoxReply } from '@/ui/chat/MsgBoxReply'
import { bareInput, colors, radius, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { type, useDraft } from './drafts'
import { sendText } from './send'

/** Where people write. */
export function PageFooter() {
  const { chat, service } = useChat()
  const answered = useSelection(chat).replyTo
  const message = useDraft(chat)
  const input = useRef<TextInput>(null)
  const { bottom } = useSafeAreaInsets()

  function send() {
    void sendText(chat, service, message)
    input.current?.focus()
  }
  return (
    <View style={[styles.footer, { paddingBottom: space.s + bottom }]}>
      <View style={styles.column}>
        {answered && (
          <View style={styles.above}>
            <MsgBoxReply message={answered} showCloseButton onClosePressed={() => replyTo(undefined, chat)} />
          </View>
        )}
        <TextInput
          ref={input}
          style={styles.input}
          value={message}
          onChangeText={(typed) => type(chat, typed)}
          placeholder="Type a message"
          placeholderTextColor={colors.faint}
          multiline
          selectTextOnFocus
          accessibilityLabel="Type a message"
        />
      </View>
      <Touchable
        style={[styles.send, !message && styles.disabled]}
        onPress={send}
        disabled={!message}
        accessibilityLabel="Send"
      >
        <Icon name="send" size={20} color="#fff" />
      </Touchable>
    </View>
  )
}

const styles = StyleSheet.create({
  footer: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: space.s,
    paddingHorizontal: space.s,
    paddingTop: space.s,
  },
  column: { flex: 1, overflow: 'hidden', borderRadius: 23, backgroundColor: colors.ground },
  above: { padding: space.s, paddingBottom: 0 },
  input: {
    ...text.body,
    minHeight: 46,
    maxHeight: 120,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
    ...bareInput,
    // A browser's field grows with its text only when told to.
    ...(isWeb ? { fieldSizing: 'content' } : {}),
  },
  send: {
    width: 46,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    paddingLeft: 3,
    borderRadius: radius.round,
    backgroundColor: colors.primary,
  },
  disabled: { opacity: 0.45 },
})

/*
 * Draws a bubble for each text of the chat that is still on its way. It keeps no state: once a
 * text has arrived or returned to the field, the draft no longer lists it here and its bubble
 * goes.
 */
import { StyleSheet, Text, View } from 'react-native'
import { variables } from '@/core/common/theme'
import { useChat } from '@/messaging/chat/context'
import { useBubbleWidth } from '@/ui/chat/useBubbleWidth'
import { space, text } from '@/ui/design'
import { useSentTexts } from './drafts'

/** Below the newest message: the texts that are on their way. */
export function SentTexts() {
  const maxWidth = useBubbleWidth()
  // The index will do as a key, since no bubble has state that could pass to another text.
  return useSentTexts(useChat().chat).map((sent, at) => (
    <View key={at} style={[styles.bubble, { maxWidth }]}>
      <Text style={styles.words}>{sent.text}</Text>
      <Text style={styles.note}>Sending…</Text>
    </View>
  ))
}

const styles = StyleSheet.create({
  bubble: {
    alignSelf: 'flex-end',
    minWidth: 90,
    marginTop: space.s,
    marginHorizontal: space.m,
    paddingHorizontal: space.s,
    paddingVertical: 5,
    borderRadius: 12,
    backgroundColor: variables.highlightColor,
  },
  words: { fontSize: 15, lineHeight: 18, color: '#000' },
  note: { ...text.note, alignSelf: 'flex-end', fontSize: 11, lineHeight: 14 },
})

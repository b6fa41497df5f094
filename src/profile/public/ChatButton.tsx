/*
 * Shows a round button that leads into the chat with one person and carries the count of unseen
 * messages. On mounting it asks for the chat and puts the record into the shared cache, then reads
 * it back from there by id. A press opens the cached record, or fetches it first when there is
 * none yet.
 */
import { StyleSheet, View } from 'react-native'
import { getChatUserInfoApi } from '@/api/personalChat'
import { learn, useRecord } from '@/core/kept/cache'
import type { PersonalChatRecord } from '@/records/chat'
import type { Id } from '@/records/common'
import { Badge } from '@/ui/Badge'
import { useAction } from '@/ui/data/useAction'
import { useLoad } from '@/ui/data/useLoad'
import { colors, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import { Touchable } from '@/ui/Touchable'

/** Opens the conversation with somebody, and says how many of its messages wait. */
export function ChatButton({ userId }: { userId: Id }) {
  const moves = useMoves()
  // `learn` works on lists, so the single record is wrapped and unwrapped again. Both the first
  // load and a press go through here, so either way the cache has it.
  async function find() {
    const [record] = await learn('userChat', async () => [await getChatUserInfoApi(userId)])
    return record!
  }
  const open = ({ id: chatID, userInfo = {}, unseenMessages: messageCount = 0 }: PersonalChatRecord) =>
    moves.goTo('ChatSingleView', { chatID, userInfo, messageCount })
  // Only the id is kept by the load. The record itself comes from the cache below, so there is one
  // copy to draw the badge from.
  const found = useLoad(['chatWith', userId], async () => (await find()).id)
  const chat = useRecord('userChat', found.data ?? undefined)
  // Covers a press before the load has answered or after it failed; the button is dimmed and
  // disabled until the chat opens.
  const opening = useAction(find, { opens: open })
  return (
    <Touchable
      style={[styles.button, opening.busy && styles.waiting]}
      onPress={() => (chat ? open(chat) : opening.start())}
      disabled={opening.busy}
      accessibilityLabel="Chat"
    >
      <Icon name="chatbubble-ellipses-outline" size={28} color="#fff" />
      <View style={styles.badge}>
        <Badge count={chat?.unseenMessages} />
      </View>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  button: {
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: touch / 2,
    backgroundColor: colors.primary,
  },
  waiting: { opacity: 0.45 },
  badge: { position: 'absolute', top: -6, right: -6 },
})

/*
 * Draws one personal chat as a row that opens the conversation when pressed and uncovers a delete
 * button when swiped. The chat record supplies the name, the picture, the unseen count and the
 * last message, which `LastMessage` shortens to one line through `previewOf`. Deletion can start
 * from the swipe or from an accessibility action; both ask first. The row doesn't change the list
 * itself but triggers an observable that `PersonalChats` listens to.
 */
import { useState } from 'react'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { deleteUserChatApi } from '@/api/personalChat'
import { personalChatObervables } from '@/core/hubs/personalChatObervables'
import { sameId } from '@/core/common/ids'
import { auth } from '@/core/user/session'
import { getShortTime } from '@/core/common/times'
import { showToast } from '@/core/common/toast'
import type { PersonalChatRecord } from '@/records/chat'
import { Avatar } from '@/ui/Avatar'
import { useAsk, toDelete } from '@/ui/ask'
import { Badge } from '@/ui/Badge'
import { useAction } from '@/ui/data/useAction'
import { colors, space, text } from '@/ui/design'
import { getFileIDFromUrl } from '@/ui/files/fileIds'
import { SwipeRow } from '@/ui/gestures'
import { Icon } from '@/ui/Icon'
import { MarkedText } from '@/ui/MarkedText'
import { useMoves } from '@/ui/navigation/useMoves'
import { Touchable } from '@/ui/Touchable'
import { previewOf } from './preview'

/** Two lines of text need more room when letters are large. */
export const useRowHeight = () => 80 * Math.max(1, useWindowDimensions().fontScale)

/** One chat of the list: with whom, and what was said last. */
export function ChatItem({ message: chat }: { message: PersonalChatRecord }) {
  // Chats may come without user info or a count. The defaults keep the name, the picture and the
  // badge from failing on undefined.
  const { id: chatID, userInfo = {}, lastMessage, unseenMessages = 0 } = chat
  const moves = useMoves()
  const ask = useAsk()
  // `PersonalChats` hands the same height to its list, so row and list must agree. At a font scale
  // of 1.5 it is 120; at 0.8 it stays 80, as the scale counts as at least 1.
  const height = useRowHeight()
  const name = `${userInfo.firstName ?? ''} ${userInfo.lastName ?? ''}`
  const newest = userInfo.profilePic?.thumbnail
  // The state holds on to the address it has while the file id in it stays the same, so the avatar
  // isn't given a new uri with each answer. Setting it during rendering makes React render again
  // at once; by then both ids agree, which ends the loop.
  const [profilePic, setProfilePic] = useState(newest)
  // Each answer may sign the address anew; the picture behind it is the same.
  if (getFileIDFromUrl(profilePic) !== getFileIDFromUrl(newest)) setProfilePic(newest)
  const deletion = useAction(() => deleteUserChatApi(chatID), {
    // With `delete` set, `withChat` drops the chat from the list. Until the request is saved the
    // row stays, so a failure needs no undoing.
    saved: () => personalChatObervables.triggerPersonalUserChatObservable({ chat, delete: true }),
  })

  // The unseen count goes along as `messageCount`, because the chat page takes its number of
  // unread messages from the route and doesn't look it up.
  const open = () => moves.push('ChatSingleView', { chatID, userInfo, messageCount: unseenMessages })
  // Called from the button beneath and from the accessibility action, which serves users who can't
  // swipe.
  async function onClickDeleteChat() {
    const yes = await ask(toDelete('Delete Chat', `Are you sure you want to delete this chat with ${name}?`))
    if (yes) deletion.start()
  }
  return (
    <SwipeRow
      beneath={() => (
        <Touchable
          style={[styles.delete, { height }]}
          onPress={() => void onClickDeleteChat()}
          accessibilityLabel={`Delete the chat with ${name}`}
        >
          <Icon name="trash" color="#fff" />
        </Touchable>
      )}
    >
      <Touchable
        style={[styles.row, { height }]}
        pressed="shade"
        onPress={open}
        onLongPress={() => showToast('Swipe left for delete this chat')}
        accessibilityActions={[{ name: 'delete', label: 'Delete' }]}
        onAccessibilityAction={() => void onClickDeleteChat()}
      >
        <Avatar uri={profilePic} size={45} />
        <View style={styles.texts}>
          <Text style={text.strong} numberOfLines={2}>
            {name}
          </Text>
          {lastMessage && <LastMessage message={lastMessage} isUnseen={unseenMessages > 0} />}
        </View>
        <View style={styles.end}>
          <Text style={text.note}>{getShortTime(lastMessage?.time)}</Text>
          <Badge count={unseenMessages} color={colors.accent} />
        </View>
      </Touchable>
    </SwipeRow>
  )
}

function LastMessage({
  message,
  isUnseen,
}: {
  /**
   * The record allows a chat without a last message, so the caller checks for one before it draws
   * this.
   */
  message: NonNullable<PersonalChatRecord['lastMessage']>
  isUnseen: boolean
}) {
  // An icon is drawn only where the preview names one, and only marked text passes through
  // `MarkedText`; other words are printed unchanged.
  const { icon, text: words, isMarked } = previewOf(message)
  return (
    <View style={styles.last}>
      {sameId(message.author?.id, auth.id) && <Text style={[text.small, styles.you]}>You: </Text>}
      {icon && <Icon name={icon} size={16} color={colors.soft} />}
      <Text
        style={[text.small, styles.words, icon && styles.behindIcon, isUnseen && styles.unseen]}
        numberOfLines={1}
      >
        {isMarked ? <MarkedText text={words} /> : words}
      </Text>
    </View>
  )
}

/**
 * The words may shrink while "You: " may not, so a long preview is cut at its end and still shows
 * who wrote it. The row needs a background of its own because the delete button lies beneath it.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.line,
    backgroundColor: colors.surface,
  },
  texts: { flex: 1, gap: 2 },
  last: { flexDirection: 'row', alignItems: 'center' },
  you: { flexShrink: 0 },
  words: { flexShrink: 1 },
  behindIcon: { marginLeft: space.xs },
  unseen: { fontWeight: '700', color: colors.ink },
  end: { alignItems: 'flex-end', gap: space.xs, minHeight: 40 },
  delete: {
    width: 70,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.danger,
  },
})

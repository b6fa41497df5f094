/*
 * Lays out a row of the chat: the author's picture, the bubble and the reply button. The row and
 * the bubble share one `onPress` and one `onLongPress`, so a touch on either has the same effect
 * on the selection kept in `messageSelection`. These two and a tap on the picture first announce
 * the click through `tell`. Whether the message is selected comes back as a prop.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Animated } from '@/platform/motion'
import { sameId } from '@/core/common/ids'
import { onMessageLongPress, onMessagePress, replyTo } from '@/core/chat/messageSelection'
import { auth } from '@/core/user/session'
import { variables } from '@/core/common/theme'
import { useChat } from '@/messaging/chat/context'
import { dropRelease } from '@/platform/dropRelease'
import type { ChatMessageRecord } from '@/records/chat'
import { Avatar } from '@/ui/Avatar'
import { useBubbleWidth } from '@/ui/chat/useBubbleWidth'
import { space } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { apiLoaderObservables } from '@/ui/loaders/chat'
import { useMoves } from '@/ui/navigation/useMoves'
import { Touchable } from '@/ui/Touchable'
import { MsgBox } from './MsgBox'
import { opensProfile } from './opensProfile'

interface Props {
  message: ChatMessageRecord
  /** The first of a run shows who wrote it. */
  showTail: boolean
  isSelected: boolean
  /** Some message of the chat is selected: a tap then adds to the selection. */
  isSelecting: boolean
}

/** One message in its place: one's own at the right, the others' at the left. */
export const MsgListItem = memo(function MsgListItem(props: Props) {
  // `memo` compares props by identity: a message that was changed in place wouldn't be drawn
  // again, it has to arrive as a new object.
  const { message, showTail, isSelected, isSelecting } = props
  const { chat } = useChat()
  const moves = useMoves()
  const maxWidth = useBubbleWidth()
  const isMine = sameId(message.author?.id, auth.id)
  const tell = () => apiLoaderObservables.triggerMsgClickedObservable(true)

  const onPress = () => {
    tell()
    onMessagePress(message, chat)
  }
  const onLongPress = () => {
    dropRelease()
    tell()
    onMessageLongPress(message, chat)
  }
  // The id is compared with undefined, so an id of 0 would still count. When `opensProfile`
  // refuses the role, the tap ends after `tell`.
  function openProfile() {
    tell()
    const user = message.author?.id
    if (user !== undefined && opensProfile(chat.role)) moves.push('UserProfilePublicView', { user })
  }
  // Where the reader can't write there is no reply button, so the row itself takes the keyboard's
  // step. The picture's column is kept even without a picture, which lines up the later bubbles of
  // a run with the first. On a selected row the reply button is transparent but still there, and a
  // press on it runs `onPress` instead of replying.
  return (
    <Touchable
      pressed="none"
      accessible={false}
      accessibilityRole={undefined}
      // One step for each message is enough: its button.
      tabIndex={chat.canWrite ? -1 : 0}
      onPress={onPress}
      onLongPress={onLongPress}
    >
      {({ pressed }) => (
        <Animated.View
          style={[
            styles.row,
            isMine && styles.mine,
            showTail && styles.first,
            isSelected && styles.selected,
            spring,
            pressed && !isSelected && styles.pressed,
          ]}
        >
          {chat.kind === 'classroom' && !isMine && (
            <View style={styles.picture}>
              {showTail && (
                <Touchable
                  hitSlop={8}
                  onPress={openProfile}
                  onLongPress={onLongPress}
                  accessibilityLabel={message.author?.firstName}
                >
                  <Avatar uri={message.author?.profilePic?.thumbnail} size={25} />
                </Touchable>
              )}
            </View>
          )}
          <View style={{ maxWidth }}>
            <MsgBox
              message={message}
              isMine={isMine}
              showTail={showTail}
              isSelected={isSelected}
              isSelecting={isSelecting}
              onPress={onPress}
              onLongPress={onLongPress}
            />
          </View>
          {chat.canWrite && (
            <Touchable
              style={[styles.reply, isSelected && styles.hidden]}
              hitSlop={6}
              onPress={isSelected ? onPress : () => replyTo(message, chat)}
              onLongPress={onLongPress}
              accessibilityLabel={
                isSelected
                  ? 'Unselect'
                  : `Reply to ${isMine ? 'yourself' : (message.author?.firstName ?? '')}`
              }
            >
              <Icon name="arrow-undo" size={18} color="#87929a" />
            </Touchable>
          )}
        </Animated.View>
      )}
    </Touchable>
  )
})

/**
 * Stays in the row's style the whole time, while `pressed` comes and goes: that way the row eases
 * both down to 0.96 and back to full size.
 */
const spring = {
  transitionProperty: 'transform',
  transitionDuration: 180,
  transitionTimingFunction: 'ease-out',
} as const

/**
 * `mine` only reverses the direction: the same order of children then puts the bubble at the right
 * and the reply button to its left.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 6,
    paddingHorizontal: space.m,
    paddingVertical: 1,
  },
  first: { paddingTop: space.s },
  mine: { flexDirection: 'row-reverse' },
  selected: { backgroundColor: variables.primaryColorOpacity },
  pressed: { transform: [{ scale: 0.96 }] },
  picture: { width: 25 },
  /** It keeps the keyboard's place. */
  hidden: { opacity: 0 },
  reply: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center', alignSelf: 'center' },
})

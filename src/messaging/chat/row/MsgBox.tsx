/*
 * Draws one message's bubble: tail, author, quoted message, content and time, from top to bottom.
 * It holds no state: selection arrives as props, the chat and `view` come from the context, and
 * presses are handed on to the parts inside. What is seen and what is spoken are decided together,
 * so that a name on the screen isn't also read out from the hidden text.
 */
import { StyleSheet, Text, View } from 'react-native'
import { getNameColor, isMesssagesSelected } from '@/core/chat/messageSelection'
import { variables } from '@/core/common/theme'
import { getTimeV1 } from '@/core/common/times'
import { useChat } from '@/messaging/chat/context'
import type { ChatMessageRecord } from '@/records/chat'
import { formOf } from '@/ui/chat/formOf'
import { MsgBoxReply } from '@/ui/chat/MsgBoxReply'
import { space, text } from '@/ui/design'
import { Spoken } from '@/ui/Spoken'
import { textSegments } from '@/ui/textLinks'
import { MsgContent } from './MsgContent'

interface Props {
  message: ChatMessageRecord
  isMine: boolean
  showTail: boolean
  isSelected: boolean
  isSelecting: boolean
  /** What the row does; contents do it too while messages are selected. */
  onPress(): void
  onLongPress(): void
}

/** The bubble of a message, whatever it holds. */
export function MsgBox(props: Props) {
  const { message, isMine, showTail, isSelected, isSelecting, onPress, onLongPress } = props
  const { chat, view } = useChat()
  const { author, replyTo } = message
  // Others' bubbles stay grey when selected. One's own must change, because a selected row takes
  // `primaryColorOpacity` as its background, and the bubble would vanish in it. The tail uses the
  // same value.
  const colour = !isMine ? others : isSelected ? variables.primaryColor : variables.primaryColorOpacity
  const isLink = /website|videoSite/.test(formOf(message))
  const isNamed = showTail && !isMine && chat.kind === 'classroom'
  // `filter` drops the parts that are false: one's own selected message gives "You, Selected", an
  // unselected one under a visible name gives an empty list and no `Spoken`.
  const spoken = [!isNamed && (isMine ? 'You' : fullName(author)), isSelected && 'Selected'].filter(Boolean)
  // The veil must stay last: it lies over a link card while messages are selected, so a tap
  // reaches the row instead of the card. The author's name asks for the selection at the moment of
  // the press, not at the last render.
  return (
    <View
      accessible={isPlain(message)}
      accessibilityState={{ selected: isSelected }}
      style={[
        styles.bubble,
        showTail && (isMine ? styles.tailAtRight : styles.tailAtLeft),
        { backgroundColor: colour },
      ]}
    >
      {showTail && (
        <View
          style={[styles.tail, isMine ? styles.right : styles.left, { borderTopColor: colour }]}
          aria-hidden
        />
      )}
      {spoken.length > 0 && <Spoken>{spoken.join(', ')}</Spoken>}
      {isNamed && (
        <Text
          style={[styles.author, { color: getNameColor(author?.id) }]}
          numberOfLines={1}
          onPress={() => isMesssagesSelected(chat) && onPress()}
          onLongPress={onLongPress}
          suppressHighlighting
        >
          {fullName(author)}
        </Text>
      )}
      {replyTo && (
        <MsgBoxReply
          message={replyTo}
          chat={chat}
          onView={() => view(replyTo)}
          onPress={onPress}
          onLongPress={onLongPress}
        />
      )}
      <MsgContent message={message} onPress={onPress} onLongPress={onLongPress} isSelected={isSelected} />
      <Text style={styles.time}>{getTimeV1(message.time)}</Text>
      {isLink && isSelecting && <View style={styles.veil} />}
    </View>
  )
}

const fullName = (author: ChatMessageRecord['author']) =>
  `${author?.firstName ?? ''} ${author?.lastName ?? ''}`

/** A short text without links is read as one with its author and its time: nothing in it can be pressed. */
const isPlain = (message: ChatMessageRecord) => {
  // For a file, `message` is an object, hence the test for a string. 119 characters still pass,
  // 120 don't: longer texts may be cut by `MsgContent` and then need a press to grow.
  const words = message.body?.message
  return (
    formOf(message) === 'text' &&
    !message.replyTo &&
    typeof words === 'string' &&
    words.length < 120 &&
    textSegments(words).every(({ link }) => !link)
  )
}

const others = '#dde4e4'
const corner = 12

/**
 * The tail is a view without size whose borders form a triangle, 8 high and 6 wide: the top border
 * has the bubble's colour, the side border is transparent. The offset of -6 equals that width, and
 * the bubble's corner there is square so that both meet.
 */
const styles = StyleSheet.create({
  bubble: { minWidth: 90, padding: 3, borderRadius: corner },
  tailAtLeft: { borderTopLeftRadius: 0 },
  tailAtRight: { borderTopRightRadius: 0 },
  tail: { position: 'absolute', top: 0, width: 0, height: 0, borderTopWidth: 8 },
  left: { left: -6, borderLeftWidth: 6, borderLeftColor: 'transparent' },
  right: { right: -6, borderRightWidth: 6, borderRightColor: 'transparent' },
  /** For those who can't see on which side it stands. */
  author: { paddingHorizontal: space.s, paddingTop: 3, fontSize: 13, lineHeight: 18, fontWeight: 'bold' },
  time: {
    ...text.note,
    alignSelf: 'flex-end',
    paddingHorizontal: 6,
    paddingBottom: 2,
    fontSize: 11,
    lineHeight: 14,
    // Readable on each of the bubble's colours.
    color: 'rgba(26,35,41,0.75)',
  },
  veil: { ...StyleSheet.absoluteFill, borderRadius: corner, backgroundColor: 'rgba(255,255,255,0.2)' },
})

/*
 * Draws the quoted message as a coloured stripe, the author's name, a summary line of at most two
 * lines and, where the form has one, a small picture or symbol. The words, icon and picture
 * address come from summaryOf, and formOf decides on the link colour and on what Thumbnail draws.
 * The same row serves a message in the chat and a reply being written; showCloseButton switches
 * between them and changes both the press effect and what a tap does.
 */
import { StyleSheet, Text, View } from 'react-native'
import { sameId } from '@/core/common/ids'
import { getNameColor, getRandomColor, isMesssagesSelected, type ChatKey } from '@/core/chat/messageSelection'
import { auth, useSession } from '@/core/user/session'
import type { ChatMessageRecord } from '@/records/chat'
import { colors, radius, space, text, touch } from '@/ui/design'
import { FileIcon } from '@/ui/files/FileIcon'
import { Icon } from '@/ui/Icon'
import { Picture } from '@/ui/Picture'
import { Touchable } from '@/ui/Touchable'
import { formOf } from './formOf'
import { summaryOf } from './summaryOf'

interface Props {
  message: ChatMessageRecord
  /** The chat whose selection decides what a tap means. */
  chat?: ChatKey
  /** While a reply is being written; a tap then does nothing. */
  showCloseButton?: boolean
  onClosePressed?(): void
  /** Shows the whole message. */
  onView?(): void
  /** What a tap does while messages are selected. */
  onPress?(): void
  onLongPress?(): void
  /** It stands right above the field of an attachment page. */
  fromDocAttachScreen?: boolean
}

/** A quoted message in one row: who wrote it, and what it holds. */
export function MsgBoxReply(props: Props) {
  const { message, chat, showCloseButton, fromDocAttachScreen } = props
  const { author, messageID } = message
  const isMine = useSession(() => sameId(author?.id, auth.id))
  // Missing names become empty strings and trim drops the space left over, so a first name "Ann"
  // alone gives "Ann", and an author without names gives an empty line.
  const name = isMine ? 'You' : `${author?.firstName ?? ''} ${author?.lastName ?? ''}`.trim()
  const { icon, text: line } = summaryOf(message)
  // Matches the forms 'website' and 'videoSite' but not plain 'video'. It looks for part of a
  // name, so a new form containing either word would be coloured as a link too.
  const isLink = /website|videoSite/.test(formOf(message))

  // Selection is asked first, so while messages are selected the tap goes to the caller even when
  // the close button is there. Otherwise that button decides whether onView runs.
  function onPress() {
    if (isMesssagesSelected(chat)) props.onPress?.()
    else if (!showCloseButton) props.onView?.()
  }
  return (
    <View style={[styles.box, fromDocAttachScreen && styles.attached]}>
      <Touchable
        style={styles.quote}
        pressed={showCloseButton ? 'none' : 'fade'}
        onPress={onPress}
        onLongPress={props.onLongPress}
      >
        <View style={[styles.stripe, { backgroundColor: getRandomColor(messageID) }]} />
        <View style={styles.texts}>
          <Text style={[styles.author, { color: getNameColor(author?.id) }]} numberOfLines={1}>
            {name}
          </Text>
          <View style={styles.line}>
            {icon && <Icon name={icon} size={14} color={colors.soft} />}
            <Text style={[text.note, styles.content, isLink && styles.link]} numberOfLines={2}>
              {line}
            </Text>
          </View>
        </View>
        <Thumbnail message={message} />
      </Touchable>
      {showCloseButton && (
        <Touchable style={styles.close} onPress={props.onClosePressed} accessibilityLabel="Drop the reply">
          <Icon name="close" size={20} color={colors.soft} />
        </Touchable>
      )}
    </View>
  )
}

/**
 * A picture address wins over the form, so videos and links share the first branch, and the play
 * sign is added for 'video' alone. Photos, videos and links without an address get nothing, and
 * neither do texts.
 */
function Thumbnail({ message }: { message: ChatMessageRecord }) {
  const form = formOf(message)
  const { icon, thumbnail } = summaryOf(message)
  if (thumbnail) {
    return (
      <View style={styles.thumbnail}>
        <Picture uri={thumbnail} />
        {form === 'video' && <Icon name="play-circle" color="#fff" />}
      </View>
    )
  }
  if (form === 'document') {
    return (
      <View style={styles.thumbnail}>
        <FileIcon type={message.contentType} size={24} />
      </View>
    )
  }
  if (form !== 'voice' && form !== 'audio') return null
  // The icon is certain here because summaryOf gives one to both 'voice' and 'audio'. Another form
  // let through the check above needs an icon there as well.
  return (
    <View style={styles.thumbnail}>
      <View style={styles.badge}>
        <Icon name={icon!} size={18} color="#fff" />
      </View>
    </View>
  )
}

/**
 * Where box and attached are combined, attached comes later in the array, so its zero margin and
 * square lower corners win. The badge is a circle because its radius of 17 is half its side of 34.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    minHeight: 50,
    minWidth: 180,
    marginBottom: space.xs,
    overflow: 'hidden',
    borderRadius: radius.s,
    backgroundColor: colors.ground,
  },
  attached: { marginBottom: 0, borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  quote: { flex: 1, flexDirection: 'row' },
  stripe: { width: 5 },
  texts: { flex: 1, justifyContent: 'center', paddingHorizontal: space.s, paddingVertical: space.xs },
  author: { fontSize: 13, lineHeight: 18, fontWeight: 'bold' },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  content: { flexShrink: 1 },
  link: { color: '#1d6fdc' },
  thumbnail: { width: 45, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  badge: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 17,
    backgroundColor: colors.primary,
  },
  close: { width: touch, alignItems: 'center', justifyContent: 'center' },
})

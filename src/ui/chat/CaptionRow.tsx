/*
 * Lays out the foot of a page that sends a file: a caption field, above it the quoted message and
 * the preview of a link in the caption, and beside it the send button. The caller owns the
 * caption, the answered message and the sending state, and this row reports changes back to it.
 * Only the link preview is worked out here, from the caption as it stands.
 */
import { StyleSheet, TextInput, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { isWeb } from '@/platform/os'
import type { ChatMessageRecord } from '@/records/chat'
import { CircularLoader } from '@/ui/CircularLoader'
import { bareInput, colors, radius, space } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { LinkPreviewCard } from './LinkPreviewCard'
import { MsgBoxReply } from './MsgBoxReply'
import { useLinkPreview } from './useLinkPreview'

interface Props {
  text: string
  onChange(text: string): void
  onFocus?(): void
  /** The message that the file answers. */
  answered: ChatMessageRecord | undefined
  onDropReply(): void
  /**
   * Locks both the field and the button, and puts a loader in place of the icon.
   */
  sending: boolean
  /**
   * Dims and blocks the button alone; the caption can still be written.
   */
  disabled?: boolean
  /**
   * Is given no text: the caller sends the caption that it already holds through `text` and
   * `onChange`.
   */
  onSend(): void
}

/** Under a file that is about to be sent: its caption, and the button that sends both. */
export function CaptionRow(props: Props) {
  const { text, onChange, answered, sending, disabled = false } = props
  const preview = useLinkPreview(text)
  const { bottom } = useSafeAreaInsets()
  return (
    <View style={[styles.foot, { paddingBottom: bottom + space.m }]}>
      <View style={styles.field}>
        {answered && (
          <MsgBoxReply
            message={answered}
            showCloseButton
            fromDocAttachScreen
            onClosePressed={props.onDropReply}
          />
        )}
        <LinkPreviewCard
          urlInfo={preview.shown?.urlInfo}
          fromDocAttachScreen
          replyMessageVisible={!!answered}
          onClosePressed={preview.drop}
        />
        <TextInput
          style={styles.input}
          value={text}
          onChangeText={onChange}
          onFocus={props.onFocus}
          editable={!sending}
          placeholder="Type a message"
          placeholderTextColor={colors.faint}
          accessibilityLabel="Caption"
          multiline
        />
      </View>
      <Touchable
        style={[styles.send, disabled && styles.disabled]}
        onPress={props.onSend}
        disabled={disabled || sending}
        accessibilityLabel="Send"
      >
        {sending ? <CircularLoader color="#fff" /> : <Icon name="send" size={20} color="#fff" />}
      </Touchable>
    </View>
  )
}

/**
 * The button stays at the lower edge while the input grows from 46 to 120 high; the `overflow` of
 * `field` clips the cards inside it to the rounded corners.
 */
const styles = StyleSheet.create({
  foot: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: space.s,
    paddingHorizontal: space.s,
    paddingTop: space.s,
  },
  field: { flex: 1, overflow: 'hidden', borderRadius: radius.l, backgroundColor: colors.surface },
  input: {
    minHeight: 46,
    maxHeight: 120,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
    fontSize: 16,
    lineHeight: 22,
    color: colors.ink,
    ...bareInput,
    // A browser's field grows with its text only when told to.
    ...(isWeb ? { fieldSizing: 'content' } : {}),
  },
  send: {
    width: 46,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 23,
    backgroundColor: colors.primary,
  },
  disabled: { opacity: 0.45 },
})

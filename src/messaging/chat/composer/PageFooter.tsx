/*
 * Draws the bar below a chat: the text field or the recorder, the panels that stack above them,
 * and a button that is either Send or the microphone. The text lives in the chat's draft and not
 * here; the component itself keeps only whether the attach choices are open and whether the field
 * has focus. Typing goes to the draft and returns as the field's value, Send passes that value and
 * the shown link preview to `sendText`, and presses on the microphone go to `useVoice`.
 */
import { useEffect, useRef, useState } from 'react'
import { ScrollView, StyleSheet, Text, TextInput, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useObservable } from '@/core/hubs/hub'
import { replyTo, useSelection } from '@/core/chat/messageSelection'
import { variables } from '@/core/common/theme'
import { MessageAttachments } from '@/messaging/chat/attach/MessageAttachments'
import { SendDocumentMessage } from '@/messaging/chat/attach/SendDocumentMessage'
import { useAttachments } from '@/messaging/chat/attach/useAttachments'
import { useChat } from '@/messaging/chat/context'
import { listenToKeyboard } from '@/platform/keyboard'
import { isWeb } from '@/platform/os'
import { LinkPreviewCard } from '@/ui/chat/LinkPreviewCard'
import { MsgBoxReply } from '@/ui/chat/MsgBoxReply'
import { useLinkPreview } from '@/ui/chat/useLinkPreview'
import { CircularLoader } from '@/ui/CircularLoader'
import { bareInput, colors, radius, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { apiLoaderObservables } from '@/ui/loaders/chat'
import { useFoot } from '@/ui/navigation/foot'
import { useUnsavedWork } from '@/ui/navigation/useUnsavedWork'
import { RecordeAudio } from '@/ui/recorder/RecordeAudio'
import type { RecordedMessageRecord } from '@/ui/recorder/recordedAudio'
import { Touchable } from '@/ui/Touchable'
import { type, useDraft } from './drafts'
import { sendText } from './send'
import { useVoice } from './useVoice'

/** Where people write, speak and attach files. */
export function PageFooter() {
  const { chat, service } = useChat()
  // This belongs to the chat, not to the footer: `sendText` clears it when it sends, and sets it
  // again after a failure unless another message is being answered by then.
  const answered = useSelection(chat).replyTo
  // Includes texts that could not be sent: with `one` given back and `two` typed since, the field
  // holds both, on two lines.
  const message = useDraft(chat)
  const preview = useLinkPreview(message)
  // `attached` can be set before it has any documents, while the picked files are still being
  // read, so `SendDocumentMessage` has to cope with that.
  const { attached, chooseFiles, close } = useAttachments()
  const [attachFabs, setAttachFabs] = useState(false)
  const input = useRef<TextInput>(null)
  const [isFocused, setIsFocused] = useState(false)
  // Android's back button closes the keyboard and leaves the focus where it is.
  useEffect(
    () => listenToKeyboard((top) => setIsFocused(top !== undefined && !!input.current?.isFocused())),
    [],
  )
  // One of these is enough to make it true. Attached files count even while they are being read,
  // as the object is tested and not its documents.
  const voice = useVoice(isFocused || !!message || !!answered || attachFabs || !!attached)
  const insets = useSafeAreaInsets()
  // Below a classroom's chat stand its tabs, which keep clear of the edge themselves.
  const bottom = chat.kind === 'classroom' ? 0 : insets.bottom
  // Serves as `onLayout` of the outer view, so it hears of the new height when the field grows or
  // a panel opens.
  const foot = useFoot(true)
  // Typed text is left out because the draft outlives the page, whereas attached files are held in
  // this component's state and go with it.
  useUnsavedWork(!!attached || voice.isUnsaved, { asks: false })
  useObservable(apiLoaderObservables.getMsgClickedObservable, () => setAttachFabs(false))

  // In any step but `none` the recorder takes the place of the field. The text stays in the draft
  // and shows again afterwards.
  const isVoice = voice.step !== 'none'
  function send() {
    if (isVoice) return void voice.onPressSendAudioMsg()
    // Pressing the button may take the focus away; giving it back keeps the keyboard up for the
    // next message.
    input.current?.focus()
    // Nothing needs to wait here: `sendText` empties the field at once and puts the text back
    // itself if it fails.
    void sendText(chat, service, message, preview.shown)
  }
  function onChangeText(typed: string) {
    setAttachFabs(false)
    // Keys can arrive while this is false, for instance from a hardware keyboard after the one on
    // the screen was closed.
    setIsFocused(true)
    // Passes on the whole content of the field, returned texts included. The draft then decides
    // whether those were edited or had not reached the field yet.
    type(chat, typed)
  }
  // Decides which of the two buttons is hidden. With `hi` in the field and the step at `recording`
  // it is false, so the microphone does not vanish under the finger that holds it.
  const isReady = voice.step === 'recorded' || (!!message && !isVoice)
  // Has to name whatever the scroll area can hold: a panel missing here would not be drawn when it
  // stands alone.
  const isOnTop = attachFabs || answered || preview.shown || voice.isSending
  return (
    <View style={[styles.footer, { paddingBottom: space.s + bottom }]} onLayout={foot}>
      <View style={[styles.column, !!isOnTop && styles.full, isVoice && styles.voice]}>
        {!!isOnTop && (
          <ScrollView style={styles.top} keyboardShouldPersistTaps="always">
            {voice.isSending && <Text style={styles.sending}>Sending…</Text>}
            {attachFabs && (
              <MessageAttachments
                chooseFiles={(kind) => void chooseFiles(kind)}
                onClose={() => setAttachFabs(false)}
              />
            )}
            {answered && (
              <View style={styles.above}>
                <MsgBoxReply
                  message={answered}
                  showCloseButton
                  onClosePressed={() => replyTo(undefined, chat)}
                />
              </View>
            )}
            {preview.shown && (
              <View style={styles.above}>
                <LinkPreviewCard
                  urlInfo={preview.shown.urlInfo}
                  replyMessageVisible={!!answered}
                  onClosePressed={preview.drop}
                />
              </View>
            )}
          </ScrollView>
        )}
        {isVoice ? (
          <View style={styles.row}>
            <RecordeAudio
              screenName="messages"
              audioFile={voice.audioFile}
              onRecordingCompleted={(file) => voice.onRecordingCompleted(file as RecordedMessageRecord)}
              onFailed={voice.onFailed}
            />
            {voice.step === 'recorded' && (
              <Touchable
                style={styles.icon}
                onPress={voice.onDeleteRecordedFile}
                accessibilityLabel="Delete the recording"
              >
                <Icon name="trash-outline" color={colors.danger} />
              </Touchable>
            )}
          </View>
        ) : (
          <View style={styles.row}>
            <TextInput
              ref={input}
              style={styles.input}
              value={message}
              onChangeText={onChangeText}
              onFocus={() => setIsFocused(true)}
              onBlur={() => setIsFocused(false)}
              placeholder="Type a message"
              placeholderTextColor={colors.faint}
              multiline
              accessibilityLabel="Type a message"
            />
            <Touchable
              style={styles.icon}
              onPress={() => setAttachFabs(!attachFabs)}
              accessibilityLabel="Attach"
              accessibilityState={{ expanded: attachFabs }}
            >
              <Icon name="attach" size={26} color={colors.soft} />
            </Touchable>
          </View>
        )}
      </View>
      {/* Both stay: a quick second "Send" on a new button would count as a double tap. */}
      <Touchable
        style={[styles.button, styles.send, !isReady && styles.hidden]}
        onPress={send}
        accessibilityLabel="Send"
      >
        <Icon name="send" size={20} color="#fff" />
      </Touchable>
      <Touchable
        style={[styles.button, voice.step === 'recording' && styles.held, isReady && styles.hidden]}
        {...voice.press}
        onLongPress={() => {
          setAttachFabs(false)
          // The field is about to give way to the recorder, so the flag is cleared here and does
          // not depend on its `onBlur`.
          setIsFocused(false)
          // This handler replaces the one spread from `voice.press` above, since the later
          // property wins, and so must call it itself.
          voice.press.onLongPress()
        }}
        pressRetentionOffset={2000}
        disabled={voice.step === 'ending'}
        accessibilityLabel="Record a voice message"
      >
        {voice.step === 'ending' ? (
          <CircularLoader size="small" color="#fff" />
        ) : (
          <Icon name="mic" size={24} color="#fff" />
        )}
      </Touchable>
      {attached && <SendDocumentMessage attached={attached} onClose={close} />}
    </View>
  )
}

/**
 * Field, icons and buttons share the height 46, which lines up a single line of text with the
 * button beside it. The column's radius of 23 is half of that and gives it round ends, until
 * `full`, later in the style array, overrides it. `hidden` comes last for both buttons for the
 * same reason.
 */
const styles = StyleSheet.create({
  // With little room above the keyboard, it is what stands over the field that gives way.
  footer: {
    // The button that is held reaches over the messages.
    zIndex: 1,
    flexShrink: 1,
    flexDirection: 'row',
    gap: space.s,
    paddingHorizontal: space.s,
    paddingTop: space.s,
  },
  column: { flex: 1, overflow: 'hidden', borderRadius: 23, backgroundColor: colors.ground },
  full: { borderRadius: radius.l, backgroundColor: variables.highlightColor },
  voice: { borderWidth: 1, borderColor: colors.line, backgroundColor: colors.surface },
  top: { flexGrow: 0, flexShrink: 1, marginBottom: space.xs },
  sending: { ...text.small, paddingTop: space.s, paddingHorizontal: space.l },
  above: { padding: space.s, paddingBottom: 0 },
  row: { flexDirection: 'row', alignItems: 'flex-end' },
  input: {
    ...text.body,
    flex: 1,
    minHeight: 46,
    maxHeight: 120,
    paddingLeft: space.l,
    paddingRight: space.xs,
    paddingVertical: space.m,
    ...bareInput,
    // A browser's field grows with its text only when told to.
    ...(isWeb ? { fieldSizing: 'content' } : {}),
  },
  icon: { width: touch, height: 46, alignItems: 'center', justifyContent: 'center' },
  button: {
    alignSelf: 'flex-end',
    width: 46,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: colors.primary,
  },
  send: { paddingLeft: 3 },
  hidden: { display: 'none' },
  held: { transform: [{ scale: 1.25 }] },
})

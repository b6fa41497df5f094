import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef, useState, type ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { failureText, isRefusal } from '@/core/services/failure'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { replyTo, useSelection } from '@/core/chat/messageSelection'
import { showFailure } from '@/core/common/toast'
import { useChat } from '@/messaging/chat/context'
import { hideKeyboard } from '@/platform/keyboard'
import { AnimatingDots } from '@/ui/AnimatingDots'
import { CaptionRow } from '@/ui/chat/CaptionRow'
import { touch } from '@/ui/design'
import { ProgressRing } from '@/ui/files/ProgressRing'
import { useUpload } from '@/ui/files/useUpload'
import { Icon } from '@/ui/Icon'
import { KeyboardAvoider } from '@/ui/KeyboardAvoider'
import { PageBackIcon } from '@/ui/media/PageBackIcon'
import { Modal } from '@/ui/Modal'
import { Touchable } from '@/ui/Touchable'
import { AttachmentPreview } from './AttachmentPreview'
import { ImageHorizontalList } from './ImageHorizontalList'
import { sendFile } from './sendFile'
import type { Attached, Attachment } from './useAttachments'

interface Props {
  attached: Attached
  onClose(): void
}

/** It makes room for a page that opens above the chat, and is there again afterwards. */
function Cover({ onClose, children, ...rest }: { question: string; onClose(): void; children: ReactNode }) {
  return (
    <Modal
      {...rest}
      visible={useIsFocused()}
      animationType="fade"
      onRequestClose={onClose}
      onForceCloseModal={onClose}
      statusBarTranslucent
      navigationBarTranslucent
      supportedOrientations={['portrait', 'landscape']}
    >
      <View style={styles.page}>
        {children}
        <PageBackIcon onPress={onClose} />
      </View>
    </Modal>
  )
}

/** Over the chat: what has been picked, with a caption for each file, until it is sent. */
export function SendDocumentMessage({ attached, onClose: hide }: Props) {
  const { kind } = attached
  const open = useChat()
  const { chat } = open
  const answered = useSelection(chat).replyTo
  const [left, setLeft] = useState<readonly Attachment[]>()
  const documents = left ?? attached.documents ?? []
  const [captions, setCaptions] = useState(new Map<Attachment, string>())
  const [index, setIndex] = useState(0)
  const [sendingFile, setSendingFile] = useState(1)
  const shown = documents[Math.min(index, documents.length - 1)]
  const upload = useUpload(documents.length > 1 ? 'photos' : (shown?.name ?? ''))
  const { top } = useSafeAreaInsets()

  const isOpen = useRef(true)
  useEffect(() => {
    isOpen.current = true
    return () => void (isOpen.current = false)
  }, [])

  function onClose() {
    replyTo(undefined, chat)
    hide()
  }
  async function send() {
    ClassroomPageObservables.triggerMedialPlaybackStateObservable(true)
    const sent = new Set<Attachment>()
    let isCancelled = () => false
    const isDone = await upload.run(async (uploading) => {
      isCancelled = () => uploading.signal.aborted
      for (const [at, file] of documents.entries()) {
        // Whoever leaves lets the file under way arrive, but no further one.
        if (!isOpen.current) return
        setSendingFile(at + 1)
        const caption = captions.get(file) ?? ''
        try {
          await sendFile({ kind, file, caption, replyTo: answered?.messageID }, open, uploading)
        } catch (error) {
          // What the server refuses it refuses again: the others go on.
          if (!isRefusal(error) || !isOpen.current || isCancelled()) throw error
          showFailure(failureText(error))
        }
        sent.add(file)
      }
      return true
    }, documents.length)
    if (!isOpen.current) return
    if (isDone || isCancelled()) return onClose()
    // What has arrived isn't sent again.
    setLeft(documents.filter((file) => !sent.has(file)))
    setIndex(0)
  }
  if (!shown) {
    return (
      <Cover question="none yet" onClose={onClose}>
        <View style={styles.loading}>
          <Text style={styles.word}>Loading</Text>
          <AnimatingDots animationDelay={150} />
        </View>
      </Cover>
    )
  }
  return (
    <Cover question="send?" onClose={onClose}>
      <KeyboardAvoider style={styles.page}>
        <View style={styles.page} onTouchStart={hideKeyboard}>
          <AttachmentPreview kind={kind} file={shown} />
        </View>
        {kind === 'photos' && (
          <ImageHorizontalList documents={documents} selectedImageIndex={index} onPress={setIndex} />
        )}
        <CaptionRow
          text={captions.get(shown) ?? ''}
          onChange={(text) => setCaptions(new Map(captions).set(shown, text))}
          onFocus={() => ClassroomPageObservables.triggerMedialPlaybackStateObservable(true)}
          answered={answered}
          onDropReply={() => replyTo(undefined, chat)}
          sending={upload.running}
          onSend={() => void send()}
        />
        {kind === 'photos' && documents.length > 1 && !upload.running && (
          <Touchable
            style={[styles.remove, { top: top + 5 }]}
            onPress={() => {
              setLeft(documents.filter((file) => file !== shown))
              setIndex(Math.min(index, documents.length - 2))
            }}
            accessibilityLabel="Remove this photo"
          >
            <Icon name="trash-outline" color="#fff" />
          </Touchable>
        )}
        {upload.running && (
          <View style={styles.sending}>
            <ProgressRing percent={upload.percent} onCancel={upload.cancel} />
            <Text style={styles.word}>{`${sendingFile}/${documents.length}`}</Text>
          </View>
        )}
      </KeyboardAvoider>
    </Cover>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#000' },
  loading: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  word: { fontSize: 18, color: '#fff' },
  remove: {
    position: 'absolute',
    right: 8,
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: touch / 2,
    backgroundColor: 'rgba(0,0,0,0.35)',
  },
  sending: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    backgroundColor: 'rgba(0,0,0,0.55)',
  },
})

import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useObservable } from '@/core/hubs/hub'
import { MessageAttachObservables } from '@/core/hubs/messageAttachObservables'
import { hideKeyboard } from '@/platform/keyboard'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { CaptionRow } from '@/ui/chat/CaptionRow'
import { ProgressRing } from '@/ui/files/ProgressRing'
import { useUpload } from '@/ui/files/useUpload'
import { KeyboardAvoider } from '@/ui/KeyboardAvoider'
import { PageBackIcon } from '@/ui/media/PageBackIcon'
import { useMoves } from '@/ui/navigation/useMoves'
import { useUnsavedWork } from '@/ui/navigation/useUnsavedWork'
import type { ScreenProps } from '@/ui/navigation/routes'
import { closeWithCamera } from './closeWithCamera'
import { dropReply } from './dropReply'
import { sendPhoto } from './sendPhoto'
import { ZoomedPhoto } from './ZoomedPhoto'

/** Shows a photo just taken for a chat, takes a caption, and sends both. */
export function MediaPage({ navigation, route }: ScreenProps<'MediaPage'>) {
  const moves = useMoves()
  const { path, classroomId, messageOfaChat = false } = route.params
  const [messageText, setMessageText] = useState('')
  const [messageToReply, setMessageToReply] = useState(route.params.messageToReply)
  const upload = useUpload('photo')
  const [sends, setSends] = useState(0)
  // Its own button leaves without a question, but a notification opens above it.
  useUnsavedWork(true, { asks: false })
  useObservable(MessageAttachObservables.getClearSelectedMessageToReplyObservable, () =>
    setMessageToReply(undefined),
  )

  async function send() {
    if (classroomId === undefined) return
    setSends(sends + 1)
    const message = await upload.run((uploading) =>
      sendPhoto(
        {
          path,
          chatID: classroomId,
          isPersonal: messageOfaChat,
          replyTo: messageToReply?.messageID,
          description: messageText,
        },
        uploading,
      ),
    )
    if (!message) return
    if (navigation.isFocused()) dropReply({ classroomId, messageOfaChat })
    closeWithCamera(navigation, route.key)
  }

  return (
    <KeyboardAvoider style={styles.page}>
      <AppStatusBar backgroundColor="#000" />
      <View style={styles.photo} onTouchStart={hideKeyboard}>
        {/* Sending it shows the whole photo again. */}
        <ZoomedPhoto key={sends} path={path} />
      </View>
      <CaptionRow
        text={messageText}
        onChange={setMessageText}
        answered={messageToReply}
        onDropReply={() => dropReply({ classroomId, messageOfaChat })}
        sending={upload.running}
        onSend={() => void send()}
      />
      {upload.running && (
        <View style={styles.sending}>
          <ProgressRing percent={upload.percent} onCancel={upload.cancel} />
        </View>
      )}
      <PageBackIcon onPress={() => moves.close()} />
    </KeyboardAvoider>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#000' },
  photo: { flex: 1 },
  sending: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
})

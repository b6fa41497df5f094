import { useState } from 'react'
import { StyleSheet, TextInput, View } from 'react-native'
import { videoSiteHost } from '@/core/env'
import { useObservable } from '@/core/hub'
import { MessageAttachObservables } from '@/core/hubs/messageAttachObservables'
import { hideKeyboard } from '@/platform/keyboard'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { PostWebisteUrlInfo, PostYoutubeUrlInfo } from '@/ui/chat/LinkCards'
import { MsgBoxReply } from '@/ui/chat/MsgBoxReply'
import { useLinkPreview } from '@/ui/chat/useLinkPreview'
import { CircularLoader } from '@/ui/CircularLoader'
import { bareInput, colors, radius, space } from '@/ui/design'
import { ProgressRing } from '@/ui/files/ProgressRing'
import { useUpload } from '@/ui/files/useUpload'
import { Icon } from '@/ui/Icon'
import { KeyboardAvoider } from '@/ui/KeyboardAvoider'
import { PageBackIcon } from '@/ui/media/PageBackIcon'
import { closePage } from '@/ui/navigation/moves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Touchable } from '@/ui/Touchable'
import { closeWithCamera } from './closeWithCamera'
import { dropReply } from './dropReply'
import { useSafeAreaPadding } from './layout'
import { sendPhoto } from './sendPhoto'
import { ZoomedPhoto } from './ZoomedPhoto'

/** Shows a photo just taken for a chat, takes a caption, and sends both. */
export function MediaPage({ navigation, route }: ScreenProps<'MediaPage'>) {
  const { path, classroomId, messageOfaChat = false } = route.params
  const [messageText, setMessageText] = useState('')
  const [messageToReply, setMessageToReply] = useState(route.params.messageToReply)
  const preview = useLinkPreview()
  const upload = useUpload()
  const [sends, setSends] = useState(0)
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
    if (message) closeWithCamera(navigation, route.key)
  }

  const { paddingBottom } = useSafeAreaPadding()
  const Card = preview.urlInfo?.hostName === videoSiteHost ? PostYoutubeUrlInfo : PostWebisteUrlInfo
  return (
    <KeyboardAvoider style={styles.page}>
      <AppStatusBar backgroundColor="#000" />
      <View style={styles.photo} onTouchStart={hideKeyboard}>
        {/* Sending it shows the whole photo again. */}
        <ZoomedPhoto key={sends} path={path} />
      </View>
      <View style={[styles.foot, { paddingBottom }]}>
        <View style={styles.field}>
          {messageToReply && (
            <MsgBoxReply
              message={messageToReply}
              showCloseButton
              fromDocAttachScreen
              onClosePressed={() => dropReply({ classroomId, messageOfaChat })}
            />
          )}
          {preview.urlInfo && (
            <Card
              urlInfo={preview.urlInfo}
              rowView
              fromDocAttachScreen
              replyMessageVisible={!!messageToReply}
              onClosePressed={preview.drop}
            />
          )}
          <TextInput
            style={styles.input}
            value={messageText}
            onChangeText={(text) => {
              setMessageText(text)
              preview.onChange(text)
            }}
            placeholder="Type a message"
            placeholderTextColor={colors.faint}
            multiline
            selectTextOnFocus
          />
        </View>
        <Touchable style={styles.send} onPress={send} disabled={upload.running} accessibilityLabel="Send">
          {upload.running ? <CircularLoader color="#fff" /> : <Icon name="send" size={20} color="#fff" />}
        </Touchable>
      </View>
      {upload.running && (
        <View style={styles.sending}>
          <ProgressRing percent={upload.percent} onCancel={upload.cancel} />
        </View>
      )}
      <PageBackIcon onPress={() => closePage(navigation, route.key)} />
    </KeyboardAvoider>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#000' },
  photo: { flex: 1 },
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
  },
  send: {
    width: 46,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 23,
    backgroundColor: colors.primary,
  },
  sending: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
})

/*
 * Draws sample chat messages as quoted replies and one sample link as cards, with and without
 * `rowView` and an image. The samples are constants completed by `message`, which supplies the id,
 * type and author. The question is exported too, so that another page can reply to it.
 */
import { StyleSheet, View } from 'react-native'
import { ChannelMsgType } from '@/core/common/enums'
import { defaultGateway } from '@/platform/gateway'
import type { ChatMessageRecord } from '@/records/chat'
import { PostWebisteUrlInfo, PostYoutubeUrlInfo } from '@/ui/chat/LinkCards'
import { MsgBoxReply } from '@/ui/chat/MsgBoxReply'
import { space } from '@/ui/design'

const file = {
  originalFile: `${defaultGateway}/files/board.jpg`,
  thumbnail: `${defaultGateway}/files/board.jpg`,
}
/**
 * Has no image of its own; places that need one add it in a copy.
 */
const link = {
  url: 'https://maths.example.org/parabola',
  hostName: 'maths.example.org',
  title: 'Play with a parabola',
  description: 'Drag a, b and c and watch what the curve does.',
}
/**
 * `more` comes last, so the website sample can replace the default message type.
 */
const message = (messageID: number, more: Partial<ChatMessageRecord>): ChatMessageRecord => ({
  messageID,
  messageType: ChannelMsgType.MESSAGE,
  author: { id: messageID, firstName: 'Arjun', lastName: 'Menon' },
  ...more,
})
export const question = message(0, {
  contentType: 'text/plain',
  body: { message: 'Has anybody solved the third one? I always get 12 where the book says 14.' },
})
/**
 * These lack ids until they are drawn: index 0 becomes message 1, since 0 belongs to the question.
 * For attachments `body.message` is the pair of file addresses, not a text.
 */
const files: Partial<ChatMessageRecord>[] = [
  { contentType: 'image/jpeg', body: { message: file } },
  { contentType: 'video/mp4', body: { message: file, duration: 45 } },
  { contentType: 'audio/mpeg', body: { message: file, duration: 12 } },
  { contentType: 'application/pdf', body: { message: file, document: true, fileName: 'Worksheet 4.pdf' } },
  { messageType: ChannelMsgType.WEBSITE_LINK_MSG, urlInfo: { ...link, image: file.thumbnail } },
]

export function Messages() {
  return (
    <View style={styles.page}>
      <MsgBoxReply message={question} showCloseButton />
      {files.map((more, at) => (
        <MsgBoxReply key={at} message={message(at + 1, more)} />
      ))}
      <PostWebisteUrlInfo rowView urlInfo={link} />
      <PostYoutubeUrlInfo rowView urlInfo={{ ...link, image: file.thumbnail }} />
      <PostWebisteUrlInfo urlInfo={link} />
      <PostYoutubeUrlInfo
        text={`Watch *this* before Monday: ${link.url}`}
        urlInfo={{ ...link, image: file.thumbnail }}
      />
    </View>
  )
}

const styles = StyleSheet.create({ page: { gap: space.s } })

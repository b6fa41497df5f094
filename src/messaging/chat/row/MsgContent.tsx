/*
 * Picks the component for a message by its form and hands it what it needs. Links get a card,
 * files get their own component with the description below, and texts go to `Words`. `GrowContext`
 * is passed on to cards and texts, whose height can change under the finger.
 */
import { use } from 'react'
import { View } from 'react-native'
import { GrowContext } from '@/messaging/chat/context'
import { MessageDocumentItem } from '@/messaging/chat/files/MessageDocumentItem'
import { VoiceMessagePlaying } from '@/messaging/chat/voice/VoiceMessagePlaying'
import type { ChatMessageRecord } from '@/records/chat'
import { formOf } from '@/ui/chat/formOf'
import { PostWebisteUrlInfo, PostYoutubeUrlInfo } from '@/ui/chat/LinkCards'
import { ClickableTextTruncate } from '@/ui/ClickableTextTruncate'
import { PhotoContent } from './PhotoContent'
import { VideoContent } from './VideoContent'

export interface ContentProps {
  message: ChatMessageRecord
  /** What a tap does while messages are selected. */
  onPress?(): void
  onLongPress?(): void
  isSelected?: boolean
  /** In the pop-up of a quoted message: closes it. */
  onClose?(): void
}

const cards = { website: PostWebisteUrlInfo, videoSite: PostYoutubeUrlInfo }
/**
 * Has to name each form that `MsgContent` doesn't treat by itself, since it is indexed with
 * whatever is left. Voice messages and sent sounds share one player.
 */
const files = {
  photo: PhotoContent,
  video: VideoContent,
  voice: VoiceMessagePlaying,
  audio: VoiceMessagePlaying,
  document: MessageDocumentItem,
}

/** What a message holds, in the form that goes with it. */
export function MsgContent(props: ContentProps) {
  const { message, onLongPress } = props
  const onGrow = use(GrowContext)
  const { body = {}, urlInfo } = message
  const words = typeof body.message === 'string' ? body.message : ''
  const form = formOf(message)
  if (form === 'none') return null
  // Without `urlInfo` there is nothing to put on a card: the code falls through to the end and
  // shows the words as a plain text.
  if (form === 'website' || form === 'videoSite') {
    const Card = cards[form]
    if (urlInfo) return <Card urlInfo={urlInfo} text={words} onGrow={onGrow} onLongPress={onLongPress} />
  } else if (form !== 'text') {
    const File = files[form]
    return (
      <>
        <File {...props} />
        <Words size={14} onLongPress={onLongPress}>
          {body.description}
        </Words>
      </>
    )
  }
  return (
    <Words size={15} onLongPress={onLongPress}>
      {words}
    </Words>
  )
}

interface WordsProps {
  children?: string
  size: number
  onLongPress?(): void
}

function Words({ children, size, onLongPress }: WordsProps) {
  const onGrow = use(GrowContext)
  // A file without a description ends here, so no empty padded box is left below it.
  if (!children) return null
  return (
    <View style={{ paddingHorizontal: 5 }}>
      <ClickableTextTruncate
        text={children}
        numberOfLines={10}
        fontSize={size}
        formatText
        onGrow={onGrow}
        onLongPress={onLongPress}
      />
    </View>
  )
}

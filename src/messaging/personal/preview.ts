/*
 * Turns a chat's last message into an optional icon and a short text, chosen by what `formOf`
 * returns. Written messages and links show their own words, recordings their duration, and other
 * files a fixed word.
 */
import { convertDuration } from '@/core/common/durations'
import type { ChatMessageRecord } from '@/records/chat'
import { formOf } from '@/ui/chat/formOf'
import type { IconName } from '@/ui/Icon'

interface Preview {
  icon?: IconName
  text: string
  /** The chat's markup applies. */
  isMarked?: boolean
}

/** The last message of a chat, in one line of the list. */
export function previewOf(message: ChatMessageRecord): Preview {
  // A message without a body, or with words that are not a string, gives an empty text.
  const { message: words, duration } = message.body ?? {}
  const text = typeof words === 'string' ? words : ''
  switch (formOf(message)) {
    case 'text':
      return { text, isMarked: true }
    case 'website':
    case 'videoSite':
      return { text }
    case 'photo':
      return { icon: 'camera', text: 'Photo' }
    case 'video':
      return { icon: 'videocam', text: 'Video' }
    case 'voice':
    case 'audio':
      return { icon: 'mic', text: convertDuration(duration) }
    case 'document':
      return { icon: 'document', text: 'Document' }
    case 'none':
      return { text: '' }
  }
}

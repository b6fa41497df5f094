/*
 * Reduces a message to a line of text with an optional icon and picture address, choosing by the
 * form that formOf gives. Missing parts fall back to a general label or an empty string, so the
 * text is a string in each case.
 */
import { getDuration } from '@/core/common/durations'
import type { ChatMessageRecord } from '@/records/chat'
import type { IconName } from '@/ui/Icon'
import { formOf } from './formOf'

export interface Summary {
  icon?: IconName
  text: string
  /** The address of a picture. */
  thumbnail?: string
}

/** A message in one line, as a quote shows it. */
export function summaryOf(message: ChatMessageRecord): Summary {
  const { body = {}, urlInfo } = message
  // The message field holds either the words of a text or an object with a thumbnail, so each use
  // checks which one it has.
  const file = typeof body.message === 'object' ? body.message : undefined
  const length = getDuration(body.duration ?? 0)
  const caption = body.description
  switch (formOf(message)) {
    case 'website':
    case 'videoSite':
      return { text: urlInfo?.url ?? '', thumbnail: urlInfo?.image }
    case 'text':
      return { text: typeof body.message === 'string' ? body.message : '' }
    case 'photo':
      // An empty caption counts as none because of ||, so the quote then says "Photo".
      return { icon: 'camera', text: caption || 'Photo', thumbnail: file?.thumbnail }
    case 'video':
      return { icon: 'videocam', text: caption || `Video (${length})`, thumbnail: file?.thumbnail }
    case 'voice':
      return { icon: 'mic', text: caption || `Audio (${length})` }
    case 'audio':
      return { icon: 'headset', text: caption || `Audio (${length})` }
    case 'document':
      // Without a caption the file name stands in, and without both the line is empty.
      return { icon: 'document', text: caption || (body.fileName ?? '') }
    case 'none':
      return { text: '' }
  }
}

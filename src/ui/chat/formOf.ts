/*
 * Sorts a message into one form, first by message type and then by parts of its content type. The
 * first match wins, and an ordinary message without a content type or document ends as 'none'.
 */
import { ChannelMsgType } from '@/core/common/enums'
import type { ChatMessageRecord } from '@/records/chat'

export type MessageForm =
  | 'text'
  | 'photo'
  | 'video'
  | 'voice'
  | 'audio'
  | 'document'
  | 'website'
  | 'videoSite'
  | 'none'

/** What a message is drawn as. A document is one before its content is looked at. */
export function formOf({ messageType, contentType = '', body }: ChatMessageRecord): MessageForm {
  if (messageType === ChannelMsgType.WEBSITE_LINK_MSG) return 'website'
  if (messageType === ChannelMsgType.YOUTUBE_LINK_MSG) return 'videoSite'
  if (messageType !== ChannelMsgType.MESSAGE) return 'none'
  // With "audio/mpeg" a document becomes 'audio'; the same type without one falls through to
  // 'voice'.
  if (body?.document) return contentType.includes('audio') ? 'audio' : 'document'
  if (contentType.includes('text')) return 'text'
  if (contentType.includes('image')) return 'photo'
  if (contentType.includes('video')) return 'video'
  return contentType.includes('audio') ? 'voice' : 'none'
}

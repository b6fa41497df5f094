import type { ChatMessageRecord } from '@/records/chat'
import type { PickedFileRecord } from '@/records/common'
import { pair, signal } from './hub'

/** What the chats, the attachment composer and the camera pages tell each other. */
export const MessageAttachObservables = {
  ...pair<boolean>()('getShowPreviewScreenObservables', 'triggerShowPreviewScreenObservables'),
  ...pair<ChatMessageRecord | undefined>()(
    'getSelectedMessageToReplyObservable',
    'triggerSelectedMessageToReplyObservable',
  ),
  ...pair<ChatMessageRecord>()(
    'getSelectedMessageToViewObservable',
    'triggerSelectedMessageToViewObservable',
  ),
  ...pair<{ type: string; documents: PickedFileRecord[] }>()(
    'getSelectedAttachmentFileMessageObservable',
    'triggerSelectedAttachmentFileMessageObservable',
  ),
  ...signal('getClearSelectedMessageToReplyObservable', 'triggerClearSelectedMessageToReplyObservable'),
  ...signal('getMsgAttachmentSavedToStorageObservable', 'triggerMsgAttachmentSavedToStorageObsevable'),
}

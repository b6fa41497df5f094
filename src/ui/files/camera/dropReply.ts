import { MessageAttachObservables } from '@/core/hubs/messageAttachObservables'
import { replyTo } from '@/core/chat/messageSelection'
import type { AppParams } from '@/ui/navigation/routes'

type Place = Pick<AppParams['MediaPage'], 'classroomId' | 'messageOfaChat'>

/** The next message answers none: tells every page that lies open, and the chat that the photo is for. */
export function dropReply({ classroomId, messageOfaChat }: Place = {}) {
  MessageAttachObservables.triggerClearSelectedMessageToReplyObservable(true)
  if (classroomId !== undefined)
    replyTo(undefined, { kind: messageOfaChat ? 'personal' : 'classroom', id: classroomId })
}

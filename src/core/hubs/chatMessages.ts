import { sameId } from '@/core/common/ids'
import type { ChatMessageRecord } from '@/records/chat'
import type { Id } from '@/records/common'
import { observables } from './observables'
import { personalChatObervables } from './personalChatObervables'

interface Chat {
  kind: 'classroom' | 'personal'
  id: Id
}

export interface ChatEvent {
  message: ChatMessageRecord
  /** It was deleted. */
  gone?: boolean
}

/** One's own messages in a chat and those of others, each perhaps more than once. */
export function listenToChat({ kind, id }: Chat, heard: (event: ChatEvent) => void): () => void {
  const subscription =
    kind === 'classroom'
      ? observables.getClassroomMessageObservable().subscribe(({ channelID, message }) => {
          if (sameId(channelID, id)) heard({ message, gone: message.delete })
        })
      : personalChatObervables
          .getPersonalUserChatMessageObservable()
          .subscribe(({ chatID, message, delete: gone }) => {
            if (sameId(chatID, id)) heard({ message, gone })
          })
  return () => subscription.unsubscribe()
}

/** Tells all pages of a message that was sent from here. */
export function tellChat({ kind, id }: Chat, message: ChatMessageRecord) {
  if (kind === 'classroom') observables.triggerClassroomMessageObservable({ channelID: id, message })
  else personalChatObervables.triggerPersonalUserChatMessageObservable({ chatID: id, message, delete: false })
}

import { getReplyTo, replyTo, type ChatKey } from '@/core/messageSelection'
import { sessionNumber } from '@/core/session'
import type { ChatService } from '@/messaging/chat/target'
import { giveBack, type } from './drafts'

/** A request that hangs holds the next message up no longer than this. */
const patience = 3000

const last = new Map<string, Promise<unknown>>()

/** Runs the requests of a chat one after the other, so that messages arrive in the order in which they were written. */
async function inTurn<T>({ kind, id }: ChatKey, request: () => Promise<T>): Promise<T> {
  const chat = `${kind}/${id}`
  const before = last.get(chat)
  const run = (async () => {
    if (before) await Promise.race([before, new Promise((resolve) => setTimeout(resolve, patience))])
    return request()
  })()
  last.set(
    chat,
    run.catch(() => undefined),
  )
  return run
}

/** Sends the text in the field and empties it; a text that can't be sent comes back, with the message it answers. */
export async function sendText(chat: ChatKey, service: ChatService, message: string) {
  const session = sessionNumber
  const isOver = () => session !== sessionNumber
  const answered = getReplyTo(chat)
  type(chat, '')
  replyTo(undefined, chat)
  const isStored = await inTurn(
    chat,
    async () => isOver() || service.sendText({ message, replyTo: answered?.messageID ?? '' }),
  )
  if (isStored || isOver()) return
  giveBack(chat, message)
  if (answered && !getReplyTo(chat)) replyTo(answered, chat)
}

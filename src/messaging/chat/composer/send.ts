import { videoSiteHost } from '@/core/services/env'
import { getReplyTo, replyTo, type ChatKey } from '@/core/common/messageSelection'
import { sessionNumber } from '@/core/user/session'
import type { ChatService } from '@/messaging/chat/target'
import type { LinkPreview } from '@/ui/chat/useLinkPreview'
import { giveBack, type } from './drafts'

/** A request that hangs holds the next message up no longer than this. */
const patience = 3000

const last = new Map<string, Promise<unknown>>()

/** Runs the requests of a chat one after the other, so that messages arrive in the order in which they were written. */
async function inTurn<T>({ kind, id }: ChatKey, request: () => Promise<T>): Promise<T> {
  const chat = `${kind}/${id}`
  const before = last.get(chat)
  const run = (async () => {
    let timer: ReturnType<typeof setTimeout> | undefined
    const late = new Promise((resolve) => (timer = setTimeout(resolve, patience)))
    await Promise.race([before, late])
    clearTimeout(timer)
    return request()
  })()
  last.set(
    chat,
    run.catch(() => undefined),
  )
  return run
}

/**
 * Sends the text in the field, with the link whose preview stands above it, and empties the field. A text that
 * can't be sent comes back, with the message it answers; resolves with whether it was sent.
 */
export async function sendText(
  chat: ChatKey,
  service: ChatService,
  message: string,
  preview?: LinkPreview,
): Promise<boolean> {
  const session = sessionNumber
  const isOver = () => session !== sessionNumber
  const answered = getReplyTo(chat)
  const text = { message, replyTo: answered?.messageID ?? '' }
  type(chat, '')
  replyTo(undefined, chat)
  const isStored = await inTurn(chat, async () => {
    if (isOver()) return false
    if (!preview) return service.sendText(text)
    const { description, hostName, image, title } = preview.urlInfo
    const link = { ...text, message: message.trim(), description, hostName, image, title, url: preview.link }
    return hostName === videoSiteHost ? service.sendVideoSiteLink(link) : service.sendWebsiteLink(link)
  })
  if (isStored || isOver()) return true
  giveBack(chat, message)
  if (answered && !getReplyTo(chat)) replyTo(answered, chat)
  return false
}

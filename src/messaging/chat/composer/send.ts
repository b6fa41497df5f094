import type { TextMessage } from '@/api/classroomChat'
import { getReplyTo, replyTo, type ChatKey } from '@/core/chat/messageSelection'
import { failuresSoFar, forgetFailures, showFailure } from '@/core/common/toast'
import { videoSiteHost } from '@/core/services/env'
import { somethingWrong } from '@/core/services/failure'
import { sessionNumber } from '@/core/user/session'
import type { ChatService } from '@/messaging/chat/target'
import type { LinkPreview } from '@/ui/chat/useLinkPreview'
import { giveBack, hasArrived, letGo } from './drafts'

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

/** So long a text may be on its way before it comes back into the field. */
const longest = 30_000

/**
 * Sends the text in the field, with the link whose preview stands above it, and empties the field. A text that
 * can't be sent comes back, with the message it answers.
 */
export async function sendText(
  chat: ChatKey,
  service: ChatService,
  message: string,
  preview?: LinkPreview,
): Promise<void> {
  const session = sessionNumber
  const isOver = () => session !== sessionNumber
  const failures = failuresSoFar()
  const answered = getReplyTo(chat)
  const text = { message, replyTo: answered?.messageID ?? '' }
  const sent = letGo(chat, { text: message, replyTo: text.replyTo })
  replyTo(undefined, chat)
  const request = inTurn(chat, async () => {
    if (isOver()) return
    const stored = await (preview ? sendLink(service, text, preview) : service.sendText(text))
    if (isOver()) return
    hasArrived(chat, sent, stored?.messageID)
    forgetFailures(failures)
    if (stored) service.tell(stored)
  })
  let timer: ReturnType<typeof setTimeout> | undefined
  const late = new Promise<never>((_, reject) => (timer = setTimeout(reject, longest)))
  try {
    await Promise.race([request, late])
  } catch {
    if (isOver() || !giveBack(chat, sent)) return
    showFailure(somethingWrong)
    if (answered && !getReplyTo(chat)) replyTo(answered, chat)
  } finally {
    clearTimeout(timer)
  }
}

function sendLink(service: ChatService, { message, replyTo }: TextMessage, { urlInfo, link }: LinkPreview) {
  const { description, hostName, image, title } = urlInfo
  const body = { message: message.trim(), replyTo, description, hostName, image, title, url: link }
  return hostName === videoSiteHost ? service.sendVideoSiteLink(body) : service.sendWebsiteLink(body)
}

import { useSyncExternalStore } from 'react'
import type { ChatKey } from '@/core/chat/messageSelection'
import { forgetFailures } from '@/core/common/toast'
import { subject } from '@/core/hubs/hub'
import { keepSentTexts, readSentTexts } from '@/core/kept/sentTexts'
import { onNewUser } from '@/core/user/session'
import { isStoredAs, timeOf, type Messages } from '@/messaging/chat/order'
import type { SentTextRecord } from '@/records/chat'

/**
 * What stands in the field of a chat, and what has left it but isn't known to have arrived. It outlives the page: a
 * message may fail after the user has left it. What was sent outlives the app, too.
 */
interface Draft {
  /** In their order. Those with `isBack` stand in the field again. */
  sent: readonly SentTextRecord[]
  typed: string
}

const empty: Draft = { sent: [], typed: '' }
const drafts = new Map<string, Draft>()
const changes = subject<void>(false)
const nameOf = ({ kind, id }: ChatKey) => `${kind}/${id}`

/** The messages that each open chat has shown last. */
const shown = new Map<string, Messages>()
/** Messages that a sent text has turned out to be. */
const known = new Set<string>()

let restored = false
onNewUser(() => {
  for (const held of [drafts, shown, known]) held.clear()
  restored = false
})

function change(chat: string, draft: Draft) {
  const before = drafts.get(chat) ?? empty
  drafts.set(chat, draft)
  changes.publish()
  if (before.sent !== draft.sent) keepSentTexts(chat, draft.sent)
}

/** What an earlier run of the app has sent without hearing of it. */
async function restore() {
  if (restored) return
  restored = true
  for (const [chat, sent] of Object.entries(await readSentTexts())) {
    if (!sent.length) continue
    const draft = drafts.get(chat) ?? empty
    drafts.set(chat, { ...draft, sent: [...sent.map((text) => ({ ...text, isBack: true })), ...draft.sent] })
    recognise(chat)
  }
  changes.publish()
}

function subscribe(changed: () => void) {
  const subscription = changes.source.subscribe(changed)
  void restore()
  return () => subscription.unsubscribe()
}

/** Who only follows what was sent isn't drawn anew at every key. */
function useDraftPart<K extends keyof Draft>(chat: ChatKey, part: K): Draft[K] {
  const read = () => (drafts.get(nameOf(chat)) ?? empty)[part]
  return useSyncExternalStore(subscribe, read, read)
}

/** The text in the field. */
export function useDraft(chat: ChatKey): string {
  const typed = useDraftPart(chat, 'typed')
  const back = useDraftPart(chat, 'sent').flatMap(({ isBack, text }) => (isBack ? [text] : []))
  return [...back, ...(typed ? [typed] : [])].join('\n')
}

/** The texts that are on their way. */
export const useSentTexts = (chat: ChatKey): readonly SentTextRecord[] =>
  useDraftPart(chat, 'sent').filter(({ isBack }) => !isBack)

export function type(chat: ChatKey, typed: string) {
  const { sent } = drafts.get(nameOf(chat)) ?? empty
  const left = sent.some(({ isBack }) => isBack) ? sent.filter(({ isBack }) => !isBack) : sent
  change(nameOf(chat), { sent: left, typed })
}

/** Empties the field: its text is on its way. */
export function letGo(chat: ChatKey, message: Pick<SentTextRecord, 'text' | 'replyTo'>): SentTextRecord {
  type(chat, '')
  const name = nameOf(chat)
  const messages = shown.get(name)
  const newest = messages?.[0]
  const text: SentTextRecord = {
    ...message,
    after: messages && { time: newest ? timeOf(newest) : 0, id: newest?.messageID },
  }
  const { sent, typed } = drafts.get(name)!
  change(name, { sent: [...sent, text], typed })
  return text
}

/** Puts a text that could not be sent before whatever has been typed since; false when it has arrived after all. */
export function giveBack(chat: ChatKey, text: SentTextRecord): boolean {
  const { sent, typed } = drafts.get(nameOf(chat)) ?? empty
  if (!sent.includes(text)) return false
  change(nameOf(chat), { sent: sent.map((one) => (one === text ? { ...one, isBack: true } : one)), typed })
  return true
}

/** The server has answered with the message that the text has become. */
export function hasArrived(chat: ChatKey, text: SentTextRecord, messageID?: unknown) {
  known.add(`${nameOf(chat)}/${String(messageID)}`)
  const { sent, typed } = drafts.get(nameOf(chat)) ?? empty
  // One that was given back in the meantime is another record by now.
  const isIt = (one: SentTextRecord) => one === text || (one.isBack && one.text === text.text)
  const at = sent.findIndex(isIt)
  if (at >= 0) change(nameOf(chat), { sent: sent.filter((_, index) => index !== at), typed })
}

function recognise(chat: string) {
  const { sent, typed } = drafts.get(chat) ?? empty
  if (!sent.length) return
  let left = sent
  for (const message of [...(shown.get(chat) ?? [])].reverse()) {
    const name = `${chat}/${message.messageID}`
    const text = known.has(name) ? undefined : left.find((one) => isStoredAs(one, message))
    if (!text) continue
    known.add(name)
    left = left.filter((one) => one !== text)
    if (text.isBack) forgetFailures()
  }
  if (left !== sent) change(chat, { sent: left, typed })
}

/** A reply may get lost though the message was stored: once the chat shows it, its text isn't offered again. */
export function noteMessages(chat: ChatKey, messages: Messages) {
  shown.set(nameOf(chat), messages)
  recognise(nameOf(chat))
}

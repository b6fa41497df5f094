import { useSyncExternalStore } from 'react'
import type { ChatKey } from '@/core/chat/messageSelection'
import { steadyNow } from '@/core/common/clock'
import { forgetFailures } from '@/core/common/toast'
import { subject } from '@/core/hubs/hub'
import { changeSentTexts, readSentTexts } from '@/core/kept/sentTexts'
import { onNewUser } from '@/core/user/session'
import { isStoredAs, timeOf, type Messages } from '@/messaging/chat/order'
import type { ChatMessageRecord, SentTextRecord } from '@/records/chat'
import type { RecordedMessageRecord } from '@/ui/recorder/recordedAudio'

export interface Recording {
  file: RecordedMessageRecord
  /** The message that it answers. */
  answered?: ChatMessageRecord
}

/**
 * All that is being written or recorded in a chat, and the texts that have left the field but aren't known to have
 * arrived. It outlives the page: a message may fail after the user has left it. Those texts outlive the app, too.
 */
interface Draft {
  /** In their order. Those with `isBack` stand in the field again. */
  sent: readonly SentTextRecord[]
  typed: string
  /** When the field was last changed, by its user or by a text that came back. */
  changed: number
  /** What the recorder holds. */
  recorded?: Recording
  /** Recordings that couldn't be sent and wait for the recorder, the oldest first. */
  unsent: readonly Recording[]
}

const empty: Draft = { sent: [], typed: '', changed: 0, unsent: [] }
const drafts = new Map<string, Draft>()
const changes = subject<void>(false)
const nameOf = ({ kind, id }: ChatKey) => `${kind}/${id}`
const draftOf = (chat: string) => drafts.get(chat) ?? empty

/** The messages that each open chat has shown last. */
const shown = new Map<string, Messages>()
/** Messages that a sent text has turned out to be. */
const known = new Set<string>()

let restored = false
onNewUser(() => {
  for (const held of [drafts, shown, known]) held.clear()
  restored = false
})

function change(chat: string, patch: Partial<Draft>) {
  const before = draftOf(chat)
  const { sent } = { ...before, ...patch }
  drafts.set(chat, { ...before, ...patch })
  changes.publish()
  if (before.sent !== sent) changeSentTexts(chat, () => sent)
}

/** What an earlier run of the app has sent without hearing of it. */
async function restore() {
  if (restored) return
  restored = true
  for (const [chat, sent] of Object.entries(await readSentTexts())) {
    if (!sent.length) continue
    const draft = draftOf(chat)
    const back = sent.map((text) => ({ ...text, isBack: true }))
    drafts.set(chat, { ...draft, sent: [...back, ...draft.sent], changed: steadyNow() })
    recognise(chat)
  }
  changes.publish()
}

function subscribe(changed: () => void) {
  const subscription = changes.source.subscribe(changed)
  void restore()
  return () => subscription.unsubscribe()
}

/** Whether any chat holds what would be lost with the app. */
export const isWriting = () =>
  [...drafts.values()].some(
    ({ typed, recorded, sent, unsent }) => typed || recorded || sent.length || unsent.length,
  )

/** Who only follows what was sent isn't drawn anew at every key. */
function useDraftPart<K extends keyof Draft>(chat: ChatKey, part: K): Draft[K] {
  const read = () => draftOf(nameOf(chat))[part]
  return useSyncExternalStore(subscribe, read, read)
}

const backIn = (sent: Draft['sent']) => sent.flatMap(({ isBack, text }) => (isBack ? [text] : [])).join('\n')

/** The text in the field. */
export function useDraft(chat: ChatKey): string {
  const typed = useDraftPart(chat, 'typed')
  const back = backIn(useDraftPart(chat, 'sent'))
  return back && typed ? `${back}\n${typed}` : back || typed
}

/** The texts that are on their way. */
export const useSentTexts = (chat: ChatKey): readonly SentTextRecord[] =>
  useDraftPart(chat, 'sent').filter(({ isBack }) => !isBack)

/** A key that is pressed while a text comes back keeps it out of a phone's field, until there is a pause. */
const longestMiss = 1000

/** Takes what stands in the field now. */
export function type(chat: ChatKey, typed: string) {
  const { sent, changed } = draftOf(nameOf(chat))
  const back = backIn(sent)
  const isMissed = !typed.startsWith(back.slice(0, -1) || back) && steadyNow() - changed < longestMiss
  const left = back && !isMissed ? sent.filter(({ isBack }) => !isBack) : sent
  change(nameOf(chat), { sent: left, typed, changed: steadyNow() })
}

/** Empties the field: its text is on its way. */
export function letGo(chat: ChatKey, message: Pick<SentTextRecord, 'text' | 'replyTo'>): SentTextRecord {
  const name = nameOf(chat)
  const messages = shown.get(name)
  const newest = messages?.[0]
  const text: SentTextRecord = {
    ...message,
    after: messages && { time: newest ? timeOf(newest) : 0, id: newest?.messageID },
  }
  const others = draftOf(name).sent.filter(({ isBack }) => !isBack)
  change(name, { sent: [...others, text], typed: '' })
  return text
}

/** Puts a text that could not be sent before whatever has been typed since; false when it has arrived after all. */
export function giveBack(chat: ChatKey, text: SentTextRecord): boolean {
  const { sent } = draftOf(nameOf(chat))
  if (!sent.includes(text)) return false
  const back = sent.map((one) => (one === text ? { ...one, isBack: true } : one))
  change(nameOf(chat), { sent: back, changed: steadyNow() })
  return true
}

/** The server has answered with the message that the text has become. */
export function hasArrived(chat: ChatKey, text: SentTextRecord, messageID?: unknown) {
  known.add(`${nameOf(chat)}/${String(messageID)}`)
  const { sent } = draftOf(nameOf(chat))
  // One that was given back in the meantime is another record by now.
  const isIt = (one: SentTextRecord) => one === text || (one.isBack && one.text === text.text)
  const at = sent.findIndex(isIt)
  if (at >= 0) change(nameOf(chat), { sent: sent.filter((_, index) => index !== at) })
}

export const useRecorded = (chat: ChatKey) => useDraftPart(chat, 'recorded')
export const useUnsent = (chat: ChatKey) => useDraftPart(chat, 'unsent')

/** Puts a recording into the recorder, or empties it. */
export const hold = (chat: ChatKey, recorded?: Recording) => change(nameOf(chat), { recorded })

/** Keeps a recording that could not be sent until the recorder is free. */
export const keepUnsent = (chat: ChatKey, recording: Recording) =>
  change(nameOf(chat), { unsent: [...draftOf(nameOf(chat)).unsent, recording] })

/** Puts the oldest of them back into the recorder, if it is free. */
export function takeUnsent(chat: ChatKey): Recording | undefined {
  const { recorded, unsent } = draftOf(nameOf(chat))
  if (recorded) return undefined
  const [next, ...others] = unsent
  change(nameOf(chat), { recorded: next, unsent: others })
  return next
}

function recognise(chat: string) {
  const { sent } = draftOf(chat)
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
  if (left !== sent) change(chat, { sent: left })
}

/** A reply may get lost though the message was stored: once the chat shows it, its text isn't offered again. */
export function noteMessages(chat: ChatKey, messages: Messages) {
  shown.set(nameOf(chat), messages)
  recognise(nameOf(chat))
}

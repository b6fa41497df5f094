import { useSyncExternalStore } from 'react'
import { subject } from '@/core/hubs/hub'
import type { ChatKey } from '@/core/common/messageSelection'
import { onNewUser } from '@/core/user/session'

/** What stands in the field of a chat. It outlives the page: a message may fail after the user has left it. */
interface Draft {
  /** Texts that could not be sent, in their order. */
  returned: readonly string[]
  typed: string
}

const empty: Draft = { returned: [], typed: '' }
const drafts = new Map<string, Draft>()
const changes = subject<void>(false)
const nameOf = ({ kind, id }: ChatKey) => `${kind}/${id}`
const draftOf = (chat: ChatKey) => drafts.get(nameOf(chat)) ?? empty

onNewUser(() => drafts.clear())

function change(chat: ChatKey, draft: Draft) {
  drafts.set(nameOf(chat), draft)
  changes.publish()
}

function subscribe(changed: () => void) {
  const subscription = changes.source.subscribe(changed)
  return () => subscription.unsubscribe()
}

/** The text in the field. */
export function useDraft(chat: ChatKey): string {
  const read = () => draftOf(chat)
  const { returned, typed } = useSyncExternalStore(subscribe, read, read)
  return [...returned, ...(typed ? [typed] : [])].join('\n')
}

export const type = (chat: ChatKey, typed: string): void => change(chat, { returned: [], typed })

/** Puts a text that could not be sent before whatever has been typed since. */
export function giveBack(chat: ChatKey, text: string) {
  const { returned, typed } = draftOf(chat)
  change(chat, { returned: [...returned, text], typed })
}

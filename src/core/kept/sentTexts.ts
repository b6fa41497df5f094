import { sameId } from '@/core/common/ids'
import { auth } from '@/core/user/session'
import type { SentTextRecord } from '@/records/chat'
import { storage } from './storage'

/** Keeps what is on its way to one place, such as "classroom/5", until it is known to have arrived. */
export function keepSentTexts(place: string, texts: readonly SentTextRecord[]) {
  const owner = auth.id
  const keep = storage.change('sentTexts', (old) => {
    const others = old && sameId(old.owner, owner) ? old.chats : {}
    return { owner, chats: { ...others, [place]: [...texts] } }
  })
  keep.catch(() => undefined)
}

/** By place, what the user has sent earlier without hearing of it. */
export async function readSentTexts(): Promise<Record<string, readonly SentTextRecord[]>> {
  const kept = await storage.get('sentTexts')
  return kept && sameId(kept.owner, auth.id) ? kept.chats : {}
}

import { sameId } from '@/core/common/ids'
import { auth } from '@/core/user/session'
import type { SentTextRecord } from '@/records/chat'
import { storage } from './storage'

/** Changes what is on its way to one place, such as "classroom/5": it is kept until it is known to have arrived. */
export function changeSentTexts(
  place: string,
  change: (texts: readonly SentTextRecord[]) => readonly SentTextRecord[],
) {
  const owner = auth.id
  const keep = storage.change('sentTexts', (old) => {
    const chats = old && sameId(old.owner, owner) ? old.chats : {}
    return { owner, chats: { ...chats, [place]: [...change(chats[place] ?? [])] } }
  })
  keep.catch(() => undefined)
}

/** By place, what the user has sent earlier without hearing of it. */
export async function readSentTexts(): Promise<Record<string, readonly SentTextRecord[]>> {
  const kept = await storage.get('sentTexts')
  return kept && sameId(kept.owner, auth.id) ? kept.chats : {}
}

import { useEffect, useEffectEvent, useRef } from 'react'
import { sameId } from '@/core/common/ids'
import { deliver } from '@/core/services/attempt'
import { changeSentTexts, readSentTexts } from '@/core/kept/sentTexts'
import { auth } from '@/core/user/session'
import type { Id } from '@/records/common'

/** Those that may still arrive. */
const sending = new Set<string>()

const isSame = (one: string | undefined, other: string) => one?.trim() === other.trim()

function forget(owner: Id | undefined, place: string, text: string) {
  if (!sameId(auth.id, owner)) return
  changeSentTexts(place, (texts) => {
    const at = texts.findIndex((one) => one.text === text)
    return texts.filter((_, index) => index !== at)
  })
}

interface Form {
  /** Names the form. */
  place: string
  /** What stands in its field. */
  text: string
  restore(text: string): void
  /** The newest texts that the service has from it; none where the form doesn't open again once it has one. */
  stored?(): Promise<readonly (string | undefined)[]>
}

/**
 * For the text of a form: `await sendText(text, () => upload.run(…))`. When nobody knows whether it has arrived, since
 * the app, the session or the page has ended, the next visit asks the service. What isn't there goes back into the
 * form, and is the form's own from then on.
 */
export function useSentText({ place, text: typed, restore, stored }: Form) {
  const open = useRef(true)
  const giveBack = useEffectEvent((owner: Id | undefined, text: string) => {
    // Whoever has begun another one finds it the next time.
    if (!open.current || typed) return
    restore(text)
    forget(owner, place, text)
  })
  const look = useEffectEvent(async () => {
    const owner = auth.id
    const kept = (await readSentTexts())[place] ?? []
    const texts = kept.flatMap(({ text }) => (text && !sending.has(`${place}/${text}`) ? [text] : []))
    if (!texts.length) return
    const there = stored ? await deliver(stored, 3) : []
    // Nobody knows whether they have arrived, and they might be sent twice: the next visit asks again.
    if (!there) return
    const hasArrived = (text: string) => there.some((one) => isSame(one, text))
    for (const text of texts.filter(hasArrived)) forget(owner, place, text)
    const unsent = texts.find((text) => !hasArrived(text))
    if (unsent) giveBack(owner, unsent)
  })
  useEffect(() => {
    open.current = true
    void look()
    return () => void (open.current = false)
  }, [])
  return async function sendText<T>(text: string, send: () => Promise<T | undefined>) {
    const owner = auth.id
    const name = `${place}/${text}`
    sending.add(name)
    changeSentTexts(place, (texts) => [...texts, { text, replyTo: '' }])
    const reply = await send()
    sending.delete(name)
    // Whoever is still here sees it in the form.
    if (reply || open.current) forget(owner, place, text)
    return reply
  }
}

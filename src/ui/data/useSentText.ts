import { useEffect, useEffectEvent, useRef } from 'react'
import { keepSentTexts, readSentTexts } from '@/core/kept/sentTexts'
import { isSignedIn } from '@/core/user/session'

/** Places whose text may still arrive. */
const sending = new Set<string>()

/**
 * For the text of a form: `await sendText(text, () => upload.run(…))`. When it fails after the app, the session or the
 * page has ended, `restore` gets it back once its user opens the form again. `place` names the form.
 */
export function useSentText(place: string, restore: (text: string) => void) {
  const open = useRef(true)
  const look = useEffectEvent(async () => {
    const [sent] = (await readSentTexts())[place] ?? []
    if (sent?.text && open.current && !sending.has(place)) restore(sent.text)
  })
  useEffect(() => {
    open.current = true
    void look()
    return () => void (open.current = false)
  }, [])
  return async function sendText<T>(text: string, send: () => Promise<T | undefined>) {
    sending.add(place)
    keepSentTexts(place, [{ text, replyTo: '' }])
    const reply = await send()
    sending.delete(place)
    // Whoever is still here sees it in the form.
    if (reply || (open.current && isSignedIn())) keepSentTexts(place, [])
    return reply
  }
}

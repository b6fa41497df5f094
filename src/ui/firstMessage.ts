import { createContext, use, useEffect, useRef } from 'react'
import type { ScrollView, Text } from 'react-native'

/** The messages that stand in a scrolling page or sheet. */
export const MessagesContext = createContext<Set<Text> | undefined>(undefined)

/** For the text of a message, which a form then brings into sight. */
export function useMessageRef(isShown: boolean) {
  const text = useRef<Text>(null)
  const messages = use(MessagesContext)
  useEffect(() => {
    const message = text.current
    if (!isShown || !message || !messages) return
    messages.add(message)
    return () => void messages.delete(message)
  }, [isShown, messages])
  return text
}

/** What each scrolling page and sheet does to show its first message. */
export const pages = new Set<() => void>()

/** For a form that isn't sent. Waits for the messages that are about to be drawn: they make the page longer. */
export const showFirstMessage = () => void setTimeout(() => pages.forEach((show) => show()), 50)

const placeOf = (piece: Pick<Text, 'measureInWindow'>) =>
  new Promise<{ top: number; bottom: number }>((resolve) =>
    piece.measureInWindow((_x, y, _width, height) => resolve({ top: y, bottom: y + height })),
  )

const margin = 16
/** The field stands above its message. */
const field = 90

/** Scrolls to the first of the messages, unless it can be seen already. */
export async function reveal(messages: Iterable<Text>, scroll: ScrollView, offset: number) {
  const [view, ...places] = await Promise.all([scroll.getNativeScrollRef()!, ...messages].map(placeOf))
  // What is hidden has no height.
  const [first] = places.filter(({ top, bottom }) => bottom > top).sort((a, b) => a.top - b.top)
  if (!first || !view) return
  const above = Math.min(0, first.top - field - margin - view.top)
  const below = Math.max(0, first.bottom + margin - view.bottom)
  if (above || below) scroll.scrollTo({ y: Math.max(0, offset + (above || below)), animated: true })
}

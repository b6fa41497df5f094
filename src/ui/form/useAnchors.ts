import { useRef } from 'react'
import type { LayoutChangeEvent, ScrollView } from 'react-native'

/**
 * Scrolls a form to its sections: `<Screen scroll scrollRef={anchors.scroll}>`, `<View {...anchors.at('fee')}>` for a
 * section that lies directly in the page, and `useForm(start, checks, anchors.scrollTo)`.
 */
export function useAnchors() {
  const scroll = useRef<ScrollView>(null)
  const places = useRef(new Map<string, number>())
  return {
    scroll,
    at: (name: string) => ({
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => void places.current.set(name, nativeEvent.layout.y),
    }),
    /** Waits for the messages that are about to be drawn: they make the page longer. */
    scrollTo: (name: string) =>
      void setTimeout(
        () =>
          scroll.current?.scrollTo({ y: Math.max(0, (places.current.get(name) ?? 0) - 12), animated: true }),
        50,
      ),
  }
}

import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react'
import { ScrollView, type ScrollViewProps, type Text } from 'react-native'
import { listenToKeyboard, revealField } from '@/platform/keyboard'
import { MessagesContext, pages, reveal } from './firstMessage'

/**
 * A scrolling page or sheet with fields. The one that is typed in stays in sight when the keyboard comes; so does the
 * first message when a form isn't sent.
 */
export function FormScroll({ ref, ...rest }: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  const scroll = useRef<ScrollView>(null)
  const offset = useRef(0)
  useImperativeHandle(ref, () => scroll.current!, [])
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>
    const stop = listenToKeyboard((top) => {
      clearTimeout(timer)
      if (top === undefined) return
      // First the page makes room for the keyboard.
      timer = setTimeout(() => scroll.current && revealField(scroll.current, offset.current), 100)
    })
    return () => {
      clearTimeout(timer)
      stop()
    }
  }, [])
  const [messages] = useState(() => new Set<Text>())
  useEffect(() => {
    const show = () => void (scroll.current && reveal(messages, scroll.current, offset.current))
    pages.add(show)
    return () => void pages.delete(show)
  }, [messages])
  return (
    <MessagesContext value={messages}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={100}
        {...rest}
        ref={scroll}
        onScroll={(event) => {
          offset.current = event.nativeEvent.contentOffset.y
          rest.onScroll?.(event)
        }}
      />
    </MessagesContext>
  )
}

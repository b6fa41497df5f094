import { useEffect, useImperativeHandle, useRef, type Ref } from 'react'
import { ScrollView, type ScrollViewProps } from 'react-native'
import { listenToKeyboard, revealField } from '@/platform/keyboard'

/** A scrolling page or sheet with fields: the one that is typed in stays in sight when the keyboard comes. */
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
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={100}
      {...rest}
      ref={scroll}
      onScroll={({ nativeEvent }) => void (offset.current = nativeEvent.contentOffset.y)}
    />
  )
}

import { useEffect, useRef, useState } from 'react'
import { View, type ViewProps } from 'react-native'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { listenToKeyboard } from '@/platform/keyboard'

/** How much of a box the on-screen keyboard covers; `measure` is for its `onLayout`. */
export function useCovered() {
  const box = useRef<View>(null)
  const keyboard = useRef<number>(undefined)
  const [covered, setCovered] = useState(0)
  const measure = () => {
    const top = keyboard.current
    if (top === undefined) return setCovered(0)
    box.current?.measureInWindow((_x, y, _width, height) => setCovered(Math.max(0, y + height - top)))
  }
  useEffect(
    () =>
      listenToKeyboard((top) => {
        keyboard.current = top
        measure()
      }),
    [],
  )
  return { box, covered, measure }
}

/** Keeps its contents above the on-screen keyboard, wherever on the screen it stands. */
export function KeyboardAvoider({ style, children, ...rest }: ViewProps) {
  const { box, covered, measure } = useCovered()
  // A page that deals with the keyboard itself says so.
  const [disabled, setDisabled] = useState(false)
  useObservable(observables.getKeyboardAvoidViewObservable, setDisabled)
  return (
    <View
      {...rest}
      ref={box}
      onLayout={measure}
      style={[style, covered > 0 && !disabled && { paddingBottom: covered }]}
    >
      {children}
    </View>
  )
}

import { Keyboard, LayoutAnimation, TextInput, type KeyboardEvent, type ScrollView } from 'react-native'
import { os } from '@/platform/os'

export const hideKeyboard = () => Keyboard.dismiss()

/** Nothing can be typed beneath what covers the page. Returns what ends that. */
export function holdKeyboard(): () => void {
  Keyboard.dismiss()
  return () => undefined
}

/** Tells where the keyboard's upper edge lies in the window, undefined while there is none. */
export function listenToKeyboard(heard: (top: number | undefined) => void): () => void {
  const move = ({ duration, easing }: KeyboardEvent, top?: number) => {
    // The page moves together with the keyboard. Android reports it only when it has arrived.
    if (os === 'ios' && duration) {
      const type = LayoutAnimation.Types[easing] ?? 'keyboard'
      LayoutAnimation.configureNext({ duration: Math.max(duration, 10), update: { type } })
    }
    heard(top)
  }
  const [shown, hidden] =
    os === 'ios'
      ? (['keyboardWillShow', 'keyboardWillHide'] as const)
      : (['keyboardDidShow', 'keyboardDidHide'] as const)
  const subscriptions = [
    Keyboard.addListener(shown, (event) => move(event, event.endCoordinates.screenY)),
    Keyboard.addListener(hidden, (event) => move(event)),
  ]
  return () => subscriptions.forEach((subscription) => subscription.remove())
}

const margin = 16

/** Scrolls the field that is being typed in to where it can be seen. */
export function revealField(scroll: ScrollView, offset: number) {
  TextInput.State.currentlyFocusedInput()?.measureInWindow((_x, y, _width, height) =>
    scroll.getNativeScrollRef()?.measureInWindow((_left, top, _all, room) => {
      // The beginning of a field that is taller than the room comes first.
      const hidden = Math.min(y + height + margin - top - room, y - margin - top)
      if (hidden > 0) scroll.scrollTo({ y: offset + hidden, animated: true })
    }),
  )
}

import type { GestureResponderEvent } from 'react-native'
import { isStray, type Tap } from './isStray'

let last: Tap | undefined

/** Whether a press must do nothing: it is the second tap of a double tap that began on another button. */
export function isStrayPress(event: GestureResponderEvent | undefined, button: string): boolean {
  // Screen readers press without a finger.
  if (!event?.nativeEvent?.timestamp) return false
  const { timestamp: time, pageX: x, pageY: y } = event.nativeEvent
  const tap = { time, x, y, on: button }
  if (isStray(tap, last)) return true
  last = tap
  return false
}

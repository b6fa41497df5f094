import type { KeyboardEvent as KeyEvent, MouseEvent } from 'react'
import type { GestureResponderEvent } from 'react-native'
import { dropRelease } from './dropRelease'

/** What people press with the space key, though it isn't a button. */
const spaced = ':is([role=checkbox], [role=radio], [role=switch], [role=tab], [role=combobox]):not(input)'

// The library knows only Enter for these.
function onSpace(event: KeyboardEvent) {
  const { key, repeat, target } = event
  if (key !== ' ' || !(target instanceof HTMLElement) || !target.matches(spaced)) return
  event.preventDefault()
  event.stopPropagation()
  if (!repeat) target.click()
}
window.addEventListener('keydown', onSpace, { capture: true })

let isHeld = false

/** The menu key, Shift+F10 and a space key that is held do what a finger does that stays. */
export const longPressKeys = (onLongPress?: ((event: GestureResponderEvent) => void) | null) =>
  onLongPress
    ? {
        onContextMenu(event: MouseEvent) {
          // A mouse gets the browser's own menu; a finger has pressed long already.
          if (event.button === 2 || event.ctrlKey || event.defaultPrevented) return
          event.preventDefault()
          event.stopPropagation()
          onLongPress(event as never)
        },
        onKeyDown(event: KeyEvent) {
          const wasHeld = isHeld
          isHeld = event.key === ' ' && event.repeat
          if (!isHeld || wasHeld) return
          dropRelease()
          onLongPress(event as never)
        },
      }
    : undefined

const steps: Record<string, 1 | -1> = { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1 }

/** Puts a slider into the order of the keyboard, and lets the arrow keys move it. */
export const stepKeys = (onStep: (by: 1 | -1) => void): object => ({
  tabIndex: 0,
  onKeyDown(event: KeyEvent) {
    const by = steps[event.key]
    if (!by) return
    event.preventDefault()
    event.stopPropagation()
    onStep(by)
  },
})

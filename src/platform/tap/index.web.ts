import { isStray, type Tap } from './isStray'

/** Browsers see to it below for all that can be pressed, fields and links as well. */
export const isStrayPress = (..._press: unknown[]) => false

let last: Tap | undefined
let isMouse = false
let drops = false

/** A dialog that has just appeared doesn't take the tap (`ui/Modal.tsx`), so the next one may be meant for it. */
const isLost = ({ target }: Event) => (target as Element).matches('[data-testid="cover"]')

const listen = <K extends keyof WindowEventMap>(type: K, heard: (event: WindowEventMap[K]) => void) =>
  window.addEventListener(type, heard, { capture: true })

listen('pointerdown', ({ pointerType }) => {
  isMouse = pointerType === 'mouse'
  drops = false
})
// It comes just before the click, also after a touch, and gives fields the focus.
listen('mousedown', (event) => {
  if (isLost(event)) return
  const { timeStamp: time, clientX: x, clientY: y, target, detail } = event
  const tap = { time, x, y, on: (target as Element).closest('[tabindex], a, input, textarea') }
  // A mouse tells by itself which clicks belong together.
  drops = (!isMouse || detail > 1) && isStray(tap, last)
  if (drops) event.preventDefault()
  else last = tap
})
listen('click', (event) => {
  // Keys, screen readers and the app itself click without a finger.
  if (!event.detail || isLost(event)) return
  if (drops) {
    event.preventDefault()
    event.stopPropagation()
    return
  }
  const tap = last
  // What it opens may take a moment to be drawn.
  if (tap) requestAnimationFrame(() => (tap.time = performance.now()))
})

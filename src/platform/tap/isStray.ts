export interface Tap {
  time: number
  x: number
  y: number
  /** What it presses. */
  on: unknown
}

/** As long as a slow double tap takes, and nearer than the next button. */
const longest = 450
const widest = 24

/** Whether a tap is the second of a double tap, though something else lies there now than what the first one pressed. */
export const isStray = (tap: Tap, last?: Tap): boolean =>
  !!last &&
  tap.on !== last.on &&
  tap.time - last.time < longest &&
  Math.hypot(tap.x - last.x, tap.y - last.y) < widest

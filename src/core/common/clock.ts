import { observables } from '@/core/hubs/observables'

// The steady clock of a phone stands still while the phone sleeps, the other one can be set by its user. Time
// spent away from the app therefore counts by whichever went further, and all other time by the steady one.
let now = 0
let steady = performance.now()
let wall = Date.now()
let active = true
let wasAway = false
observables.getAppStateObservable().subscribe((state) => {
  active = state === 'active'
  wasAway ||= !active
})

/** Milliseconds on a clock that the user can't set. */
export function steadyNow(): number {
  const passed = performance.now() - steady
  now += wasAway ? Math.max(passed, Date.now() - wall) : passed
  steady = performance.now()
  wall = Date.now()
  wasAway = !active
  return now
}

/**
 * Counts down whole seconds: `tell` hears what is left after each of them, 0 last. Returns what stops it.
 * After a sleep it goes on with what is really left.
 */
export function countDown(seconds: number, tell: (left: number) => void): () => void {
  const end = steadyNow() + seconds * 1000
  let left = Math.max(1, Math.ceil(seconds))
  let timer: ReturnType<typeof setTimeout>
  const wait = () => {
    timer = setTimeout(tick, end - steadyNow() - (left - 1) * 1000)
  }
  const tick = () => {
    left = Math.max(0, Math.min(left - 1, Math.round((end - steadyNow()) / 1000)))
    if (left) wait()
    tell(left)
  }
  wait()
  return () => clearTimeout(timer)
}

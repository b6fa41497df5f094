/**
 * Milliseconds on a clock that nobody can set: tells what came first, and how long ago, within one run of the app.
 * It goes on while the app is away, but on Android not while the phone sleeps.
 */
export const steadyNow = (): number => performance.now()

/**
 * Counts down whole seconds: `tell` hears what is left after each of them, 0 last. Returns what stops it.
 * After a pause it goes on with what is really left.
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

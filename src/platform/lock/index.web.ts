// Pages without a secure connection have no locks; they run side by side.
const hasLocks = 'locks' in navigator

/** Runs one after the other whatever bears the same name, in all windows of the browser. */
export const inTurn = <T>(name: string, run: () => Promise<T>): Promise<T> =>
  hasLocks ? (navigator.locks.request(name, run) as Promise<T>) : run()

/** Tells all windows that something goes on here, until the returned function has run. */
export function hold(name: string): () => Promise<void> {
  if (!hasLocks) return async () => undefined
  let end = () => {}
  const running = new Promise<void>((resolve) => (end = resolve))
  const released = navigator.locks.request(name, { mode: 'shared' }, () => running)
  return async () => {
    end()
    await released
  }
}

export async function isHeld(name?: string): Promise<boolean> {
  if (!hasLocks) return false
  const { held = [] } = await navigator.locks.query()
  return held.some((lock) => name === undefined || lock.name === name)
}

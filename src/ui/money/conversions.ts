import { useEffect, useId } from 'react'

/** The pieces whose amounts in other currencies are still on their way, or about to be asked for. */
const due = new Set<string>()
const waiting = new Set<() => void>()
const patience = 15_000

/** Marks a piece whose amount has no prices in other currencies yet. */
export function useConversionDue(isDue: boolean) {
  const id = useId()
  useEffect(() => {
    if (!isDue) return
    due.add(id)
    return () => {
      due.delete(id)
      if (!due.size) waiting.forEach((go) => go())
    }
  }, [id, isDue])
}

/** For a save: without them people who pay in another currency would see no price. A failure doesn't hold it up. */
export const pricesSettled = (): Promise<void> =>
  new Promise((resolve) => {
    const go = () => {
      waiting.delete(go)
      clearTimeout(timer)
      // What the piece has told its form is drawn first.
      setTimeout(resolve)
    }
    const timer = setTimeout(go, patience)
    if (due.size) waiting.add(go)
    else go()
  })

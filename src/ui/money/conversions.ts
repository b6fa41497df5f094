import { useId, useLayoutEffect } from 'react'

/** The pieces whose amounts in other currencies are still on their way, or about to be asked for. */
const due = new Set<string>()
const waiting = new Set<() => void>()
const patience = 15_000

/** Marks an amount that has no prices in other currencies yet, also while nobody knows which currencies there are. */
export function useConversionDue(isDue: boolean) {
  const id = useId()
  // Before anybody can ask: a save may have put the amount there just now.
  useLayoutEffect(() => {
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
    const end = () => {
      waiting.delete(go)
      clearTimeout(timer)
      resolve()
    }
    // What has come is drawn first: the list of currencies brings the pieces that ask for the prices.
    const go = () => void setTimeout(() => due.size || end())
    const timer = setTimeout(end, patience)
    waiting.add(go)
    go()
  })

import { useEffect, useRef } from 'react'

/**
 * Gives `afterModalCloses(then, ms)`: runs what must wait until a dialog has faded out, such as opening a page of the
 * device's own. Nothing runs any more once the page has gone.
 */
export function useAfterModalCloses() {
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>())
  useEffect(() => {
    const held = timers.current
    return () => held.forEach(clearTimeout)
  }, [])
  return function afterModalCloses(then: () => void, ms = 300) {
    const timer = setTimeout(() => {
      timers.current.delete(timer)
      then()
    }, ms)
    timers.current.add(timer)
  }
}

import { useEffect, useState } from 'react'

/** The second tap of a double tap must not answer what the first one has opened. */
const doubleTap = 300

/** Whether what is shown, if anything is, has been there for long enough to be answered. */
export function useIsSettled(shown: unknown): boolean {
  const [isSettled, settle] = useState(false)
  useEffect(() => {
    if (!shown) return
    const timer = setTimeout(() => settle(true), doubleTap)
    return () => {
      clearTimeout(timer)
      settle(false)
    }
  }, [shown])
  return isSettled
}

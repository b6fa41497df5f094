import { useEffect, useState } from 'react'

/** The second tap of a double tap must not answer what the first one has opened. */
const doubleTap = 300

/** Whether a dialog has been there for long enough to be answered. */
export function useIsSettled(visible: boolean): boolean {
  const [isSettled, settle] = useState(false)
  useEffect(() => {
    if (!visible) return
    const timer = setTimeout(() => settle(true), doubleTap)
    return () => {
      clearTimeout(timer)
      settle(false)
    }
  }, [visible])
  return isSettled
}

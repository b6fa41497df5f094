import { useEffect, useState } from 'react'

/** Sooner nobody can have read it: such a tap was meant for what lay there before. */
const unread = 300

/** Whether what is shown, if anything is, has been there for long enough to be answered. */
export function useIsSettled(shown: unknown): boolean {
  const [settled, settle] = useState<unknown>()
  useEffect(() => {
    if (!shown) return
    const timer = setTimeout(() => settle(() => shown), unread)
    return () => {
      clearTimeout(timer)
      settle(undefined)
    }
  }, [shown])
  return !!shown && settled === shown
}

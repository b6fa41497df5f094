import { useEffect, useRef, useState } from 'react'
import type { Id } from '@/records/common'
import { pagePatience, payOnce, useIsUnderWay } from './underWay'

/** What a page that takes cards does, one thing at a time; of payments for a course one in all pages and windows. */
export function usePaying(course: Id | undefined, close: () => void) {
  /** Somebody pays for the course, here or elsewhere, or waits for it to show that. */
  const paying = useIsUnderWay(course ?? '')
  /** This page does, and can't be left. */
  const [covers, setCovers] = useState(false)
  const isBusy = useRef(false)
  const open = useRef(true)
  useEffect(() => {
    open.current = true
    return () => void (open.current = false)
  }, [])
  const isOpen = () => open.current
  const leave = () => {
    if (isOpen()) close()
  }

  /** `taken` runs once the money is taken: the page closes soon after that, however long the rest takes. */
  async function pay(work: (taken: () => void) => Promise<void>) {
    if (isBusy.current) return
    isBusy.current = true
    setCovers(true)
    let late: ReturnType<typeof setTimeout> | undefined
    const run = () => work(() => (late = setTimeout(leave, pagePatience)))
    try {
      await (course === undefined ? run() : payOnce(course, run))
    } finally {
      clearTimeout(late)
      isBusy.current = false
      setCovers(false)
    }
  }
  return { paying, covers, pay, isOpen, leave }
}

/*
 * Runs one report at a time and turns its progress into state for the page. The controller in
 * `running` is both the lock against a second request and the means to abort when the page goes.
 */
import { useEffect, useRef, useState } from 'react'
import { saveReport, type ReportFile, type ReportOutcome } from './saveReport'

/** Gets a report for a page: `{report.busy && <FileLoaderIndicator type="download" onForceCloseModal={report.hide} />}`. */
export function useReport() {
  const [busy, setBusy] = useState(false)
  const [percent, setPercent] = useState(0)
  const running = useRef<AbortController>(undefined)
  useEffect(() => () => running.current?.abort(), [])

  async function get(file: ReportFile): Promise<ReportOutcome> {
    if (running.current) return 'kept'
    const stop = (running.current = new AbortController())
    setPercent(0)
    setBusy(true)
    try {
      return await saveReport(file, {
        onProgress: setPercent,
        signal: stop.signal,
        onArrived: () => setBusy(false),
      })
    } finally {
      running.current = undefined
      setBusy(false)
    }
  }
  // Hiding leaves the request running, so `get` still answers 'kept' until it ends.
  return { busy, percent, get, hide: () => setBusy(false) }
}

import { crashReport, sendLogErrorApi } from '@/core/services/errorActions'
import { asFailure, isOffline, isRefusal, shouldRetryApiCall } from '@/core/services/failure'
import { isReachable } from '@/core/services/connection'
import { storage } from '@/core/kept/storage'
import type { CrashReportRecord } from '@/records/enterprise'

/** A newer report may have taken its place meanwhile. */
async function forget(report: CrashReportRecord) {
  const now = await storage.get('crashReport')
  if (JSON.stringify(now) === JSON.stringify(report)) await storage.remove('crashReport')
}

/** The process's handler of uncaught errors; only fatal ones are reported. */
export async function handleError(error: unknown, isFatal?: boolean): Promise<void> {
  if (!isFatal) return
  const { name, message } = error instanceof Error ? error : new Error(String(error))
  const report = crashReport(name, message)
  // First of all, as the app may end before it is sent.
  await storage.set('crashReport', report).catch(() => undefined)
  const failure = await sendLogErrorApi(report).catch((error: unknown) => error)
  if (!isOffline(failure)) await forget(report)
}

let sending = false

/** Posts the report that an earlier failure left on the device; it stays there until the post has an answer. */
export async function sendCrashReport(): Promise<void> {
  if (sending || !isReachable()) return
  sending = true
  let again = false
  try {
    const report = await storage.get('crashReport')
    if (!report) return
    const refused = await sendLogErrorApi(report).then(
      () => undefined,
      (error: unknown) => error,
    )
    if (refused && isOffline(refused)) return
    again = !isRefusal(refused) && shouldRetryApiCall(asFailure(refused).status)
    if (!again) await forget(report)
  } finally {
    sending = false
    if (again) setTimeout(() => void sendCrashReport(), 5000)
  }
}

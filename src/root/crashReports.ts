import { crashReport, reportError, sendLogErrorApi } from '@/core/services/errorActions'
import { asFailure, isOffline, shouldRetryApiCall } from '@/core/services/failure'
import { isReachable } from '@/core/services/connection'
import { storage } from '@/core/kept/storage'

/** The process's handler of uncaught errors; only fatal ones are reported. */
export function handleError(error: unknown, isFatal?: boolean) {
  if (!isFatal) return
  const { name, message } = error instanceof Error ? error : new Error(String(error))
  void reportError(crashReport(name, message))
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
    again = shouldRetryApiCall(asFailure(refused).status)
    // A newer report may have taken its place meanwhile.
    const now = await storage.get('crashReport')
    if (!again && JSON.stringify(now) === JSON.stringify(report)) await storage.remove('crashReport')
  } finally {
    sending = false
    if (again) setTimeout(() => void sendCrashReport(), 5000)
  }
}

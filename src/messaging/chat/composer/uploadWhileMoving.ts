import { networkFailed } from '@/core/services/failure'
import { upload } from '@/core/services/upload'
import type { FormField } from '@/platform/form/types'
import type { ApiErrorRecord } from '@/records/common'

/** So long nothing may happen: a slow connection takes its time, a dead one would take for ever. */
const patience = 30_000

/** An upload without a window in which it could be cancelled: it fails when it stands still. */
export async function uploadWhileMoving<T>(url: string, fields: readonly FormField[]) {
  const stop = new AbortController()
  let timer: ReturnType<typeof setTimeout>
  const wait = () => {
    clearTimeout(timer)
    timer = setTimeout(() => stop.abort(), patience)
  }
  wait()
  try {
    const stored = await upload<T>(url, fields, { signal: stop.signal, onProgress: wait })
    if (!stored && stop.signal.aborted) throw { message: networkFailed } satisfies ApiErrorRecord
    return stored
  } finally {
    clearTimeout(timer!)
  }
}

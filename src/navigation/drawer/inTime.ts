import { networkFailed } from '@/core/services/failure'
import type { ApiErrorRecord } from '@/records/common'

const patience = 15_000

/** A server that says nothing must not hold the user behind the app's spinner. `late` gets what it says after all. */
export function inTime<T>(reply: Promise<T>, late?: (value: T) => void): Promise<T> {
  return new Promise((resolve, reject) => {
    let isOver = false
    const timer = setTimeout(() => {
      isOver = true
      reject({ message: networkFailed } satisfies ApiErrorRecord)
    }, patience)
    reply
      .finally(() => clearTimeout(timer))
      .then((value) => (isOver ? late?.(value) : resolve(value)), reject)
  })
}

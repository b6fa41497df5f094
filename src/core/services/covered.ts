import { observables } from '@/core/hubs/observables'
import type { ApiErrorRecord } from '@/records/common'
import { networkFailed } from './failure'

const patience = 15_000

let covers = 0
/** Whoever needs the spinner may overlap with others: the last one to end takes it away. */
function cover(by: 1 | -1) {
  covers += by
  observables.triggerLoaderObservable(covers > 0)
}

/** Fails after 15 seconds without an answer. `late` gets what is said after all. */
export function inTime<T>(work: Promise<T>, late?: (value: T) => void): Promise<T> {
  return new Promise((resolve, reject) => {
    let isOver = false
    const timer = setTimeout(() => {
      isOver = true
      reject({ message: networkFailed } satisfies ApiErrorRecord)
    }, patience)
    const end = () => clearTimeout(timer)
    work.then((value) => (isOver ? late?.(value) : resolve(value)), reject).finally(end)
  })
}

/**
 * Covers the whole app with its spinner while something is under way, for 15 seconds at most: a server that says
 * nothing must not lock anybody in. `late` gets what it says after all.
 */
export function covered<T>(work: Promise<T>, late?: (value: T) => void): Promise<T> {
  cover(1)
  return inTime(work, late).finally(() => cover(-1))
}

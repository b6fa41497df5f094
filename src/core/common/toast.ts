import { subject } from '@/core/hubs/hub'

export interface Toast {
  message: string
  top: boolean
  /** The running number of what did not work; a success after it makes it untrue. */
  failure?: number
}

const toasts = subject<Toast>(false)
export const getToasts = () => toasts.source

const successes = subject<number>(false)
export const getSuccesses = () => successes.source

/** A short message at the bottom of the screen, or at its top. Several follow one another. */
export const showToast = (message: string, top = false) => toasts.publish({ message, top })

let failures = 0
export const failuresSoFar = () => failures

export const showFailure = (message: string) => toasts.publish({ message, top: false, failure: ++failures })

/** For whoever has gone to another page meanwhile: what succeeds there doesn't make it untrue. */
export const showUnsent = (what: string, why: string) => showToast(`Not sent: ${what}. ${why}`)

/**
 * What was refused before has worked now: nobody needs to read of the refusal any more. Whatever may tell of a failure
 * itself and end without one names those that there were when it began.
 */
export const forgetFailures = (before = failures) => successes.publish(before)

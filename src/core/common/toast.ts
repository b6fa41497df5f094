import { subject } from '@/core/hubs/hub'

export interface Toast {
  message: string
  top: boolean
  /** Something did not work; the next success makes it untrue. */
  isFailure: boolean
}

const toasts = subject<Toast>(false)
export const getToasts = () => toasts.source

const successes = subject<void>(false)
export const getSuccesses = () => successes.source

/** A short message at the bottom of the screen, or at its top. Several follow one another. */
export const showToast = (message: string, top = false) => toasts.publish({ message, top, isFailure: false })

export const showFailure = (message: string) => toasts.publish({ message, top: false, isFailure: true })

/** What was refused before has worked now: nobody needs to read of the refusal any more. */
export const forgetFailures = () => successes.publish()

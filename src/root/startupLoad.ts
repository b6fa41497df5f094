import { asFailure, isOffline, shouldRetryApiCall } from '@/core/services/failure'
import { isSignedIn, sessionNumber } from '@/core/user/session'
import { root } from './state'

interface Options {
  /** Milliseconds before another try. */
  delay?: number
  /** Belongs to the user who is signed in, and ends with that session. */
  signedIn?: boolean
  ready?(): boolean
}

const loads: { resume(): void; stop(): void }[] = []

/**
 * One of the loads that the app makes by itself: one request and one waiting retry at a time. What was skipped or
 * got no answer for want of a network runs when it is back.
 */
export function startupLoad<T>(
  request: () => Promise<T>,
  done: (reply: T) => void,
  { delay = 5000, signedIn = true, ready = () => true }: Options = {},
) {
  let waiting = false
  let timer: ReturnType<typeof setTimeout> | undefined
  let newest = 0
  const run = async (): Promise<void> => {
    clearTimeout(timer)
    if ((signedIn && !isSignedIn()) || !ready()) return
    waiting = !root.get().internetReachable
    if (waiting) return
    const mine = ++newest
    const session = sessionNumber
    const current = () => mine === newest && (!signedIn || session === sessionNumber)
    try {
      const reply = await request()
      if (current()) done(reply)
    } catch (error) {
      if (!current()) return
      if (isOffline(error)) waiting = true
      else if (shouldRetryApiCall(asFailure(error).status)) timer = setTimeout(() => void run(), delay)
    }
  }
  loads.push({
    resume: () => {
      if (waiting) void run()
    },
    stop: () => {
      newest++
      clearTimeout(timer)
    },
  })
  return () => void run()
}

/** The network or the services are back. */
export const resumeLoads = () => loads.forEach((load) => load.resume())
export const stopLoads = () => loads.forEach((load) => load.stop())

import { attempt } from '@/core/services/attempt'
import { isReachable } from '@/core/services/connection'
import { isSignedIn, sessionNumber } from '@/core/user/session'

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
  { delay, signedIn = true, ready = () => true }: Options = {},
) {
  let isSkipped = false
  let running = new AbortController()
  const run = async (): Promise<void> => {
    running.abort()
    if ((signedIn && !isSignedIn()) || !ready()) return
    isSkipped = !isReachable()
    if (isSkipped) return
    const { signal } = (running = new AbortController())
    const session = sessionNumber
    try {
      const reply = await attempt(request, { every: delay, signal, anySession: !signedIn })
      if (!signal.aborted && (!signedIn || session === sessionNumber)) done(reply)
    } catch {
      // Refused for good: the app does without.
    }
  }
  loads.push({
    resume: () => {
      if (isSkipped) void run()
    },
    stop: () => running.abort(),
  })
  return () => void run()
}

/** The network or the services are back. */
export const resumeLoads = () => loads.forEach((load) => load.resume())
export const stopLoads = () => loads.forEach((load) => load.stop())

import { retryDelay } from '@/core/kept/cache'
import { asFailure, isOffline, shouldRetryApiCall } from './failure'
import { observables } from '@/core/hubs/observables'
import { sessionNumber } from '@/core/user/session'

const reachability = observables.getInternetReachableObservable

/** Waits so long, or for the network when there is none. */
const pause = (time: number) =>
  new Promise<void>((resolve) => {
    if (reachability().value !== false) return void setTimeout(resolve, time)
    const waiting = reachability().subscribe((reachable) => {
      if (!reachable) return
      waiting.unsubscribe()
      resolve()
    })
  })

/**
 * For a write that must arrive: waits for the network, tries again after 5 seconds, or what `wait` says, while the
 * failure's status allows it, and ends with the session. Resolves with undefined when it has given up.
 */
export async function deliver<T>(
  send: () => Promise<T>,
  attempts = Infinity,
  wait: (tried: number) => number = () => retryDelay,
): Promise<T | undefined> {
  const session = sessionNumber
  for (let tried = 1; session === sessionNumber; tried++) {
    try {
      const reply = await send()
      return session === sessionNumber ? reply : undefined
    } catch (error) {
      if (tried >= attempts || !(isOffline(error) || shouldRetryApiCall(asFailure(error).status))) break
      await pause(wait(tried))
    }
  }
  return undefined
}

import { retryDelay } from './cache'
import { asFailure, isOffline, shouldRetryApiCall } from './failure'
import { observables } from './hubs/observables'
import { sessionNumber } from './session'

const networkBack = () =>
  new Promise<void>((resolve) => {
    const stop = [
      observables.getInternetReachableObservable,
      observables.getSocketReconnectionObservable,
    ].map((get, i) => {
      let replayed = i === 0
      return get().subscribe((reachable) => {
        // The first value of the reachability is the one already known.
        if (replayed) return void (replayed = false)
        if (!reachable) return
        stop.forEach((subscription) => subscription.unsubscribe())
        resolve()
      })
    })
  })

/**
 * For a write that must arrive: waits for the network, tries again after 5 seconds while the failure's status
 * allows it, and ends with the session. Resolves with undefined when it has given up.
 */
export async function deliver<T>(send: () => Promise<T>, attempts = Infinity): Promise<T | undefined> {
  const session = sessionNumber
  for (let tried = 1; ; tried++) {
    try {
      return await send()
    } catch (error) {
      if (tried >= attempts) return undefined
      if (isOffline(error)) await networkBack()
      else if (shouldRetryApiCall(asFailure(error).status))
        await new Promise((r) => setTimeout(r, retryDelay))
      else return undefined
      if (session !== sessionNumber) return undefined
    }
  }
}

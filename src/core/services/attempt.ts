import type { ApiErrorRecord } from '@/records/common'
import { sessionNumber } from '@/core/user/session'
import { isReachable, onReturn } from './connection'
import { asFailure, isOffline, retryDelay, shouldRetryApiCall } from './failure'

export interface AttemptOptions {
  tries?: number
  /** Milliseconds before the next try. */
  every?: number | ((tried: number) => number)
  /** A failure that no further try can mend; by default what its status says. */
  final?(failure: ApiErrorRecord): boolean
  signal?: AbortSignal
  /** Goes on whoever is signed in. */
  anySession?: boolean
}

/** Waits so long, or until the network is back; less when nobody wants it any more. */
const pause = (time: number, signal?: AbortSignal) =>
  new Promise<void>((resolve) => {
    const timer = isReachable() === false ? undefined : setTimeout(() => end(), time)
    const stop = onReturn(() => end())
    const end = () => {
      clearTimeout(timer)
      stop()
      signal?.removeEventListener('abort', end)
      resolve()
    }
    signal?.addEventListener('abort', end)
  })

const isHopeless = (failure: ApiErrorRecord) => !isOffline(failure) && !shouldRetryApiCall(failure.status)

/**
 * Sends until there is an answer: again after 5 seconds while the failure allows it, and when the network is back.
 * Rejects with the last failure; with an empty one when its session or its caller has ended it.
 */
export async function attempt<T>(
  send: () => Promise<T>,
  { tries = Infinity, every = retryDelay, final = isHopeless, signal, anySession }: AttemptOptions = {},
): Promise<T> {
  const session = sessionNumber
  const isOver = () => !!signal?.aborted || (!anySession && session !== sessionNumber)
  for (let tried = 1; !isOver(); tried++) {
    try {
      const reply = await send()
      if (!isOver()) return reply
    } catch (error) {
      const failure = asFailure(error)
      if (!isOver() && (tried >= tries || final(failure))) throw failure
      if (!isOver()) await pause(typeof every === 'number' ? every : every(tried), signal)
    }
  }
  throw {} satisfies ApiErrorRecord
}

/** For a write that must arrive while its session lasts. Resolves with undefined when it has given up. */
export const deliver = <T>(
  send: () => Promise<T>,
  tries?: number,
  every?: AttemptOptions['every'],
): Promise<T | undefined> => attempt(send, { tries, every }).catch(() => undefined)

/**
 * Loads again what the session holds. What has changed there meanwhile is newer than the answer, which is then asked
 * for once more.
 */
export async function upToDate<T>(held: () => unknown, load: () => Promise<T>): Promise<T> {
  const session = sessionNumber
  for (;;) {
    const before = held()
    const reply = await load()
    if (held() === before || session !== sessionNumber) return reply
  }
}

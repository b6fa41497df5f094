import { asFailure, isOffline, isRefusal } from './failure'

/** How long an event may take that overtakes its lost reply. */
const patience = 1500

/**
 * Sends what must not be there twice. When only the reply gets lost, `listen` hears of the record all the same, and it
 * was stored.
 */
export async function orHeard<T>(
  listen: (heard: (stored: T) => void) => () => void,
  send: () => Promise<T>,
): Promise<T> {
  let onHeard: (stored: T) => void
  const heard = new Promise<T>((resolve) => (onHeard = resolve))
  const stop = listen((stored) => onHeard(stored))
  try {
    return await send()
  } catch (error) {
    const isAnswerLost = isOffline(error) || (asFailure(error).status && !isRefusal(error))
    if (!isAnswerLost) throw error
    const late = new Promise<undefined>((resolve) => setTimeout(resolve, patience))
    const stored = await Promise.race([heard, late])
    if (!stored) throw error
    return stored
  } finally {
    stop()
  }
}

import { asFailure, isOffline } from './failure'

/**
 * Makes something for a form that stays open when it fails. After a lost answer it may be there all the same: `find`
 * looks for it, at once and before the next try, and what is there isn't made again.
 */
export function maker() {
  let isLost = false
  return async <T>(make: () => Promise<T>, find: () => Promise<T | undefined>): Promise<T> => {
    const there = isLost ? await find() : undefined
    isLost = false
    if (there) return there
    try {
      return await make()
    } catch (error) {
      if (!isOffline(error) && !((asFailure(error).status ?? 0) >= 500)) throw error
      const stored = await find().catch(() => undefined)
      if (stored) return stored
      isLost = true
      throw error
    }
  }
}

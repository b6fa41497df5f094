import { deliver } from '@/core/services/attempt'
import { asFailure, isOffline } from '@/core/services/failure'

/**
 * Sends what must be answered, because money has already changed hands: again and again while the answer is lost.
 * A refusal that follows a lost answer says nothing, since the first try may have counted: that resolves with undefined.
 */
export async function sure<T>(send: () => Promise<T>): Promise<T | undefined> {
  let isLost = false
  const outcome = await deliver(async () => {
    try {
      return { reply: await send() }
    } catch (error) {
      if (!isOffline(error) && !((asFailure(error).status ?? 0) >= 500)) return { error }
      isLost = true
      throw error
    }
  })
  if (outcome && 'error' in outcome && !isLost) throw outcome.error
  return outcome && 'reply' in outcome ? outcome.reply : undefined
}

import { somethingWrong } from './failure'
import { sessionNumber } from '@/core/user/session'
import { showFailure } from '@/core/common/toast'

/**
 * Sends a write that its page doesn't wait for: publishes what was stored, or tells that it failed. Resolves with
 * whether it succeeded, so that the page can put back what was typed or taken away.
 */
export async function told<T>(request: Promise<T | null>, publish?: (stored: T) => void): Promise<boolean> {
  const session = sessionNumber
  try {
    const stored = await request
    if (stored !== null && session === sessionNumber) publish?.(stored)
    return true
  } catch {
    if (session === sessionNumber) showFailure(somethingWrong)
    return false
  }
}

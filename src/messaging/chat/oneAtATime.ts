import { sessionNumber } from '@/core/user/session'

/**
 * For a request that says the same however often it is sent: while one is under way, all further calls together ask
 * for one more after it.
 */
export function oneAtATime(send: () => Promise<unknown>): () => void {
  let isRunning = false
  let again = false
  async function run() {
    const session = sessionNumber
    isRunning = true
    do {
      again = false
      await send().catch(() => undefined)
    } while (again && session === sessionNumber)
    isRunning = false
  }
  return () => {
    if (isRunning) again = true
    else void run()
  }
}

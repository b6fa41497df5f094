import { auth } from '@/core/user/session'
import type { Id } from '@/records/common'
import { handIn, stopHandIn } from './handIn'
import { isTaken, keptAttempt } from './kept'

/** Opens an assessment, unless the student has handed it in already: then its answers only go out again. */
export async function startTest(quizID: Id, open: () => void): Promise<void> {
  const owned = { quizID, userID: auth.id! }
  const kept = await keptAttempt(owned)
  if (!kept?.isSubmitted || (await isTaken(owned))) return open()
  await stopHandIn(owned)
  await handIn(owned, true)
}

import { showToast } from '@/core/common/toast'
import { covered } from '@/core/services/covered'
import { auth } from '@/core/user/session'
import type { Id } from '@/records/common'
import { arriving, handIn, stopHandIn } from './handIn'
import { isTaken, isTakenElsewhere, keptAttempt } from './kept'

/** Opens an assessment, unless the student has handed it in already: then its answers only go out again. */
export async function startTest(quizID: Id, open: () => void): Promise<void> {
  const owned = { quizID, userID: auth.id! }
  // The service takes one attempt: whichever window handed in first would make the work of the other one void.
  if (await isTakenElsewhere(owned)) return showToast('You are taking this assessment in another window')
  const kept = await keptAttempt(owned)
  if (!kept || (await isTaken(owned))) return open()
  if (!kept.isSubmitted) {
    // The service takes one attempt. Once it has this one, it would refuse all that is answered from now on.
    const sent = arriving(owned)
    const taken = sent && (await covered(sent).catch(() => undefined))
    return taken ? undefined : open()
  }
  await stopHandIn(owned)
  await handIn(owned, true)
}

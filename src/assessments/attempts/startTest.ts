import { showToast } from '@/core/common/toast'
import { failureText, isRefusal } from '@/core/services/failure'
import { auth } from '@/core/user/session'
import { useAction } from '@/ui/data/useAction'
import { useMoves } from '@/ui/navigation/useMoves'
import { triggerAttemptKnownObservable } from './attemptKnown'
import { handIn, sendKept } from './handIn'
import { isTaken, isTakenElsewhere, keptAttempt, type Owned } from './kept'
import { standingOf, type Test } from './standing'

/** Milliseconds after which a test opens though the service hasn't said how its student stands. */
const patience = 5000

async function isOpenElsewhere(owned: Owned) {
  const isIt = await isTakenElsewhere(owned)
  if (isIt) showToast('You are taking this assessment in another window')
  return isIt
}

/**
 * Gives an assessment as its page is to open it, if it may. The service takes one attempt of each student, and what is
 * answered after it is for nothing: so what the device keeps is settled first, and then the service is asked.
 */
export async function startTest(test: Test): Promise<Test | undefined> {
  const { id } = test.assessment
  const owned = { quizID: id, userID: auth.id! }
  if (await isOpenElsewhere(owned)) return undefined
  if (await isTaken(owned)) return test
  if (await keptAttempt(owned)) {
    try {
      await sendKept(owned, true)
    } catch (error) {
      // What was refused stands in its fields again.
      if (!isRefusal(error)) {
        void handIn(owned)
        throw error
      }
    }
    if (!(await keptAttempt(owned))) return undefined
  }
  const late = new Promise<undefined>((resolve) => setTimeout(resolve, patience))
  const standing = await Promise.race([standingOf(test).catch(() => undefined), late])
  if (standing === 'taken' || standing === 'closed') {
    if (standing === 'taken') showToast('Already participated')
    triggerAttemptKnownObservable(id)
    return undefined
  }
  // The answers may have been slow, and another window quicker.
  if (await isOpenElsewhere(owned)) return undefined
  return { ...test, kept: (await keptAttempt(owned))?.answerReqArray, isUnsure: !standing }
}

/** The only way into an assessment. */
export function useStartTest() {
  const moves = useMoves()
  return useAction(startTest, {
    cover: true,
    failed: failureText,
    opens: (test) => test && moves.goTo('ParticipateAssessment', test),
  }).start
}

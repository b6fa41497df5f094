import { deliver } from '@/core/services/attempt'
import { asFailure, failureText, retryDelay } from '@/core/services/failure'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { addressOf, updateQuizAnswerStorage } from '@/core/kept/quizAttempts'
import { auth, inThisSession } from '@/core/user/session'
import { showToast } from '@/core/common/toast'
import { upload } from '@/core/services/upload'
import type { QuizAttemptRecord } from '@/records/assessment'
import { answerForm } from '@/ui/files/answerForm'
import { navigationRef } from '@/ui/navigation/moves'

/** Three times 5 seconds, then twice as long each time: an attempt may hold videos, and the user may pay for data. */
const wait = (tried: number) => Math.min(retryDelay * 2 ** Math.max(0, tried - 3), 10 * 60_000)

/** The user takes this very assessment anew. */
function isTaken({ quizID }: QuizAttemptRecord): boolean {
  const page = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined
  return page?.name === 'ParticipateAssessment' && sameId(page.params.assessment.id, quizID)
}

/** Hands in a stored attempt. It stays on the device until the server has it. */
export async function submitAssessment(attempt: QuizAttemptRecord) {
  const stop = new AbortController()
  // New answers replace the stored ones: the old ones must neither arrive first nor take them along.
  const pages = observables.getPageRouteObservable().subscribe(() => {
    if (isTaken(attempt)) stop.abort()
  })
  const tell = inThisSession(showToast)
  let said = false
  const outcome = await deliver(
    async () => {
      if (stop.signal.aborted) return undefined
      try {
        const form = await answerForm(attempt.answerReqArray)
        // Whoever has signed in meanwhile must not hand it in as theirs.
        if (!sameId(attempt.userID, auth.id)) return undefined
        const reply = await upload(addressOf(attempt), form, { signal: stop.signal })
        return reply === undefined ? undefined : 'taken'
      } catch (error) {
        const { status, message } = asFailure(error)
        if (message === 'Already participated') return 'known'
        if (!status && !said) tell(failureText(error))
        said ||= !status
        throw error
      }
    },
    Infinity,
    wait,
  )
  pages.unsubscribe()
  if (!outcome) return
  if (outcome === 'taken') {
    showToast('Your unsaved answers to the previously attended assessment have been submitted.')
  }
  await updateQuizAnswerStorage(attempt)
}

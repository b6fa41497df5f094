import { sameId } from '@/core/common/ids'
import { showFailure, showToast } from '@/core/common/toast'
import { observables } from '@/core/hubs/observables'
import { answersAddress } from '@/api/assessments'
import { courseAnswersAddress } from '@/api/learningPaths'
import { asFailure, failureText, isRefusal } from '@/core/services/failure'
import { errand } from '@/core/services/outbox'
import { upload } from '@/core/services/upload'
import { auth } from '@/core/user/session'
import type { FormField } from '@/platform/form/types'
import type { QuizAttemptRecord } from '@/records/assessment'
import type { AssessmentRecord } from '@/records/work'
import { answerForm } from '@/ui/files/answerForm'
import { triggerAttemptKnownObservable } from './attemptKnown'
import { isTaken, keptAttempt, nameOf, noteRefusal, updateQuizAnswerStorage, type Owned } from './kept'

/** The student's copy as the service has evaluated it; "known" when it has an attempt and says no more. */
export type Taken = AssessmentRecord | 'known'

const addressOf = ({ isClassroomAssessment, cID, lpId, quizID }: QuizAttemptRecord) =>
  isClassroomAssessment ? answersAddress(cID, quizID) : courseAnswersAddress(cID, lpId, quizID)

export const isKnown = (error: unknown) => asFailure(error).message === 'Already participated'

/** One try. Resolves with nothing when it was broken off. */
export async function sendAttempt(
  attempt: QuizAttemptRecord,
  send: (address: string, form: FormField[]) => Promise<AssessmentRecord | null | undefined>,
): Promise<Taken | undefined> {
  const form = await answerForm(attempt.answerReqArray)
  // Whoever has signed in meanwhile must not hand it in as theirs.
  if (!sameId(attempt.userID, auth.id)) return undefined
  const reply = await send(addressOf(attempt), form)
  return reply === null ? 'known' : reply
}

/** Tells the pages that show the assessment. */
export function publishTaken({ quizID, isClassroomAssessment }: QuizAttemptRecord, taken: Taken) {
  if (taken === 'known') triggerAttemptKnownObservable(quizID)
  else if (isClassroomAssessment) observables.triggerAssessmentSubmitObservable(taken)
  else observables.triggerLearningPathAssessmentParticipatedObservable(taken)
}

const sending = new Map<string, AbortController>()
/** Tries that have no answer yet. */
const underWay = new Map<string, Promise<Taken | undefined>>()
/** Whose next failure the student should hear of; further tries are quiet. */
const telling = new Set<string>()

/** Attempts on their way without a page. The answers stay where they are kept until the service has them. */
const handIns = errand<Owned, Taken | undefined>('assessment', {
  async send(owned) {
    const attempt = await keptAttempt(owned)
    if (!attempt || (await isTaken(owned))) return undefined
    const stop = new AbortController()
    const end = sendAttempt(attempt, (address, form) => upload(address, form, { signal: stop.signal })).catch(
      (error): Taken => {
        if (isKnown(error)) return 'known'
        throw error
      },
    )
    sending.set(nameOf(owned), stop)
    underWay.set(nameOf(owned), end)
    try {
      return await end
    } catch (error) {
      if (!isRefusal(error) && telling.delete(nameOf(owned))) showFailure(failureText(error))
      throw error
    } finally {
      underWay.delete(nameOf(owned))
    }
  },
  async done(taken, owned) {
    const attempt = taken && (await keptAttempt(owned))
    if (!attempt) return
    await updateQuizAnswerStorage(owned)
    if (taken !== 'known')
      showToast('Your unsaved answers to the previously attended assessment have been submitted.')
    publishTaken(attempt, taken)
  },
  // It stays, since the student may be let in again; but nobody wants to hear of it at every start.
  async refused(failure, owned) {
    if (!isRefusal(failure)) return
    const attempt = await keptAttempt(owned)
    if (telling.delete(nameOf(owned)) || !attempt?.isRefused) showFailure(failureText(failure))
    await noteRefusal(owned)
  },
})

/** Sends a kept attempt until the service has accepted or refused it. */
export async function handIn({ quizID, userID }: Owned, tells = false): Promise<void> {
  const owned = { quizID, userID }
  if (tells) telling.add(nameOf(owned))
  await handIns.post(quizID, owned).catch(() => undefined)
}

/** What becomes of a kept attempt that is on its way at this moment. */
export const arriving = (owned: Owned) => underWay.get(nameOf(owned))

/** The assessment is taken anew: older answers must not arrive before the new ones. */
export async function stopHandIn(owned: Owned): Promise<void> {
  sending.get(nameOf(owned))?.abort()
  await handIns.drop(owned.quizID)
}

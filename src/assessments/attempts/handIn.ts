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
import { inTurn } from '@/platform/lock'
import type { QuizAttemptRecord } from '@/records/assessment'
import type { AssessmentRecord } from '@/records/work'
import { answerForm } from '@/ui/files/answerForm'
import { triggerAttemptKnownObservable } from './attemptKnown'
import {
  goesOut,
  isTaken,
  keptAttempt,
  nameOf,
  noteRefusal,
  updateQuizAnswerStorage,
  type Owned,
} from './kept'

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

/**
 * One try to hand in what the device keeps, after any other one that is under way, in all windows. Rejects when the
 * service refuses it or says nothing; the answers stay until it has them. `isNew`: only what it hasn't refused yet.
 */
export const sendKept = (owned: Owned, isNew = false): Promise<void> =>
  inTurn(`hand in ${nameOf(owned)}`, async () => {
    const attempt = await keptAttempt(owned)
    if (!attempt || !goesOut(attempt) || (isNew && attempt.isRefused) || (await isTaken(owned))) return
    const send = sendAttempt(attempt, (address, form) => upload(address, form))
    const taken = await send.catch(async (error): Promise<Taken> => {
      if (isKnown(error)) return 'known'
      if (isRefusal(error)) {
        // It may be let in later; but nobody wants to hear of it at every start.
        if (!attempt.isRefused) showFailure(failureText(error))
        await noteRefusal(owned)
      }
      throw error
    })
    if (!taken) return
    await updateQuizAnswerStorage(owned)
    if (taken !== 'known')
      showToast('Your unsaved answers to the previously attended assessment have been submitted.')
    publishTaken(attempt, taken)
  })

/** Whose next failure the student should hear of; further tries are quiet. */
const telling = new Set<string>()

const handIns = errand<Owned, void>('assessment', {
  send: (owned) =>
    sendKept(owned).catch((error) => {
      if (telling.delete(nameOf(owned)) && !isRefusal(error)) showFailure(failureText(error))
      throw error
    }),
})

/** Sends a kept attempt until the service has accepted or refused it. */
export async function handIn({ quizID, userID }: Owned, tells = false): Promise<void> {
  const owned = { quizID, userID }
  if (tells) telling.add(nameOf(owned))
  await handIns.post(quizID, owned).catch(() => undefined)
}

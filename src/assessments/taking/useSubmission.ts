import { useRef } from 'react'
import { asFailure, failureText } from '@/core/services/failure'
import { sameId } from '@/core/common/ids'
import { addressOf, saveAnswersToStorage, updateQuizAnswerStorage } from '@/core/kept/quizAttempts'
import { auth } from '@/core/user/session'
import { showToast } from '@/core/common/toast'
import type { QuizAttemptRecord } from '@/records/assessment'
import type { ApiErrorRecord } from '@/records/common'
import type { AssessmentRecord } from '@/records/work'
import { answerForm } from '@/ui/files/answerForm'
import { useUpload } from '@/ui/files/useUpload'

const said = ({ error, message }: ApiErrorRecord) =>
  [error, message].filter(Boolean).join(' ') || failureText(undefined)

/** Hands in an attempt. What the server hasn't taken stays on the device, whatever fails. */
export function useSubmission() {
  const upload = useUpload(said)
  const isDone = useRef(false)
  /** A full device must not stop the assessment. */
  const keep = async (attempt: QuizAttemptRecord) => {
    if (!isDone.current) await saveAnswersToStorage(attempt).catch(() => undefined)
  }
  /** Nothing of the attempt is left to hand in. */
  const drop = async (attempt: QuizAttemptRecord) => {
    isDone.current = true
    await updateQuizAnswerStorage(attempt).catch(() => undefined)
  }
  return {
    upload,
    keep,
    drop,
    /** "known" when the server has an earlier attempt of this student; nothing when this one can be sent again. */
    async submit(attempt: QuizAttemptRecord): Promise<AssessmentRecord | 'known' | undefined> {
      if (isDone.current) return undefined
      const outcome = await upload.run<AssessmentRecord | 'known' | undefined>(async ({ send }) => {
        await keep(attempt)
        const form = await answerForm(attempt.answerReqArray)
        // Whoever has signed in meanwhile must not hand it in as theirs.
        if (!sameId(attempt.userID, auth.id)) return undefined
        try {
          return await send<AssessmentRecord>(addressOf(attempt), form)
        } catch (error) {
          if (asFailure(error).message !== 'Already participated') throw error
          showToast(said(asFailure(error)))
          return 'known'
        }
      })
      if (!outcome) return undefined
      await drop(attempt)
      return outcome
    },
  }
}

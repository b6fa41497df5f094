import { useEffect, useEffectEvent, useRef, useState } from 'react'
import {
  handIn,
  isKnown,
  publishTaken,
  sendAttempt,
  stopHandIn,
  type Taken,
} from '@/assessments/attempts/handIn'
import { holdAttempt, saveAnswersToStorage, updateQuizAnswerStorage } from '@/assessments/attempts/kept'
import { steadyNow } from '@/core/common/clock'
import { showToast } from '@/core/common/toast'
import { asFailure, failureText } from '@/core/services/failure'
import { listenToAppState } from '@/platform/appState'
import type { QuizAttemptRecord } from '@/records/assessment'
import type { ApiErrorRecord } from '@/records/common'
import type { AssessmentRecord } from '@/records/work'
import { useUpload } from '@/ui/files/useUpload'
import { missing } from './answers'
import { after, begin, type Attempt, type Step } from './attempt'

const said = ({ error, message }: ApiErrorRecord) =>
  [error, message].filter(Boolean).join(' ') || failureText(undefined)

/** Carries an attempt out: keeps it on the device, sends it, and tells the pages below what became of it. */
export function useAttempt(
  assessment: AssessmentRecord,
  owner: Omit<QuizAttemptRecord, 'answerReqArray' | 'isSubmitted'>,
) {
  const [attempt, setAttempt] = useState(() => begin(assessment, steadyNow()))
  const held = useRef(attempt)
  // Once the student has handed it in, it stays complete, whatever happens to the app.
  const isSubmitted = useRef(false)
  const upload = useUpload(`answers to "${assessment.title}"`, said)

  const step = (next: Step): Attempt => {
    held.current = after(held.current, next, steadyNow())
    setAttempt(held.current)
    return held.current
  }
  const recordOf = ({ answers }: Attempt): QuizAttemptRecord => ({
    ...owner,
    answerReqArray: [...answers.given],
    ...(isSubmitted.current && { isSubmitted: true }),
  })
  /** A full device must not stop the assessment. */
  const keep = (now: Attempt) => saveAnswersToStorage(recordOf(now)).catch(() => undefined)

  const onAppState = useEffectEvent((state: string) => {
    const { stage, questions, answers } = held.current
    const question = questions[answers.at]
    const isBegun = answers.given.some(({ questionType }) => questionType)
    if (state === 'active' || stage !== 'open' || !question || !isBegun) return
    // Should the system end the app now, what is kept is handed in: with the answer on the screen, too.
    const isLast = answers.at === questions.length - 1
    if (missing(question, answers.given[answers.at]!, { isLast })) return
    void keep(after(held.current, { type: 'submit', leaves: false }, steadyNow()))
  })
  useEffect(() => listenToAppState((state) => onAppState(state)), [])

  const onOpen = useEffectEvent(() => {
    const release = holdAttempt(owner)
    void stopHandIn(owner)
    return release
  })
  const onClose = useEffectEvent(async (release: () => Promise<void>) => {
    const { taken, isLeft } = held.current
    if (taken) publishTaken(owner as QuizAttemptRecord, taken)
    await release()
    if (isLeft) await handIn(owner)
  })
  useEffect(() => {
    const release = onOpen()
    return () => void onClose(release)
  }, [])

  return {
    attempt,
    upload,
    newest: () => held.current,
    step,
    moveTo(to: number) {
      void keep(step({ type: 'move', to }))
    },
    /** `ready` waits for the files that still belong to the answer. */
    async submit(leaves: boolean, ready: () => Promise<unknown>) {
      if (held.current.stage !== 'open') return
      step({ type: 'submit', leaves })
      isSubmitted.current = true
      await ready()
      let isCancelled = true
      const taken = await upload.run<Taken | undefined>(async ({ send, signal }) => {
        await keep(held.current)
        try {
          const reply = await sendAttempt(recordOf(held.current), (address, form) => send(address, form))
          isCancelled = signal.aborted
          return reply
        } catch (error) {
          isCancelled = signal.aborted
          if (!isKnown(error)) throw error
          showToast(said(asFailure(error)))
          return 'known'
        }
      })
      if (taken) await updateQuizAnswerStorage(owner).catch(() => undefined)
      step(taken ? { type: 'sent', taken } : { type: 'failed', isCancelled })
    },
    /** Nobody takes the answers any more. */
    drop() {
      step({ type: 'gone' })
      void updateQuizAnswerStorage(owner).catch(() => undefined)
    },
  }
}

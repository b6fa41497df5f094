import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { handIn, isKnown, publishTaken, sendAttempt, type Taken } from '@/assessments/attempts/handIn'
import { holdAttempt, saveAnswersToStorage, updateQuizAnswerStorage } from '@/assessments/attempts/kept'
import { standingOf, type Test } from '@/assessments/attempts/standing'
import { steadyNow } from '@/core/common/clock'
import { showToast } from '@/core/common/toast'
import { attempt as untilAnswered } from '@/core/services/attempt'
import { asFailure, failureText } from '@/core/services/failure'
import type { QuizAttemptRecord } from '@/records/assessment'
import type { ApiErrorRecord } from '@/records/common'
import { useUpload } from '@/ui/files/useUpload'
import { after, answersOf, begin, type Step } from './attempt'

const said = ({ error, message }: ApiErrorRecord) =>
  [error, message].filter(Boolean).join(' ') || failureText(undefined)

/** Carries an attempt out: keeps it on the device, sends it, and tells the pages below what became of it. */
export function useAttempt(test: Test, owner: Omit<QuizAttemptRecord, 'answerReqArray' | 'isSubmitted'>) {
  const { assessment, kept, isUnsure } = test
  const [attempt, setAttempt] = useState(() => begin(assessment, steadyNow(), kept))
  const held = useRef(attempt)
  // Once the student has handed it in, or the time is up, it stays complete, whatever happens to the app.
  const isSubmitted = useRef(false)
  const upload = useUpload(`answers to "${assessment.title}"`, said)

  const record = (): QuizAttemptRecord => ({
    ...owner,
    answerReqArray: [...answersOf(held.current)],
    ...(isSubmitted.current && { isSubmitted: true }),
  })
  const keep = () => saveAnswersToStorage(record())
  const step = (next: Step) => {
    const { answers } = held.current
    held.current = after(held.current, next, steadyNow())
    setAttempt(held.current)
    // The app may end at any moment.
    if (held.current.answers !== answers) void keep()
  }
  const forget = () => void updateQuizAnswerStorage(owner)

  const onTaken = useEffectEvent(() => {
    // The answers on their way may be the attempt that the service knows.
    if (held.current.stage !== 'open') return
    showToast('Already participated')
    step({ type: 'sent', taken: 'known' })
    forget()
  })
  const ask = useEffectEvent(async (signal: AbortSignal) => {
    const standing = isUnsure && (await untilAnswered(() => standingOf(test), { signal }))
    if (standing === 'taken') onTaken()
  })
  useEffect(() => {
    const stop = new AbortController()
    ask(stop.signal).catch(() => undefined)
    return () => stop.abort()
  }, [])

  const onOpen = useEffectEvent(() => holdAttempt(owner))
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
      step({ type: 'move', to })
    },
    /** The time is up: what stands there goes out, also when the app is closed before it is sent. */
    expire() {
      isSubmitted.current = true
      step({ type: 'expire' })
    },
    /** `ready` waits for the files that still belong to the answer. */
    async submit(leaves: boolean, ready: () => Promise<unknown>) {
      if (held.current.stage !== 'open') return
      isSubmitted.current = true
      step({ type: 'submit', leaves })
      await ready()
      let isCancelled = true
      const taken = await upload.run<Taken | undefined>(async ({ send, signal }) => {
        await keep()
        try {
          const reply = await sendAttempt(record(), (address, form) => send(address, form))
          isCancelled = signal.aborted
          return reply
        } catch (error) {
          isCancelled = signal.aborted
          if (!isKnown(error)) throw error
          showToast(said(asFailure(error)))
          return 'known'
        }
      })
      if (taken) await updateQuizAnswerStorage(owner)
      step(taken ? { type: 'sent', taken } : { type: 'failed', isCancelled })
    },
    /** Nobody takes the answers any more. */
    drop() {
      step({ type: 'gone' })
      forget()
    },
  }
}

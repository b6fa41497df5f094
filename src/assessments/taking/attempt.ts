import type { Taken } from '@/assessments/attempts/handIn'
import type { QuestionRecord, QuizAnswerRecord } from '@/records/assessment'
import type { PickedFileRecord } from '@/records/common'
import type { AssessmentRecord } from '@/records/work'
import { edited, entered, missing, movedTo, noAnswers, resumed, type Answers } from './answers'

/** An assessment that is being taken: what was answered, the time, and how far it is on its way to the service. */
export interface Attempt {
  questions: readonly QuestionRecord[]
  answers: Answers
  /** Milliseconds; while the clock runs, those that were left at `since`. Without it there is no limit. */
  left?: number
  /** The steady clock's time at which the countdown went on; it rests only while the answers are on their way. */
  since?: number
  stage: 'open' | 'sending' | 'submitted' | 'closed'
  /** The page goes once the answers are sent. */
  leaves: boolean
  /** What the service made of it. */
  taken?: Taken
  /** It closed without having reached the service: the device sends it later. */
  isLeft: boolean
}

export type Step =
  | { type: 'answer'; edit(given: QuizAnswerRecord): Partial<QuizAnswerRecord> }
  | { type: 'attach'; file: PickedFileRecord }
  | { type: 'move'; to: number }
  /** The time is up. */
  | { type: 'expire' }
  | { type: 'submit'; leaves: boolean }
  | { type: 'sent'; taken: Taken }
  /** The upload ended without success. */
  | { type: 'failed'; isCancelled: boolean }
  /** The assessment was deleted. */
  | { type: 'gone' }

export const begin = (
  { questions = [], duration }: Pick<AssessmentRecord, 'questions' | 'duration'>,
  now: number,
  kept?: readonly QuizAnswerRecord[],
): Attempt => ({
  questions,
  answers: kept ? resumed(questions, kept) : noAnswers,
  left: duration && duration > 0 ? duration * 1000 : undefined,
  since: now,
  stage: 'open',
  leaves: false,
  isLeft: false,
})

/** Milliseconds that are left. */
export const timeLeft = ({ left, since }: Pick<Attempt, 'left' | 'since'>, now: number): number =>
  left === undefined ? Infinity : Math.max(0, since === undefined ? left : left - (now - since))

/** Answers the question on the screen; a dialog or a second press may be older than it. */
const enter = ({ questions, answers }: Attempt): Answers => {
  const question = questions[answers.at]
  return question ? entered(answers, question) : answers
}

/** What the device keeps: with the answer on the screen, as soon as there is one. */
export const answersOf = (attempt: Attempt): readonly QuizAnswerRecord[] => {
  const { questions, answers } = attempt
  const question = questions[answers.at]
  const isOpen = !question || !!missing(question, answers.given[answers.at]!, { isLast: false })
  return (isOpen ? answers : enter(attempt)).given
}

export function after(attempt: Attempt, step: Step, now: number): Attempt {
  const { answers, stage, left, leaves } = attempt
  if (stage === 'closed' || stage === 'submitted') return attempt
  const isOver = timeLeft(attempt, now) === 0
  const mayAnswer = stage === 'open' && !isOver
  switch (step.type) {
    case 'answer':
      return mayAnswer ? { ...attempt, answers: edited(answers, step.edit) } : attempt
    // Files that were chosen or recorded in time belong to the answer, also when they are ready later.
    case 'attach': {
      const edit = ({ descriptiveAnswerFiles: old }: QuizAnswerRecord) => ({
        descriptiveAnswerFiles: [step.file, ...old],
      })
      return { ...attempt, answers: edited(answers, edit) }
    }
    case 'move':
      return mayAnswer ? { ...attempt, answers: movedTo(step.to, enter(attempt)) } : attempt
    case 'expire':
      return { ...attempt, answers: enter(attempt) }
    case 'submit':
      if (stage !== 'open') return attempt
      return {
        ...attempt,
        answers: enter(attempt),
        left: left === undefined ? undefined : timeLeft(attempt, now),
        since: undefined,
        stage: 'sending',
        leaves: step.leaves || isOver,
      }
    case 'sent':
      return {
        ...attempt,
        taken: step.taken,
        stage: leaves || step.taken === 'known' ? 'closed' : 'submitted',
      }
    case 'failed':
      // Whoever cancels on leaving wants to go on, unless the time is up.
      return isOver || (leaves && !step.isCancelled)
        ? { ...attempt, stage: 'closed', isLeft: true }
        : { ...attempt, stage: 'open', since: now, leaves: false }
    case 'gone':
      return { ...attempt, stage: 'closed' }
  }
}

import { sameId } from '@/core/common/ids'
import type { QuestionRecord, QuizAnswerRecord } from '@/records/assessment'
import type { AssessmentRecord } from '@/records/work'

/** One answer for each question that the student has reached, in their order; `at` is the one on the screen. */
export interface Answers {
  at: number
  given: readonly QuizAnswerRecord[]
}

/** Holds the place of a question until the student moves on from it. */
const placeholder: QuizAnswerRecord = {
  questionID: '',
  questionType: '',
  answer: -1,
  descriptiveAnswer: '',
  descriptiveAnswerFiles: [],
}

export const noAnswers: Answers = { at: 0, given: [placeholder] }

/** The answers of an earlier start, each at its question; the student looks through them from the first one on. */
export function resumed(questions: readonly QuestionRecord[], kept: readonly QuizAnswerRecord[]): Answers {
  const given = questions.map(
    ({ questionID }) => kept.find((answer) => sameId(answer.questionID, questionID)) ?? placeholder,
  )
  const reached = given.findLastIndex((answer) => answer !== placeholder)
  return { at: 0, given: given.slice(0, Math.max(1, reached + 1)) }
}

export const edited = (
  { at, given }: Answers,
  edit: (answer: QuizAnswerRecord) => Partial<QuizAnswerRecord>,
): Answers => ({ at, given: given.map((one, place) => (place === at ? { ...one, ...edit(one) } : one)) })

/** The answer on the screen now counts as one to its question. */
export const entered = (answers: Answers, { questionID, questionType }: QuestionRecord): Answers =>
  edited(answers, () => ({ questionID, questionType }))

export const movedTo = (at: number, { given }: Answers): Answers => ({
  at,
  given: at < given.length ? given : [...given, placeholder],
})

const isMissing = ({ questionType }: QuestionRecord, given: QuizAnswerRecord) =>
  questionType === 'radio'
    ? given.answer < 0
    : !given.descriptiveAnswer && !given.descriptiveAnswerFiles.length

/** What a student has to do before they can move on; nothing once the question is answered. */
export function missing(
  question: QuestionRecord,
  given: QuizAnswerRecord,
  { isLast, jumps = false }: { isLast: boolean; jumps?: boolean },
): string | undefined {
  if (!isMissing(question, given)) return undefined
  const isObjective = question.questionType === 'radio'
  const toDo = isObjective ? 'Please select one option to' : 'Please enter your answer or attach a file to'
  if (jumps) return `${toDo} go to previous question.`
  if (!isLast) return `${toDo} go to next question.`
  return `${toDo} ${isObjective ? 'submit.' : 'submit your answer.'}`
}

/** The points for the right options, once the server has told which they were. */
export const getObjectiveScore = ({ questions = [] }: AssessmentRecord, { given }: Answers) =>
  questions
    .filter((question) =>
      given.some(
        ({ questionID, answer }) => sameId(questionID, question.questionID) && answer === question.answer,
      ),
    )
    .reduce((sum, { score }) => sum + score, 0)

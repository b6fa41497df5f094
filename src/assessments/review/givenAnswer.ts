import { isExactScore } from '@/core/common/scores'
import { sameId } from '@/core/common/ids'
import type { AssessmentParticipantRecord, GivenAnswerRecord, QuestionRecord } from '@/records/assessment'

/** What staff give for a descriptive answer, as it was typed. */
export interface Score {
  score: string
  notes?: string
}

export const answerTo = ({ questionID }: QuestionRecord, { answers }: AssessmentParticipantRecord) =>
  answers?.find((answer) => sameId(answer.questionID, questionID))

/** Without a text and without files. */
export const isEmpty = ({ descriptiveAnswer }: GivenAnswerRecord) =>
  !descriptiveAnswer?.strAns && !descriptiveAnswer?.files?.length

/** What the staff read of a participant's answers. */
const readIn = ({ answers }: AssessmentParticipantRecord) =>
  (answers ?? []).map(({ questionID, descriptiveAnswer: given }) => [
    String(questionID),
    given?.strAns ?? '',
    ...(given?.files ?? []).map(({ id }) => String(id)),
  ])

/** Whether a participant has answered anew, or is about to. */
export const isAnsweredAnew = (before: AssessmentParticipantRecord, now: AssessmentParticipantRecord) =>
  JSON.stringify(readIn(before)) !== JSON.stringify(readIn(now))

/** Whether somebody has to read the answer and score it. */
export const isToScore = (question: QuestionRecord, given: GivenAnswerRecord | undefined) =>
  question.questionType === 'descriptive' && !!given && !isEmpty(given)

/** Marks are made of digits, with up to two decimals, and no more than the question is worth. */
export const isWrong = ({ score }: QuestionRecord, given?: Score) =>
  !given || !isExactScore(given.score, score)

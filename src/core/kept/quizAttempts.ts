import { files } from '@/platform/files'
import type { QuizAttemptRecord } from '@/records/assessment'
import { classroomService } from '@/core/services/address'
import { sameId } from '@/core/common/ids'
import { storage } from './storage'

type Owned = Pick<QuizAttemptRecord, 'quizID' | 'userID'>

const isOf =
  ({ quizID, userID }: Owned) =>
  (one: QuizAttemptRecord) =>
    sameId(one.quizID, quizID) && sameId(one.userID, userID)

/** Where an attempt is handed in. */
export const addressOf = ({ isClassroomAssessment, cID, lpId, quizID }: QuizAttemptRecord) =>
  isClassroomAssessment
    ? classroomService`/v4/classroom/${cID}/questionaire/${quizID}/participate`
    : classroomService`/v1/course/${cID}/lp/${lpId}/assessment/${quizID}/participate`

const filesOf = (attempt?: QuizAttemptRecord) =>
  attempt?.answerReqArray.flatMap((answer) => answer.descriptiveAnswerFiles.map(({ uri }) => uri)) ?? []

/** Puts an attempt in the place of the one that is kept, and frees the files that it no longer has. */
async function replace(owned: Owned, next?: QuizAttemptRecord) {
  const isSame = isOf(owned)
  let before: QuizAttemptRecord | undefined
  await storage.change('QuizAnswerJson', (attempts = []) => {
    before = attempts.find(isSame)
    const others = attempts.filter((one) => !isSame(one))
    return next ? [...others, next] : others
  })
  const kept = filesOf(next)
  for (const uri of filesOf(before)) if (!kept.includes(uri)) void files.remove(uri).catch(() => undefined)
}

/** Keeps the answers on the device until the server has them. */
export const saveAnswersToStorage = (attempt: QuizAttemptRecord) => replace(attempt, attempt)

/** The server has the attempt of this user, whoever is signed in by now. */
export const updateQuizAnswerStorage = ({ quizID, userID }: Owned) => replace({ quizID, userID })

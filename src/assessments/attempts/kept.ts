import { sameId } from '@/core/common/ids'
import { storage } from '@/core/kept/storage'
import { files } from '@/platform/files'
import { hold, isHeld } from '@/platform/lock'
import type { QuizAttemptRecord } from '@/records/assessment'

/** The device keeps one attempt for each assessment and student. */
export type Owned = Pick<QuizAttemptRecord, 'quizID' | 'userID'>

export const nameOf = ({ quizID, userID }: Owned) => `assessment ${userID} ${quizID}`
/** While a page takes an assessment, in any window, nobody else sends its answers. */
export function holdAttempt(owned: Owned): () => Promise<void> {
  const name = nameOf(owned)
  const release = hold(name)
  takenHere.push(name)
  return () => {
    takenHere.splice(takenHere.indexOf(name), 1)
    return release()
  }
}
const takenHere: string[] = []
export const isTaken = (owned: Owned) => isHeld(nameOf(owned))
export const isTakenElsewhere = async (owned: Owned) =>
  !takenHere.includes(nameOf(owned)) && (await isTaken(owned))

/**
 * Whether an attempt is handed in without its student: one that was submitted, at every start; one that was interrupted
 * after its first question, once. Refused, it would use up the new try that a tutor has allowed since.
 */
export const goesOut = ({ isSubmitted, isRefused, answerReqArray }: QuizAttemptRecord): boolean =>
  !!isSubmitted || (!isRefused && answerReqArray.length > 1)

const isOf =
  ({ quizID, userID }: Owned) =>
  (one: QuizAttemptRecord) =>
    sameId(one.quizID, quizID) && sameId(one.userID, userID)

const filesOf = (attempt?: QuizAttemptRecord) =>
  attempt?.answerReqArray.flatMap((answer) => answer.descriptiveAnswerFiles.map(({ uri }) => uri)) ?? []

/** By name, the files of all that was to be kept since the device last wrote it. */
const formerFiles = new Map<string, Set<string>>()

/** Puts an attempt in the place of the one that is kept, and frees the files that it no longer has. */
function replace(owned: Owned, next?: QuizAttemptRecord): Promise<void> {
  const isSame = isOf(owned)
  const about = nameOf(owned)
  const kept = filesOf(next)
  // Noted at once: a newer attempt may come before this one is ever written.
  const former = new Set([...(formerFiles.get(about) ?? []), ...kept])
  formerFiles.set(about, former)
  const edit = (attempts: QuizAttemptRecord[] = []) => {
    for (const uri of filesOf(attempts.find(isSame))) former.add(uri)
    const others = attempts.filter((one) => !isSame(one))
    return next ? [...others, next] : others
  }
  const written = () => {
    for (const uri of former) if (!kept.includes(uri)) void files.remove(uri).catch(() => undefined)
    if (formerFiles.get(about) === former) formerFiles.delete(about)
  }
  return storage.keep('QuizAnswerJson', edit, { about, written })
}

export const keptAttempts = async (): Promise<QuizAttemptRecord[]> =>
  (await storage.get('QuizAnswerJson')) ?? []

export const keptAttempt = async (owned: Owned) => (await keptAttempts()).find(isOf(owned))

/** Keeps the answers on the device until the server has them. */
export const saveAnswersToStorage = (attempt: QuizAttemptRecord) => replace(attempt, attempt)

/** The server has the attempt of this user, whoever is signed in by now. */
export const updateQuizAnswerStorage = ({ quizID, userID }: Owned) => replace({ quizID, userID })

/** The student has heard that the service doesn't take the kept attempt. */
export const noteRefusal = (owned: Owned) =>
  storage.keep('QuizAnswerJson', (attempts = []) =>
    attempts.map((one) => (isOf(owned)(one) ? { ...one, isRefused: true } : one)),
  )

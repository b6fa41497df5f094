import type { getMimeType } from '@/core/common/fileTypes'
import { sameId } from '@/core/common/ids'
import { isOffline } from '@/core/services/failure'
import type { QuestionRecord } from '@/records/assessment'
import type { Uploading } from '@/ui/files/useUpload'
import { copyForm } from './questionForm'

/** What the server has of a new assessment: after a failure, another press goes on with it. */
export interface Making<T> {
  assessment?: T
  /** The questions that were copied, as they were sent, and as they are stored. */
  copied: string[]
  questions: QuestionRecord[]
  /** One that was sent and got no answer. */
  lost?: string
}

export const nothingMade = <T>(): Making<T> => ({ copied: [], questions: [] })

/** Another choice gets an assessment of its own: nothing can be taken out of the one that was begun. */
export function keepTo(wanted: readonly QuestionRecord[], made: Making<unknown>) {
  const texts = wanted.map((question) => JSON.stringify(question))
  const sent = made.lost ? [...made.copied, made.lost] : made.copied
  if (!sent.every((text) => texts.includes(text)))
    Object.assign(made, { ...nothingMade(), assessment: undefined, lost: undefined })
}

/**
 * Stores copied questions, one after the other in their order, and tells each time how far it has come. What an
 * earlier press has stored isn't sent again; `all` asks the service whether that includes one that got no answer.
 */
export async function copyQuestions(
  send: Uploading['send'],
  url: string,
  wanted: readonly QuestionRecord[],
  made: Making<unknown>,
  stored: (questions: QuestionRecord[]) => void,
  { typeOf, all }: { typeOf?: typeof getMimeType; all?(): Promise<readonly QuestionRecord[]> } = {},
): Promise<QuestionRecord[]> {
  if (made.lost && all) {
    const isNew = ({ questionID }: QuestionRecord) =>
      !made.questions.some((known) => sameId(known.questionID, questionID))
    const found = (await all()).find(isNew)
    if (found) {
      made.questions.push(found)
      made.copied.push(made.lost)
    }
    made.lost = undefined
  }
  const before = [...made.copied]
  for (const question of wanted) {
    const text = JSON.stringify(question)
    const at = before.indexOf(text)
    if (at >= 0) {
      before.splice(at, 1)
      continue
    }
    try {
      made.questions.push(await send<QuestionRecord>(url, copyForm(question, typeOf)))
    } catch (error) {
      if (isOffline(error)) made.lost = text
      throw error
    }
    made.copied.push(text)
    stored([...made.questions])
  }
  return [...made.questions]
}

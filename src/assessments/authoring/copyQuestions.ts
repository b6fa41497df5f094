import type { getMimeType } from '@/core/common/fileTypes'
import type { QuestionRecord } from '@/records/assessment'
import type { Uploading } from '@/ui/files/useUpload'
import { copyForm } from './questionForm'

/** What the server has of a new assessment: after a failure, another press goes on with it. */
export interface Making<T> {
  assessment?: T
  /** The questions that were copied, as they were sent, and as they are stored. */
  copied: string[]
  questions: QuestionRecord[]
}

export const nothingMade = <T>(): Making<T> => ({ copied: [], questions: [] })

/**
 * Stores copied questions, one after the other in their order, and tells each time how far it has come. What an
 * earlier press has stored isn't sent again.
 */
export async function copyQuestions(
  send: Uploading['send'],
  url: string,
  wanted: readonly QuestionRecord[],
  made: Making<unknown>,
  stored: (questions: QuestionRecord[]) => void,
  typeOf?: typeof getMimeType,
): Promise<QuestionRecord[]> {
  const before = [...made.copied]
  for (const question of wanted) {
    const text = JSON.stringify(question)
    const at = before.indexOf(text)
    if (at >= 0) {
      before.splice(at, 1)
      continue
    }
    made.questions.push(await send<QuestionRecord>(url, copyForm(question, typeOf)))
    made.copied.push(text)
    stored([...made.questions])
  }
  return [...made.questions]
}

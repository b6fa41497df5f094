import type { getMimeType } from '@/core/common/fileTypes'
import type { QuestionRecord } from '@/records/assessment'
import type { LearningPathItemRecord } from '@/records/learningPath'
import type { Uploading } from '@/ui/files/useUpload'
import { copyForm } from './questionForm'

/** What a new assessment is made of, with what the server has taken of it. */
export interface Making {
  /** The same form sent again goes on where it was stopped; another one makes another assessment. */
  form: string
  assessment: { item?: LearningPathItemRecord }
  questions: readonly { copied: QuestionRecord }[]
}

export function makingOf(
  form: readonly unknown[],
  questions: readonly QuestionRecord[],
  before?: Making,
): Making {
  const text = JSON.stringify([form, questions])
  if (before?.form === text) return before
  return { form: text, assessment: {}, questions: questions.map((copied) => ({ copied })) }
}

/** Stores copied questions, one after the other in their order, and tells each time how far it has come. */
export async function copyQuestions(
  send: Uploading['send'],
  url: string,
  { questions }: Making,
  stored?: (questions: readonly QuestionRecord[]) => void,
  typeOf?: typeof getMimeType,
): Promise<QuestionRecord[]> {
  const done: QuestionRecord[] = []
  for (const record of questions) {
    done.push(await send<QuestionRecord>(url, copyForm(record.copied, typeOf), { record }))
    stored?.([...done])
  }
  return done
}

/*
 * Stores one dated entry for each course in a single list, which decides whether the rating
 * question may come up again.
 */
import { sameId } from '@/core/common/ids'
import { storage } from '@/core/kept/storage'
import { isDayAfter } from '@/core/common/times'
import type { Id } from '@/records/common'
import type { CourseRatePromptRecord } from '@/records/prompts'

type Prompts = readonly CourseRatePromptRecord[]

/** A student is asked to rate a course at most once a day. */
export function mayAsk(prompts: Prompts | undefined, id: Id, now = new Date()): boolean {
  const last = prompts?.find((one) => sameId(one.id, id))
  return !last || isDayAfter(new Date(last.date), now)
}

/**
 * Returns a new list: a known course gets the new date in its place, another is added at the end.
 */
export function withAnswer(prompts: Prompts | undefined, id: Id, now = new Date()): CourseRatePromptRecord[] {
  const [old, date] = [prompts ?? [], now.toISOString()]
  return old.some((one) => sameId(one.id, id))
    ? old.map((one) => (sameId(one.id, id) ? { ...one, date } : one))
    : [...old, { id, date }]
}

export const readPrompts = () => storage.get('courseRateDialogShowTime')
/**
 * Nobody waits for this write, and its failure is dropped.
 */
export const keepAnswer = (id: Id) =>
  void storage.change('courseRateDialogShowTime', (old) => withAnswer(old, id)).catch(() => undefined)

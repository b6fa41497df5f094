import { getLearningPathContentsAsList, isDone } from '@/learningPath/contents'
import type { LearningPathItemRecord } from '@/records/learningPath'

/** How far a student has come: videos that were watched to their end and assessments that were taken. */
export function progressOf(path: LearningPathItemRecord | undefined) {
  const list = getLearningPathContentsAsList(path)
  const completed = list.filter(({ lpItem }) => isDone(lpItem)).length
  return {
    first: list[0]?.lpItem,
    total: list.length,
    completed,
    percent: list.length ? Math.trunc((completed / list.length) * 100) : 0,
  }
}

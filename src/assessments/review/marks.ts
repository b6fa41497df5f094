import { isExactScore } from '@/core/common/scores'

/** What is entered for one student. */
export interface Mark {
  /** 0 until something is typed, then the text as it stands. */
  score: 0 | string
  absent: boolean
  notes?: string
}

export const noMark: Mark = { score: 0, absent: false }

/** The first of the marks that can't be right; -1 when all of them can. An empty one counts as 0. */
export const firstWrong = (marks: readonly Mark[], total?: number) =>
  marks.findIndex(({ score }) => !!score && !isExactScore(score, total))

import type { Id } from './common'

/** A university or board, one of its courses, or a category of courses. */
export interface NamedRecord {
  id: Id
  name?: string
}

export interface PaperRecord {
  name?: string
  file?: { originalFile?: string }
}

export interface SubjectRecord {
  id: Id
  code?: string
  name?: string
  questions?: { id: Id; question: PaperRecord; answerKey?: PaperRecord | null }[]
}

export interface SemesterRecord {
  semester?: string
  subjects?: SubjectRecord[]
}

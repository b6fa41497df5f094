import type { Id } from '@/records/common'

/** Links and pushes carry ids as text, lists as numbers. */
export const sameId = (a: Id | null | undefined, b: Id | null | undefined): boolean =>
  a !== null && a !== undefined && b !== null && b !== undefined && String(a) === String(b)

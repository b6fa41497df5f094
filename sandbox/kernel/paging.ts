/** One page and the true total; a page past the end is empty. */
export const page = <T, V>(
  rows: readonly T[],
  { index, size }: { index: number; size: number },
  view: (row: T) => V,
) => ({ body: rows.slice(index * size, (index + 1) * size).map(view), length: rows.length })

/** Whether a record is found by what somebody typed: each word has to begin a word of one of the texts. */
export function matches(typed: string, ...texts: (string | undefined)[]): boolean {
  const words = texts
    .join(' ')
    .toLowerCase()
    .split(/[\s,&()/-]+/)
  return typed
    .toLowerCase()
    .trim()
    .split(/\s+/)
    .every((part) => words.some((word) => word.startsWith(part)))
}

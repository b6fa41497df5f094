/** One page and the true total; a page past the end is empty. */
export const page = <T, V>(
  rows: readonly T[],
  { index, size }: { index: number; size: number },
  view: (row: T) => V,
) => ({ body: rows.slice(index * size, (index + 1) * size).map(view), length: rows.length })

const wordsOf = (text: string) =>
  text
    .toLowerCase()
    .split(/[\s,&()/-]+/)
    .filter(Boolean)

/** Whether a record is found by what somebody typed: each word has to begin a word of one of the texts. */
export function matches(typed: string, ...texts: (string | undefined)[]): boolean {
  const words = wordsOf(texts.join(' '))
  return wordsOf(typed).every((part) => words.some((word) => word.startsWith(part)))
}

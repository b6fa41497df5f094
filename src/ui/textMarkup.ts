export type Mark = 'bold' | 'strike' | 'italic'
export interface Run {
  text: string
  mark?: Mark
}

/**
 * A pair stands around words: "3*4 and 5*6" is a calculation, and "x**2" a program. Where nothing closes a mark, nothing
 * closes the later ones of that line either: it is passed over as a whole, or a long text would freeze the app.
 */
const around = (mark: string) =>
  new RegExp(
    `(?<![\\p{L}\\p{M}\\p{N})\\]}${mark}])${mark}(?!\\s)(?:(.*?\\S)${mark}(?![\\p{L}\\p{M}\\p{N}(\\[{${mark}])|.*)`,
    'gu',
  )
const patterns: [Mark, RegExp][] = [
  ['bold', around('\\*')],
  ['strike', around('~')],
  ['italic', /(?<![a-z0-9_])_(?:(\S+)_(?![a-z0-9_])|\S*)/gi],
]

/** Reads the light markup of the chat: *bold*, ~struck through~, _italic_. */
export function markedRuns(text: string): Run[] {
  let runs: Run[] = [{ text }]
  for (const [mark, pattern] of patterns) {
    runs = runs.flatMap((run) => {
      if (run.mark) return [run]
      const parts: Run[] = []
      let end = 0
      for (const match of run.text.matchAll(pattern)) {
        if (!match[1]) continue
        if (match.index > end) parts.push({ text: run.text.slice(end, match.index) })
        parts.push({ text: match[1], mark })
        end = match.index + match[0].length
      }
      if (end < run.text.length) parts.push({ text: run.text.slice(end) })
      return parts
    })
  }
  return runs
}

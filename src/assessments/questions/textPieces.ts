import type { TextPiece } from '@/platform/formulaText/FormulaText'
import { textSegments } from '@/ui/textLinks'

/**
 * $x^2$ or \(x^2\): within one line, without blanks at the ends. No formula is as long as the limit; without one, an
 * answer full of signs that nothing closes would freeze the app.
 */
const formulas = /\$(?!\s)(.{0,3000}?[^\s])\$|\\\((.{1,3000}?)\\\)/g

function formulaPieces(text: string): TextPiece[] {
  const pieces: TextPiece[] = []
  let end = 0
  for (const match of text.matchAll(formulas)) {
    const tex = (match[1] ?? match[2]!).replaceAll(/["$]/g, '').trim()
    if (!tex) continue
    if (match.index > end) pieces.push({ text: text.slice(end, match.index) })
    pieces.push({ text: tex, kind: 'formula' })
    end = match.index + match[0].length
  }
  if (end < text.length) pieces.push({ text: text.slice(end) })
  return pieces
}

/** Cuts the text of a question, an option or an answer into links, formulas and what lies between them. */
export const textPieces = (text: string): TextPiece[] =>
  textSegments(text).flatMap((segment): TextPiece[] =>
    // What lies on somebody's own device is never opened.
    segment.link && !/^file:/i.test(segment.text)
      ? [{ text: segment.text, kind: 'link' }]
      : formulaPieces(segment.text),
  )

/*
 * Checks how `textPieces` cuts a text into links, formulas and plain text, with one table of
 * inputs and expected pieces.
 */
import { textPieces } from './textPieces'

/**
 * Writes each piece as one string, such as "formula: a", so that a row shows kind and text
 * together.
 */
const shown = (text: string) =>
  textPieces(text).map((piece) => (piece.kind ? `${piece.kind}: ${piece.text}` : piece.text))

test.each([
  ['', []],
  ['No formula (x) here', ['No formula (x) here']],
  ['$a$ and $b$.', ['formula: a', ' and ', 'formula: b', '.']],
  // A blank ends the name of a command.
  ['$\\pi r^2$', ['formula: \\pi r^2']],
  ['\\(x\\) is small', ['formula: x', ' is small']],
  ['It costs $5, or $ 6', ['It costs $5, or $ 6']],
  ['$$ and $one\nline$', ['$$ and $one\nline$']],
  ['See www.a.example/$x$.', ['See ', 'link: www.a.example/$x$', '.']],
  ['HTTPS://a.example first', ['link: HTTPS://a.example', ' first']],
])('%j is cut into %j', (text, pieces) => {
  expect(shown(text)).toEqual(pieces)
})

import { convertLatexToSpeakableText } from 'mathlive/ssr'
import { plainWords } from './plainWords'
import { typeset } from './typeset'

// The library asks the editor, which needs a browser, for its settings.
const settings = globalThis as { MathfieldElement?: object }
// A phone that has been in a live class has a document, and the library asks it for its language.
const device = navigator as { language?: string }

/** A formula as one says it. */
export function spokenFormula(tex: string): string {
  settings.MathfieldElement ??= {}
  device.language ??= 'en'
  return typeset(tex, (prepared) => plainWords(convertLatexToSpeakableText(prepared))) ?? tex
}

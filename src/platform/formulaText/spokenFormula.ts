import { convertLatexToSpeakableText } from 'mathlive/ssr'
import { plainWords } from './plainWords'

// The library asks the editor, which needs a browser, for its settings.
const settings = globalThis as { MathfieldElement?: object }

/** A formula as one says it. */
export function spokenFormula(tex: string): string {
  settings.MathfieldElement ??= {}
  return plainWords(convertLatexToSpeakableText(tex))
}

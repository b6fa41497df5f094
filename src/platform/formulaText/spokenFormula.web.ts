import { convertLatexToSpeakableText } from 'mathlive'
import { plainWords } from './plainWords'
import { typeset } from './typeset'

/** A formula as one says it. */
export const spokenFormula = (tex: string): string =>
  typeset(tex, (prepared) => plainWords(convertLatexToSpeakableText(prepared))) ?? tex

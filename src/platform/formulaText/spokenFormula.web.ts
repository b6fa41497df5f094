import { convertLatexToSpeakableText } from 'mathlive'
import { plainWords } from './plainWords'

/** A formula as one says it. */
export const spokenFormula = (tex: string): string => plainWords(convertLatexToSpeakableText(tex))

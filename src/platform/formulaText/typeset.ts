/** What the library would never come to the end of; a formula needs neither. */
const endless = /\\csname|\\rule(?!\s*\{)/
/** The library reads what follows as a text of its own, behind which nothing can be put. */
const modulo = /\\mod(?![a-z])/gi

/**
 * Hands the library what somebody has written. Undefined where it can't cope: then the formula stands as it was
 * typed, and the page around it stays, too.
 */
export function typeset<T>(tex: string, run: (prepared: string) => T): T | undefined {
  if (endless.test(tex)) return undefined
  try {
    // Behind "\color x" at the end of a text it would look for digits for ever. A comment ends with its line.
    return run(`${tex.replaceAll(modulo, '\\quad\\operatorname{mod}\\,\\,')}\n{}`)
  } catch {
    return undefined
  }
}

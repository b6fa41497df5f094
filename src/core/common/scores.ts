/** A score as staff type it: up to two decimals, no leading zeros, and no more than there are points. */
export function isValidScore(typed: string, total?: number): boolean {
  const text = typed.trim()
  if (!/^((0|[1-9]\d*)(\.\d*)?|\.\d+)$/.test(text)) return false
  const score = Number(text)
  return Math.round(score * 100) / 100 === score && (total === undefined || score <= total)
}

/** The same for scores that are sent as they were typed: only digits, and one or two of them after a point. */
export const isExactScore = (typed: string, total = Infinity): boolean =>
  /^(0|[1-9]\d*)(\.\d{1,2})?$/.test(typed) && Number(typed) <= total

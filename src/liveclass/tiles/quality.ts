export const qualityColors = { good: '#2fd524', fair: 'orange', poor: 'red' } as const

/** The colour for a connection's quality in percent; on a border between two, and unknown, it stays. */
export function qualityColor(percent: number | undefined, before: string): string {
  if (percent === undefined || percent === 30 || percent === 60) return before
  return percent < 30 ? qualityColors.poor : percent < 60 ? qualityColors.fair : qualityColors.good
}

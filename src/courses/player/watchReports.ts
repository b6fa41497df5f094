/** How far a film has been played, as it is told to whoever keeps it. */
export type ReportKind = 'onProgress' | 'onSeek' | 'onEnd'
export type OnReport = (kind: ReportKind, seconds: number) => void

export interface Watch {
  /** The highest whole second that was reached. */
  reached: number
  /** Where the slider was let go: the next position that the player tells may still be the former one. */
  slidTo?: number
  /** A slide beyond what was known, to be told once the film goes on from there. */
  toTell?: number
}

/** A new minute is told when the film plays into it, not when a jump leads past it. */
export function played(watch: Watch, position: number): { watch: Watch; minute?: number } {
  const { slidTo, ...rest } = watch
  const second = Math.floor(slidTo ?? position)
  if (second <= watch.reached) return { watch: rest }
  return { watch: { ...rest, reached: second }, minute: second % 60 === 0 ? second : undefined }
}

/** `known`: how much had been watched when the player opened. */
export const slid = (watch: Watch, to: number, known: number): Watch => ({
  ...watch,
  slidTo: to,
  toTell: Math.floor(to) > known ? Math.floor(to) : watch.toTell,
})

/** The video site's player plays on by itself: this counts along. Being more than 5 seconds ahead of the count is a jump. */
export function resumed(count: number, position: number): { count: number; jump?: number } {
  const second = Math.floor(position)
  return { count: second, jump: count > 0 && second > count + 5 ? second : undefined }
}

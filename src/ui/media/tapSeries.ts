export interface TapSeries {
  /** The time of the last tap that counted, in milliseconds. */
  last?: number
  /** The seconds that the series has sought so far. */
  gathered: number
}

/** The first tap of a series shows or hides the controls; each further one within 800 ms seeks, where there is room. */
export function tapped(
  { last, gathered }: TapSeries,
  now: number,
  hasRoom: boolean,
): TapSeries & { does: 'toggle' | 'seek' | 'nothing' } {
  if (last === undefined || now - last >= 800) return { last: now, gathered: 0, does: 'toggle' }
  if (!hasRoom) return { last, gathered, does: 'nothing' }
  return { last: now, gathered: gathered + 10, does: 'seek' }
}

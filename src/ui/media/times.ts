const two = (n: number) => String(Math.trunc(n)).padStart(2, '0')

/** "1:05", and "62:05" from an hour on. */
export const secondsToTime = (s: number) => `${Math.trunc(s / 60)}:${two(s % 60)}`

/** "01:05", and "01:02:05" from an hour on. */
export function getVideoTimeString(d: number) {
  const hours = d >= 3600 ? `${two(d / 3600)}:` : ''
  return `${hours}${two((d % 3600) / 60)}:${two(d % 60)}`
}

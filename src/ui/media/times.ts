export { convertDuration as getVideoTimeString } from '@/core/common/durations'

const two = (n: number) => String(Math.trunc(n)).padStart(2, '0')

/** "1:05", and "62:05" from an hour on. */
export const secondsToTime = (s: number) => `${Math.trunc(s / 60)}:${two(s % 60)}`

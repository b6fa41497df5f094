type Seconds = number | string | null | undefined

function split(seconds: Seconds) {
  const whole = Math.max(0, Math.floor(Number(seconds ?? 0)))
  return { hours: Math.floor(whole / 3600), minutes: Math.floor((whole % 3600) / 60), seconds: whole % 60 }
}

const isNumber = (seconds: Seconds) =>
  seconds !== null && seconds !== undefined && !Number.isNaN(Number(seconds))
const two = (n: number) => String(n).padStart(2, '0')

/** "01:15", or "01:02:05" from an hour on. */
export function convertDuration(duration: Seconds): string {
  if (!isNumber(duration)) return ''
  const { hours, minutes, seconds } = split(duration)
  return `${hours ? `${two(hours)}:` : ''}${two(minutes)}:${two(seconds)}`
}
export const getDuration = convertDuration

/** The clock text with the name of its first part. */
export function getSecondsToHms(duration: Seconds): string {
  const clock = getDuration(duration)
  return clock && `${clock} ${clock.length > 5 ? 'hours' : 'minutes'}`
}

const spell = (duration: Seconds, names: readonly [string, string, string], plural: string) => {
  if (!isNumber(duration)) return ''
  const { hours, minutes, seconds } = split(duration)
  return [hours, minutes, seconds]
    .map((n, i) => n && `${n} ${names[i]}${n === 1 ? '' : plural}`)
    .filter(Boolean)
    .join(', ')
}

/** "1 hour, 20 minutes" */
export const getAssessmentDuration = (duration: Seconds) => spell(duration, ['hour', 'minute', 'second'], 's')
/** "1 hr, 20 min" */
export const getLpAssessmentDuration = (duration: Seconds) => spell(duration, ['hr', 'min', 'sec'], '')

export const DurationUnit = { MINUTE: 0, HOUR: 1 } as const

export interface Duration {
  /** As it was typed. */
  typed: string
  unit: number
}

export const secondsOf = ({ typed, unit }: Duration) =>
  Number(typed) * (unit === DurationUnit.HOUR ? 3600 : 60)

/** The number and unit in which a duration is shown for a change; an hour and a half is 90 minutes. */
export const durationOf = (seconds = 0): Duration =>
  !seconds || seconds % 3600
    ? { typed: seconds ? String(seconds / 60) : '', unit: DurationUnit.MINUTE }
    : { typed: String(seconds / 3600), unit: DurationUnit.HOUR }

/** What is wrong with the duration of a new assessment. */
export const wrongDuration = ({ typed }: Duration) =>
  /^\d+$/.test(typed) && Number(typed) > 0 ? '' : 'Enter a valid duration'

/** What is wrong with a duration that has to leave time for the films and sounds in the questions. */
export function tooShort(duration: Duration, atLeast: number): string {
  const { typed } = duration
  if (!typed) return 'Enter duration'
  return /^[1-9]\d*$/.test(typed) && secondsOf(duration) >= atLeast ? '' : 'Enter a valid duration'
}

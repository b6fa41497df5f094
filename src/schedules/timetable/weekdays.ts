/** From Sunday on; the services count from 1, a Monday, to 7. */
export const weekdays = [
  { code: 7, letter: 'S', label: 'SUN', name: 'Sunday' },
  { code: 1, letter: 'M', label: 'MON', name: 'Monday' },
  { code: 2, letter: 'T', label: 'TUE', name: 'Tuesday' },
  { code: 3, letter: 'W', label: 'WED', name: 'Wednesday' },
  { code: 4, letter: 'T', label: 'THU', name: 'Thursday' },
  { code: 5, letter: 'F', label: 'FRI', name: 'Friday' },
  { code: 6, letter: 'S', label: 'SAT', name: 'Saturday' },
] as const

/**
 * Equals the code of the first entry above; JavaScript's own `getDay()` gives 0 for a Sunday and
 * so never matches it.
 */
export const sunday = 7
/**
 * Looks up by code, not by position: 7 gives 'SUN', while 0 or 8 gives ''.
 */
export const labelOf = (day: number) => weekdays.find(({ code }) => code === day)?.label ?? ''

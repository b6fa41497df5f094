import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays'
import { format } from 'date-fns/format'
import { isValid } from 'date-fns/isValid'
import { parseISO } from 'date-fns/parseISO'

type Text = string | null | undefined

const onlyDay = /^\d{4}-\d\d-\d\d$/
const hasZone = /(?:Z|[+-]\d\d:?\d\d)$/i

const valid = (date: Date): Date | undefined => (isValid(date) ? date : undefined)

/** A time as the services write it, UTC and mostly without saying so, now says so. */
export const markedUtc = (text: string): string =>
  !text || onlyDay.test(text) || hasZone.test(text) ? text : `${text}Z`

/** A time as the services write it. A text that is only a day is that day here. */
export const serverTime = (text: Text): Date | undefined =>
  text ? valid(parseISO(markedUtc(text))) : undefined

const dayOfNumber = (time: number) => (isValid(new Date(time)) ? new Date(time).toISOString() : '')
const dayOfList = (parts: readonly unknown[]) => parts.map((part) => String(part).padStart(2, '0')).join('-')

/**
 * The day that a text names, whatever time follows it: it must not slip west of Greenwich. Some services send a list,
 * `[2001, 3, 5]`, or milliseconds in its place.
 */
export function serverDay(sent: unknown): Date | undefined {
  const text = Array.isArray(sent) ? dayOfList(sent) : typeof sent === 'number' ? dayOfNumber(sent) : sent
  const day = typeof text === 'string' ? text.slice(0, 10) : ''
  return onlyDay.test(day) ? valid(parseISO(day)) : undefined
}

/** A day that may come with a time: its midnight is that day in every zone, any other time a moment. */
export const dayOrMoment = (text: Text): Date | undefined =>
  /^\d{4}-\d\d-\d\d(T00:00(:00(\.0+)?)?Z?)?$/.test(text ?? '') ? serverDay(text) : serverTime(text)

/** A day of a text as the names of files hold it, such as "05Mar2026". */
export const dayInName = (text: Text): string => {
  const day = serverDay(text)
  return day ? format(day, 'ddMMMyyyy') : ''
}

/** The forms in which days, clock times and moments without a time are sent. */
export const dayText = (day: Date): string => format(day, 'yyyy-MM-dd')
export const clockText = (time: Date): string => format(time, 'HH:mm')
/** Noon here: the same day in nearly every zone. */
export const atNoon = (day: Date): Date => new Date(day.getFullYear(), day.getMonth(), day.getDate(), 12)

const shownDay = (day: Date, pattern = 'dd MMM yyyy'): string => {
  const ago = differenceInCalendarDays(new Date(), day)
  return ago === 0 ? 'Today' : ago === 1 ? 'Yesterday' : format(day, pattern)
}

const shown = (date: Date | undefined, show: (date: Date) => string) => (date ? show(date) : '')

/** "Today , 02:35 PM" */
export const getDateAndTime = (text: Text): string =>
  shown(serverTime(text), (date) => `${shownDay(date)} , ${format(date, 'hh:mm a')}`)

/** "05 March 2026, 02:35 PM" */
export const getFullDateAndTime = (text: Text): string =>
  shown(serverTime(text), (date) => format(date, 'dd MMMM yyyy, hh:mm a'))
export const getDateOnly = (text: Text): string =>
  shown(serverTime(text), (date) => format(date, 'dd MMM yyyy'))
export const getDayV1 = (text: Text, pattern?: string): string =>
  shown(serverTime(text), (date) => shownDay(date, pattern))
export const getTimeV1 = (text: Text): string => shown(serverTime(text), (date) => format(date, 'hh:mm a'))

/** For the end of a row: "02:35 PM" today, then "Yesterday", then "31/12/26". */
export const getShortTime = (text: Text): string =>
  shown(serverTime(text), (date) => {
    const day = shownDay(date)
    return day === 'Today' ? format(date, 'hh:mm a') : day === 'Yesterday' ? day : format(date, 'dd/MM/yy')
  })

/** Whole days from now, negative for the past. */
export function calculateDifferenceFromToday(text: Text): number {
  const date = serverTime(text)
  return date ? Math.round((date.getTime() - Date.now()) / 86_400_000) || 0 : 0
}

/** Whether b falls on a later day than a. */
export const isDayAfter = (a: Date, b: Date): boolean => differenceInCalendarDays(b, a) > 0

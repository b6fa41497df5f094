import { format } from 'date-fns/format'
import { isValid } from 'date-fns/isValid'
import { parse } from 'date-fns/parse'

const shown = (time: string | undefined, pattern: string) => {
  const date = parse((time ?? '').slice(0, 5), 'HH:mm', new Date(0))
  return /^\d\d:\d\d(:|$)/.test(time ?? '') && isValid(date) ? format(date, pattern) : ''
}

/** "09:05:00" as "9:05 AM"; empty for what is no time. */
export const formatTime = (time?: string) => shown(time, 'h:mm a')

/** The same with two digits always, where times stand below each other. */
export const clockOf = (time?: string) => shown(time, 'hh:mm a')

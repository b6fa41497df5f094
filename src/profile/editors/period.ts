import { addDays } from 'date-fns/addDays'
import { dayText, serverDay } from '@/core/common/times'

/** From one day to another, as "2024-03-05"; `now` while it isn't over. */
export interface Period {
  fromDate: string
  toDate: string
  now: boolean
}

export const periodParts: { typed: (keyof Period)[] } = { typed: ['fromDate', 'toDate', 'now'] }

const dayOf = (text?: string | null) => {
  const day = serverDay(text)
  return day ? dayText(day) : ''
}

/** The period of an entry; a new one isn't over by itself. */
export const periodOf = (isNew: boolean, from?: string | null, to?: string | null): Period => ({
  fromDate: dayOf(from),
  toDate: dayOf(to),
  now: !isNew && !to,
})

/** The earliest last day. */
export const dayAfter = (text: string) => {
  const day = serverDay(text)
  return day && addDays(day, 1)
}

export const periodMessages = ({ fromDate, toDate, now }: Period) =>
  !now && fromDate >= toDate ? { toDate: 'Select a valid date' } : null

import { addHours } from 'date-fns/addHours'
import { parse } from 'date-fns/parse'
import { startOfMinute } from 'date-fns/startOfMinute'
import { clockText, dayText } from '@/core/common/times'
import type { Id } from '@/records/common'
import type { Check } from '@/ui/form/useForm'

interface ScheduleForm {
  /** Moments, so that a class which begins before midnight may end after it. */
  start: Date
  end: Date
  tutor: Id
  subject: string
  /** From 1, a Monday, to 7, in the order in which they were ticked. */
  days: readonly number[]
  /** When the class deletes itself: "2026-03-01" and "14:30". */
  deletion?: { day: string; time: string }
}

/** An hour from now on, to the minute: picked times have no seconds either. */
export const newSchedule = (tutor: Id, now: Date): ScheduleForm => ({
  start: startOfMinute(now),
  end: addHours(startOfMinute(now), 1),
  tutor,
  subject: '',
  days: [],
})

/** Another time of the same day. */
export const atTime = (moment: Date, clock: string) => parse(clock, 'HH:mm', moment)

export const scheduleChecks: Check<ScheduleForm>[] = [
  { test: ({ days }) => (days.length ? null : { days: 'Select your class days' }), to: 'days' },
  {
    test: ({ start, end }) =>
      end > start ? null : { times: 'Invalid end time. Select a time after start time.' },
    to: 'times',
  },
]

export const scheduleOf = ({ start, end, tutor, subject, days, deletion }: ScheduleForm) => ({
  start: clockText(start),
  end: clockText(end),
  daysInWeek: [...days],
  subject,
  tutor,
  autoDeleteTime: deletion ? `${deletion.day}T${deletion.time}` : null,
})

export const deletionNow = (now: Date) => ({ day: dayText(now), time: clockText(now) })

import { addHours } from 'date-fns/addHours'
import { sameId } from '@/core/common/ids'
import { clockText, dayText } from '@/core/common/times'
import type { Id } from '@/records/common'
import type { ScheduleRecord } from '@/records/work'
import type { Check } from '@/ui/form/useForm'

interface ScheduleForm {
  /** "14:30" */
  start: string
  end: string
  /** Only the hour that the form proposes may run past midnight. */
  isProposed: boolean
  tutor: Id
  subject: string
  /** From 1, a Monday, to 7, in the order in which they were ticked. */
  days: readonly number[]
  /** When the class deletes itself: "2026-03-01" and "14:30". */
  deletion?: { day: string; time: string }
}

const momentOf = ({ day, time }: { day: string; time: string }) => `${day}T${time}`

/** An hour from now on. */
export const newSchedule = (tutor: Id, now: Date): ScheduleForm => ({
  start: clockText(now),
  end: clockText(addHours(now, 1)),
  isProposed: true,
  tutor,
  subject: '',
  days: [],
})

export const scheduleChecks: Check<ScheduleForm>[] = [
  { test: ({ days }) => (days.length ? null : { days: 'Select your class days' }) },
  {
    test: ({ start, end, isProposed }) =>
      isProposed || end > start ? null : { times: 'Invalid end time. Select a time after start time.' },
  },
  {
    test: ({ deletion }) =>
      deletion && momentOf(deletion) <= momentOf(deletionNow(new Date()))
        ? { deletion: 'Please select date and time' }
        : null,
  },
]

export const scheduleOf = ({ start, end, tutor, subject, days, deletion }: ScheduleForm) => ({
  start,
  end,
  daysInWeek: [...days],
  subject,
  tutor,
  autoDeleteTime: deletion ? momentOf(deletion) : null,
})

type NewSchedule = ReturnType<typeof scheduleOf>

/** Whether a class of the timetable is the one that was to be planned. */
export const isPlanned = (
  { start, end, daysInWeek, subject, tutor }: NewSchedule,
  there: ScheduleRecord,
): boolean =>
  there.start?.slice(0, 5) === start &&
  there.end?.slice(0, 5) === end &&
  (there.subject ?? '').trim() === subject.trim() &&
  sameId(there.tutor?.id, tutor) &&
  there.daysInWeek?.length === daysInWeek.length &&
  daysInWeek.every((day) => there.daysInWeek?.includes(day))

export const deletionNow = (now: Date) => ({ day: dayText(now), time: clockText(now) })

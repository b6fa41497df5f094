import { getISODay } from 'date-fns/getISODay'
import { parseISO } from 'date-fns/parseISO'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import type { ScheduleRecord } from '@/records/work'

/** Stands for a tutor from outside. */
export const others = 0

/** "HH:mm", both; empty while nobody knows. */
export interface ClassTimes {
  start: string
  end: string
}

/** The classes that a tutor holds on the weekday of a day. */
export const schedulesOn = (schedules: readonly ScheduleRecord[], tutor: Id, day: string) =>
  schedules.filter((schedule) => {
    const isTheirs = sameId(schedule.tutor?.id, tutor)
    return isTheirs && schedule.daysInWeek?.includes(getISODay(parseISO(day)))
  })

const two = (hour: number) => String(hour).padStart(2, '0')

/** The hour that runs; the day's last one ends before midnight. */
export function thisHour(now: Date): ClassTimes {
  const hour = now.getHours()
  return { start: `${two(hour)}:00`, end: hour === 23 ? '23:59' : `${two(hour + 1)}:00` }
}

export const timesOf = ({ start = '', end = '' }: ScheduleRecord): ClassTimes => ({
  start: start.slice(0, 5),
  end: end.slice(0, 5),
})

interface Choice {
  tutor: Id
  day: string
}

/**
 * The times that stay when another tutor or day is chosen. A timetable brings its own; where there is none, what
 * the user has picked is kept, and for a tutor from outside whatever stands there.
 */
export function keptTimes(
  schedules: readonly ScheduleRecord[],
  { tutor, day }: Choice,
  shown: ClassTimes,
  picked: Partial<ClassTimes> | undefined,
): Partial<ClassTimes> | undefined {
  if (schedulesOn(schedules, tutor, day).length) return undefined
  return Number(tutor) === others && shown.start ? shown : picked
}

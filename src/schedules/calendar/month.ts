import { sameId } from '@/core/common/ids'
import { dayText } from '@/core/common/times'
import type { AcademicEventRecord, CalendarMonthRecord, TutorLeaveRecord } from '@/records/calendar'
import type { ScheduleRecord } from '@/records/work'
import type { MonthYear } from '@/ui/dates/useMonthYear'

export interface Day extends MonthYear {
  day: number
}

/** Under which name a month lies among the app's records. */
export const monthId = ({ year, month }: MonthYear) => `${year}-${month}`

const two = (n: number) => String(n).padStart(2, '0')
/** "2026-03-01" */
export const dateText = ({ year, month, day }: Day) => `${year}-${two(month)}-${two(day)}`

export const isToday = (day: Day) => dateText(day) === dayText(new Date())

export const monthAfter = ({ year, month }: MonthYear, steps: 1 | -1): MonthYear => {
  const at = month - 1 + steps
  return { year: year + Math.floor(at / 12), month: ((at + 12) % 12) + 1 }
}

export const isHoliday = (events: readonly AcademicEventRecord[] = []) =>
  events.some(({ holiday }) => !!holiday)

/** The days of a month in weeks that begin on Sunday, null where another month's days would stand. */
export function weeksOf<T>(days: readonly T[], startDayInWeek: number): (T | null)[][] {
  const places: (T | null)[] = [...Array<null>(startDayInWeek % 7).fill(null), ...days]
  while (places.length % 7) places.push(null)
  return Array.from({ length: places.length / 7 }, (_, week) => places.slice(week * 7, week * 7 + 7))
}

const present: Partial<ScheduleRecord> = {
  tutorOnLeaveToday: false,
  substituteTutorExist: false,
  substituteSchedule: null,
}

/** The month once leave was announced, changed or, with null, cancelled for one of its days. */
export function withLeave(
  month: CalendarMonthRecord,
  date: string,
  leave: TutorLeaveRecord | null,
): CalendarMonthRecord {
  const events = month.events.map((day) => {
    if (dateText({ ...day, day: day.dayOfMonth }) !== date) return day
    const concerned = (leave ?? day.myLeaveInfo)?.schedules ?? []
    return {
      ...day,
      iAmOnLeave: !!leave,
      myLeaveInfo: leave,
      events: day.events?.map((held) => {
        const entry = concerned.find(({ schedule }) => sameId(schedule.id, held.id))
        return !entry ? held : leave ? entry.schedule : { ...held, ...present }
      }),
    }
  })
  return { ...month, events }
}

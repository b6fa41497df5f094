import { useState } from 'react'
import { getEventsInDayApi } from '@/api/leave'
import { changeRecord, useRecord } from '@/core/kept/cache'
import type { CalendarDayRecord } from '@/records/calendar'
import type { ScheduleRecord } from '@/records/work'
import { monthId, type Day } from '@/schedules/calendar/month'
import { useLoad } from '@/ui/data/useLoad'

/** A day of the calendar, as the month on show holds it. */
export const useDay = (day: Day): CalendarDayRecord | undefined =>
  useRecord('calendarMonth', monthId(day))?.events.find(({ dayOfMonth }) => dayOfMonth === day.day)

const hourOf = ({ start = '' }: ScheduleRecord) => parseInt(start, 10) || 0

/** By the hour in which they begin; within one hour as they came. */
export const byHour = (schedules: readonly ScheduleRecord[]) =>
  schedules.toSorted((a, b) => hourOf(a) - hourOf(b))

/** The classes of a day. The month has brought them; they are asked for when it has none, and on request. */
export function useDaySchedules(date: Day) {
  const day = useDay(date)
  const [isPulled, setIsPulled] = useState(false)
  const when = isPulled || (!!day && !day.events?.length)
  const load = useLoad(
    ['daySchedules', monthId(date), date.day],
    async () => {
      const events = await getEventsInDayApi(date)
      changeRecord('calendarMonth', monthId(date), (month) => ({
        ...month,
        events: month.events.map((old) => (old.dayOfMonth === date.day ? { ...old, events } : old)),
      }))
      return events
    },
    { when },
  )
  return {
    day,
    schedules: byHour(day?.events ?? []),
    loading: when && !load.current && !load.failed,
    failed: load.failed,
    refresh: () => (isPulled ? load.reload() : setIsPulled(true)),
  }
}

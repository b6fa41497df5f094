import { useIsFetching } from '@tanstack/react-query'
import { useState } from 'react'
import { getEventsInDayApi } from '@/api/leave'
import { changeRecord, keyOf, queryClient, useRecord } from '@/core/kept/cache'
import type { CalendarDayRecord } from '@/records/calendar'
import type { ScheduleRecord } from '@/records/work'
import { monthId, type Day } from '@/schedules/calendar/month'
import { useLoad } from '@/ui/data/useLoad'

/** A day of the calendar, as the month on show holds it. */
export const useDay = (day: Day): CalendarDayRecord | undefined =>
  useRecord('calendarMonth', monthId(day))?.events.find(({ dayOfMonth }) => dayOfMonth === day.day)

const minuteOf = ({ start = '' }: ScheduleRecord) => {
  const [hour = 0, minute = 0] = start.split(':').map((part) => parseInt(part, 10) || 0)
  return hour * 60 + minute
}

/** In the order in which they begin. */
export const byStart = (schedules: readonly ScheduleRecord[]) =>
  [...schedules].sort((a, b) => minuteOf(a) - minuteOf(b))

/** Asks for the classes of a day, which its month then holds. */
export async function loadDay(date: Day) {
  const events = await getEventsInDayApi(date)
  changeRecord('calendarMonth', monthId(date), (month) => ({
    ...month,
    events: month.events.map((old) => (old.dayOfMonth === date.day ? { ...old, events } : old)),
  }))
  return events
}

/** The classes of a day. The month has brought them; they are asked for when it has none, and on request. */
export function useDaySchedules(date: Day) {
  const day = useDay(date)
  const [isPulled, setIsPulled] = useState(false)
  const when = isPulled || (!!day && !day.events?.length)
  const load = useLoad(['daySchedules', monthId(date), date.day], () => loadDay(date), { when })
  // What the month held at an earlier visit may lack a class.
  const isMonthComing = useIsFetching({ queryKey: keyOf('calendarMonth', monthId(date)) }, queryClient) > 0
  return {
    day,
    schedules: byStart(day?.events ?? []),
    /** Also after a failure, unless classes are held: nobody may announce a leave that suspends none. */
    loading: isMonthComing || (when && !load.current && !(load.failed && day?.events?.length)),
    failed: load.failed,
    refresh: () => (when ? load.reload() : setIsPulled(true)),
  }
}

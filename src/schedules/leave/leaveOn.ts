import { getCalendarMonthDataApi } from '@/api/calendar'
import type { TutorLeaveRecord } from '@/records/calendar'

/** The user's leave on a day such as "2026-03-01", as the service has it; null for none. */
export async function leaveOn(date: string): Promise<TutorLeaveRecord | null> {
  const [year, month, day] = date.split('-').map(Number) as [number, number, number]
  const { events } = await getCalendarMonthDataApi(month, year)
  return events.find(({ dayOfMonth }) => dayOfMonth === day)?.myLeaveInfo ?? null
}

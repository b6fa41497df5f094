import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays'
import type { CalendarDayRecord } from '@/records/calendar'
import type { Day } from '@/schedules/calendar/month'

const fromToday = ({ year, month, day }: Day, now: Date) =>
  differenceInCalendarDays(new Date(year, month - 1, day), now)

/** What is said of a tutor who is away on a day. */
export function getInfoText(day: Day, now = new Date()): string {
  const later = fromToday(day, now)
  return later < 0 ? 'was on leave.' : later === 0 ? 'is on leave today.' : 'will be on leave.'
}

interface Asked {
  date: Day
  day?: Pick<CalendarDayRecord, 'iAmOnLeave'>
  isHoliday: boolean
  isStaff: boolean
}

/** What the button under a day leads to: leave that is announced already can always be looked at. */
export function leaveButton({ date, day, isHoliday, isStaff }: Asked, now = new Date()) {
  if (day?.iAmOnLeave) return 'View Leave Details'
  return isStaff && !isHoliday && fromToday(date, now) >= 0 ? 'Announce Leave' : undefined
}

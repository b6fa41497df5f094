import { mayInClassroom } from '@/core/user/rights'
import { clockText, serverTime } from '@/core/common/times'
import type { SessionAttendanceReportRecord } from '@/records/attendance'
import type { ClassroomRecord } from '@/records/classroom'

const day = 86_400_000

/** Whoever teaches may correct the attendance for a day after it was recorded. */
export function mayCorrect(
  { time }: SessionAttendanceReportRecord,
  role: ClassroomRecord['role'],
  now: Date,
): boolean {
  const recorded = serverTime(time)
  return mayInClassroom(role, 'teach') && !!recorded && now.getTime() - recorded.getTime() < day
}

/** From when to when a student was there. */
export interface Stay {
  start: Date
  end: Date
}

/** To the minute: nobody picks seconds. */
export function wholeSession({ startTime, endTime }: SessionAttendanceReportRecord): Stay {
  const [start, end] = [startTime, endTime].map((text) => {
    const time = serverTime(text) ?? new Date(0)
    return onClock(time, clockText(time))
  }) as [Date, Date]
  return { start, end }
}

/** A time of day, "HH:mm", on the day of a moment. */
export function onClock(moment: Date, clock: string): Date {
  const [hours = 0, minutes = 0] = clock.split(':').map(Number)
  const time = new Date(moment)
  time.setHours(hours, minutes, 0, 0)
  return time
}

/** A time of day on the day that lies nearer to the session, which may run past midnight. */
export function duringSession({ start, end }: Stay, clock: string): Date {
  const [first, second] = [onClock(start, clock), onClock(end, clock)]
  return start.getTime() - first.getTime() > second.getTime() - end.getTime() ? second : first
}

/** Why a student can't have come at this time. */
export function startRefusal(start: Date, stay: Stay, session: Stay): string | undefined {
  if (start < session.start) return 'Cannot select a time before broadcast start time.'
  if (start > stay.end) return 'Cannot select a time after broadcast end time.'
  if (clockText(start) === clockText(stay.end)) return 'Cannot select same start and end time.'
  return undefined
}

/** Why a student can't have left at this time. */
export function endRefusal(end: Date, stay: Stay, session: Stay): string | undefined {
  if (end < stay.start) return 'Cannot select a time before your selected start time.'
  if (end > session.end) return 'Cannot select a time after broadcast end time.'
  if (clockText(end) === clockText(stay.start)) return 'Please select a time after selected start time.'
  return undefined
}

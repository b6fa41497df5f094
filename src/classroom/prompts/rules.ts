import { isDayAfter, serverTime } from '@/core/common/times'
import type { LiveClassFeedbackRecord } from '@/records/prompts'
import type { SessionAttendanceReportRecord } from '@/records/attendance'

const patience = 4

/**
 * A student who rates no tutor is asked at the first visit after visits on four days; then the count starts again.
 * The dates hold the device's own days.
 */
export function nextVisits(dates: readonly string[], now: Date): { dates: string[]; ask: boolean } {
  const today = now.toString()
  const last = dates.at(-1)
  if (!last) return { dates: [today], ask: false }
  if (dates.length >= patience) return { dates: [today], ask: true }
  return { dates: isDayAfter(new Date(last), now) ? [...dates, today] : [...dates], ask: false }
}

/** Whether the student hasn't been asked about this live class yet, nor about a later one. */
export function isNewSession(
  asked: LiveClassFeedbackRecord | undefined,
  { id, endTime }: SessionAttendanceReportRecord,
): boolean {
  if (!asked) return true
  if (String(asked.attendanceID) === String(id)) return false
  const [before, now] = [serverTime(asked.endTime), serverTime(endTime)]
  return !!before && !!now && now > before
}

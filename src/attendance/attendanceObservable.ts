import { pair } from '@/core/hubs/hub'
import type { SessionAttendanceReportRecord } from '@/records/attendance'

/** Carries a session's report after its attendance was corrected. */
export const attendanceObservable = pair<SessionAttendanceReportRecord>()(
  'getAttendanceSingleObservable',
  'triggerAttendanceSingleObservable',
)

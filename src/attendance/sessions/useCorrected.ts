import { useState } from 'react'
import { attendanceObservable } from '@/attendance/attendanceObservable'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import type { SessionAttendanceReportRecord } from '@/records/attendance'

/** On a slow line the reply to a correction may come after a colleague's next one. */
export const newerOf = (held: SessionAttendanceReportRecord, next: SessionAttendanceReportRecord) =>
  (next.lastEditedTime ?? '') < (held.lastEditedTime ?? '') ? held : next

/** The report as it stands after corrections, the user's own and those of colleagues. */
export function useCorrected(first: SessionAttendanceReportRecord): SessionAttendanceReportRecord {
  const [report, setReport] = useState(first)
  const follow = (corrected: SessionAttendanceReportRecord) => {
    if (sameId(corrected.id, report.id)) setReport((held) => newerOf(held, corrected))
  }
  useObservable(attendanceObservable.getAttendanceSingleObservable, follow)
  useObservable(observables.getsessionWiseAttendanceReportObservable, (event) => {
    if (!event.delete) follow(event.report as unknown as SessionAttendanceReportRecord)
  })
  return report
}

import { useState } from 'react'
import { attendanceObservable } from '@/attendance/attendanceObservable'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import type { SessionAttendanceReportRecord } from '@/records/attendance'

/** The report as it stands after corrections, the user's own and those of colleagues. */
export function useCorrected(first: SessionAttendanceReportRecord): SessionAttendanceReportRecord {
  const [report, setReport] = useState(first)
  const follow = (corrected: SessionAttendanceReportRecord) => {
    if (sameId(corrected.id, report.id)) setReport(corrected)
  }
  useObservable(attendanceObservable.getAttendanceSingleObservable, follow)
  useObservable(observables.getsessionWiseAttendanceReportObservable, (event) => {
    if (!event.delete) follow(event.report as unknown as SessionAttendanceReportRecord)
  })
  return report
}

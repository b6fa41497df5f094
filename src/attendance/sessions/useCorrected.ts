import { useState } from 'react'
import { attendanceObservable } from '@/attendance/attendanceObservable'
import { useObservable } from '@/core/hubs/hub'
import { sameId } from '@/core/common/ids'
import type { SessionAttendanceReportRecord } from '@/records/attendance'

/** The report as it stands after the corrections made on this device. */
export function useCorrected(first: SessionAttendanceReportRecord): SessionAttendanceReportRecord {
  const [report, setReport] = useState(first)
  useObservable(attendanceObservable.getAttendanceSingleObservable, (corrected) => {
    if (sameId(corrected.id, report.id)) setReport(corrected)
  })
  return report
}

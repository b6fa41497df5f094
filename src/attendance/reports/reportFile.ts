import { CountedBy, type Counted } from '@/attendance/countedBy'
import { attendanceReportAddress } from '@/api/attendance'
import { os } from '@/platform/os'
import type { Id } from '@/records/common'
import type { ReportFile } from '@/ui/files/saveReport'
import { isMonth, periodFields, periodInName, type ReportPeriod } from './period'

interface Student {
  userID: Id
  firstName?: string
  lastName?: string
}

export interface WantedFile {
  scope: 'classroom' | 'course'
  id: Id
  /** Everybody's attendance, the reader's own, or that of one student. */
  whose: 'all' | 'own' | Student
  by: Counted
  period: ReportPeriod
  ending?: 'pdf' | 'xlsx'
  /** Where a course's student was counted. */
  classroomID?: Id
}

/** The services' own names for the files. */
function nameOf({ scope, whose, by, period }: WantedFile, device: string): string {
  const isCourse = scope === 'course'
  if (!isMonth(period)) {
    if (!isCourse) return 'attendanceSemesterReport'
    return whose === 'own' ? 'courseaAtendanceSemesterReport' : 'courseAttendanceSemesterReport'
  }
  // On iOS the file stays where it was loaded, and one report must not take the other's place.
  if (device === 'ios' && whose === 'all') {
    if (isCourse) return `courseAttendanceMonthly${by === CountedBy.DAYS ? 'Daywise' : 'SessionWise'}Report`
    if (by === CountedBy.DAYS) return 'monthlyReport'
  }
  return isCourse ? 'courseAttendanceMonthlyReport' : 'attendanceMonthlyReport'
}

/** Where a report lies as a file, and what it is called on the device. */
export function reportFile(wanted: WantedFile, device: string = os): ReportFile {
  const { scope, id, whose, by, period, ending = 'pdf', classroomID } = wanted
  const student = typeof whose === 'object' ? whose : undefined
  const person = student ? `-${student.firstName ?? ''}_${student.lastName ?? ''}` : ''
  return {
    url: attendanceReportAddress(
      {
        scope,
        id,
        whose,
        span: isMonth(period) ? 'month' : 'semester',
        isBySession: by === CountedBy.SESSION_WISE,
        isSheet: ending === 'xlsx',
      },
      { ...periodFields(period), classroomID },
    ),
    name: `${nameOf(wanted, device)}${person}-${periodInName(period)}.${ending}`,
    contentType: `application/${ending}`,
  }
}

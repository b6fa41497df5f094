/*
 * Checks the address and file name that `reportFile` gives for combinations of scope, person,
 * counting, period, format and device. Each case states only what differs from a common default,
 * and both results are compared at once.
 */
import { CountedBy } from '@/attendance/countedBy'
import { reportFile, type WantedFile } from './reportFile'

const march = { month: 3, year: 2024 }
/**
 * `Date` counts months from 0, so these are 5 March and 2 April. The hours differ on purpose of
 * the check: the expected addresses and names hold days alone.
 */
const spring = { start: new Date(2024, 2, 5, 10), end: new Date(2024, 3, 2, 9) }
const { DAYS, SESSION_WISE } = CountedBy
const ravi = { userID: 9, firstName: 'Ravi', lastName: 'Nair' }

/**
 * Skips as little as possible up to the first "/v" with a digit, so the cases don't depend on the
 * host in front of the path.
 */
const place = /^.*?(\/v\d.*)$/

// The device is named where it matters: on iOS some monthly reports of everybody get names of
// their own. Without it a case runs as 'android'.
test.each<[Partial<WantedFile>, url: string, name: string, device?: string]>([
  [
    {},
    '/v1/classroom/7/attendance/month/pdf/mob?month=3&year=2024',
    'attendanceMonthlyReport-March-2024.pdf',
  ],
  [
    { ending: 'xlsx' },
    '/v1/classroom/7/attendance/month/excel/mob?month=3&year=2024',
    'monthlyReport-March-2024.xlsx',
    'ios',
  ],
  [
    { whose: 'own', by: SESSION_WISE, period: spring },
    '/v1/classroom/7/student/attendance/semester/session-wise/pdf/mob?startDate=2024-03-05&endDate=2024-04-02',
    'attendanceSemesterReport-05Mar2024-02Apr2024.pdf',
  ],
  [
    { whose: ravi },
    '/v1/classroom/7/student/9/attendance-month/pdf/mob?month=3&year=2024',
    'attendanceMonthlyReport-Ravi_Nair-March-2024.pdf',
  ],
  [
    { scope: 'course', by: SESSION_WISE, ending: 'xlsx' },
    '/v2/course/7/attendance/month/session-wise/excel/mob?month=3&year=2024',
    'courseAttendanceMonthlyReport-March-2024.xlsx',
  ],
  [
    { scope: 'course', by: SESSION_WISE },
    '/v1/course/7/attendance/month/session-wise/pdf/mob?month=3&year=2024',
    'courseAttendanceMonthlySessionWiseReport-March-2024.pdf',
    'ios',
  ],
  [
    { scope: 'course', by: SESSION_WISE, ending: 'xlsx', period: spring },
    '/v1/course/7/attendance/semester/session-wise/excel/mob?startDate=2024-03-05&endDate=2024-04-02',
    'courseAttendanceSemesterReport-05Mar2024-02Apr2024.xlsx',
  ],
  [
    { scope: 'course', whose: ravi, classroomID: 12, period: spring },
    '/v1/course/7/student/9/attendance-semester/pdf/mob?startDate=2024-03-05&endDate=2024-04-02&classroomID=12',
    'courseAttendanceSemesterReport-Ravi_Nair-05Mar2024-02Apr2024.pdf',
  ],
])('%j', (wanted, url, name, device = 'android') => {
  // `wanted` is spread last so that a case overrides the defaults; an empty one asks for classroom
  // 7, everybody, by days, March 2024.
  const file = reportFile(
    { scope: 'classroom', id: 7, whose: 'all', by: DAYS, period: march, ...wanted },
    device,
  )
  // An address without a version part gives `undefined` here, so the case fails on the comparison
  // and doesn't throw.
  expect([place.exec(file.url)?.[1], file.name]).toEqual([url, name])
})

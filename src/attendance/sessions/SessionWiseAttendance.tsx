/*
 * Shows the classes held in a chosen period, page by page, and keeps the list current while it is
 * open. SessionWiseAttendance owns the period and mounts a new Sessions for each valid pair of
 * dates; Sessions loads the pages and merges two streams into them: reports that arrive over the
 * channel, and single reports that were corrected or just loaded. When two versions of a report
 * meet, newerOf decides which one stays. On focus, the usual period moves on to today unless the
 * reader has chosen another.
 */
import { subDays } from 'date-fns/subDays'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { getAttendanceReportByClassroomApi } from '@/api/attendance'
import { attendanceObservable } from '@/attendance/attendanceObservable'
import { ClassroomRole } from '@/core/common/enums'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { dayText, serverTime } from '@/core/common/times'
import { auth } from '@/core/user/session'
import type { SessionAttendanceReportRecord } from '@/records/attendance'
import type { ClassroomRecord } from '@/records/classroom'
import { useMerge } from '@/ui/data/useMerge'
import { useReloadOnFocus } from '@/ui/data/useReloadOnFocus'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { DateRangeBar } from '@/ui/dates/DateRangeBar'
import { isValidDatePeriod, type Period } from '@/ui/dates/period'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { SkeletonRows } from '@/ui/SkeletonRows'
import { AttendanceListItem } from './AttendanceListItem'
import { newerOf } from './useCorrected'

/** With today, ninety days. */
function lately(): Period {
  const end = new Date()
  return { start: subDays(end, 89), end }
}

/** The classes of a period, each with who came. */
export function SessionWiseAttendance({ classroom }: { classroom: ClassroomRecord }) {
  const [period, setPeriod] = useState(lately)
  // A page that stayed open lacks the classes of today, unless another period was chosen.
  const [usual, setUsual] = useState(period)
  useReloadOnFocus(() => {
    // This compares objects, not dates: only the period set from lately itself counts as usual.
    // Both states get the same new object below, or the next focus would take it for a chosen one.
    if (period !== usual) return
    const now = lately()
    setPeriod(now)
    setUsual(now)
  })
  const { start, end } = period
  const [startDate, endDate] = [start, end].map((day) => (day ? dayText(day) : ''))
  return (
    <View style={styles.page}>
      <DateRangeBar value={period} onChange={setPeriod} />
      {isValidDatePeriod(start, end) ? (
        // Another period is another list: it never shows the classes of the one before.
        <Sessions
          key={`${startDate} ${endDate}`}
          classroom={classroom}
          startDate={startDate!}
          endDate={endDate!}
        />
      ) : (
        <Notice text="No Data Available" />
      )}
    </View>
  )
}

interface SessionsProps {
  classroom: ClassroomRecord
  startDate: string
  endDate: string
}

function Sessions({ classroom, startDate, endDate }: SessionsProps) {
  const { id, role } = classroom
  const list = usePagedList<SessionAttendanceReportRecord>({
    key: ['sessionAttendance', id, role, startDate, endDate],
    async load(index, size) {
      const page = await getAttendanceReportByClassroomApi(role, id, { startDate, endDate }, index, size)
      // After a lost channel, a report that is open hears here what colleagues have corrected.
      page.body.forEach(attendanceObservable.triggerAttendanceSingleObservable)
      return page
    },
    size: pageSize(10, 30),
  })
  const isInPeriod = ({ startTime }: SessionAttendanceReportRecord) => {
    const time = serverTime(startTime)
    const day = time ? dayText(time) : ''
    // Both ends count. Texts are compared, which matches the order of days only while dayText
    // writes the year first, then month and day. A report without a readable start time gives an
    // empty text, which sorts before any start date.
    return day >= startDate && day <= endDate
  }
  /** A student's rows count nobody else, though the channel may tell of the whole class. */
  const seen = (report: SessionAttendanceReportRecord) =>
    role === ClassroomRole.SUBSCRIBER
      ? {
          ...report,
          participants: report.participants?.filter(({ participantID }) => sameId(participantID, auth.id)),
        }
      : report
  useMerge(list, observables.getsessionWiseAttendanceReportObservable, {
    mine: ({ report }) => sameId((report as unknown as SessionAttendanceReportRecord).channelID, id),
    record: ({ report }) => seen(report as unknown as SessionAttendanceReportRecord),
    // A report that the list doesn't hold yet goes to the top if its class falls into the period;
    // without the check, classes of other days would turn up here.
    unknown: (report) => (isInPeriod(report) ? 'top' : 'ignore'),
    known: newerOf,
  })
  useMerge(list, attendanceObservable.getAttendanceSingleObservable, {
    // Corrections only replace rows already loaded. Pages that were just loaded come through this
    // stream too, so unknown reports must not be added from it.
    record: (report) => report,
    unknown: 'ignore',
    known: newerOf,
  })
  return (
    <PagedFlatList
      list={list}
      row={(item) => <AttendanceListItem item={item} classroom={classroom} />}
      empty="No Data Available"
      skeleton={<SkeletonRows picture={false} />}
      threshold={1}
    />
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })

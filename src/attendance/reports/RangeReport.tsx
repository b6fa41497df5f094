/*
 * Shows the attendance between two picked days. The picked dates become a period only when both
 * are there and valid; until then nothing is loaded, a notice takes the place of the rows and the
 * download is off. With a period, the rows and the file are both made from it.
 */
import { useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { CountedBy, type Counted } from '@/attendance/countedBy'
import { DateRangeBar } from '@/ui/dates/DateRangeBar'
import { isValidDatePeriod, type Period } from '@/ui/dates/period'
import { space } from '@/ui/design'
import { Notice } from '@/ui/Notice'
import { Choice, Choices, countings } from './Choice'
import { DownloadReport } from './DownloadReport'
import { ReportRows } from './ReportRows'
import { useAttendanceReport, type ReportSource } from './source'

interface Props<T> {
  source: ReportSource<T>
  /** What else is chosen for it. */
  choice?: ReactNode
  /** The end may be chosen before the start. */
  anyOrder?: boolean
}

/** The attendance between two days, counted in days or in class sessions. */
export function RangeReport<T>({ source, choice, anyOrder }: Props<T>) {
  const [by, setBy] = useState<Counted>(CountedBy.DAYS)
  // Lives beside the way of counting, so changing from days to sessions keeps the dates.
  const [picked, setPicked] = useState<Period>({ start: null, end: null })
  const { start, end } = picked
  // Kept apart from `period` to choose the notice: with only a start picked it asks for both
  // dates, while two dates that `isValidDatePeriod` turns down give "No Data Available".
  const isComplete = !!start && !!end
  const period = isComplete && isValidDatePeriod(start, end) ? { start, end } : undefined
  const { scope, id, whose, row } = source
  // Called without a period too, since a hook may not be skipped between renders; `undefined` is
  // what holds the request back.
  const { report, isFilled, name } = useAttendanceReport(source, by, period)
  return (
    <View style={styles.page}>
      <Choices>
        {choice}
        <Choice options={countings} value={by} onChange={setBy} />
      </Choices>
      <DateRangeBar value={picked} onChange={setPicked} startFirst={!anyOrder} quiet={report.loading}>
        <DownloadReport file={period && isFilled ? { scope, id, whose, by, period } : undefined} />
      </DateRangeBar>
      {period ? (
        <ReportRows key={name} load={report} row={(item) => row(item, by, period)} />
      ) : (
        <Notice
          icon="calendar-outline"
          text={isComplete ? 'No Data Available' : 'Select start and end dates'}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, paddingTop: space.xs } })

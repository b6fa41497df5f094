/*
 * Shows the attendance of a chosen month with its pickers, a download button and the rows. The way
 * of counting is held by the outer component, the month by the inner one, which is keyed by the
 * counting and so starts afresh when that changes. Month and counting go to `useAttendanceReport`,
 * and the same pair goes into the wanted file, so that what is saved matches what is listed.
 */
import { useState, type ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { CountedBy, type Counted } from '@/attendance/countedBy'
import { MonthPickers } from '@/ui/dates/MonthPickers'
import { useMonthYear } from '@/ui/dates/useMonthYear'
import { colors, inColumn, space, text } from '@/ui/design'
import { Choice, Choices, countings } from './Choice'
import { DownloadReport } from './DownloadReport'
import { ReportRows } from './ReportRows'
import { useAttendanceReport, type ReportSource } from './source'

const firstYear = 2019

interface Props<T> {
  source: ReportSource<T>
  /** What else is chosen for it. */
  choice?: ReactNode
}

/** The attendance of one calendar month, counted in days or in class sessions. */
export function MonthlyReport<T>({ source, choice }: Props<T>) {
  // Held outside `Month`, as state inside it would be lost when its key changes.
  const [by, setBy] = useState<Counted>(CountedBy.DAYS)
  return (
    <View style={styles.page}>
      <Choices>
        {choice}
        <Choice options={countings} value={by} onChange={setBy} />
      </Choices>
      {/* Either way of counting begins with the current month. */}
      <Month key={by} by={by} source={source} />
    </View>
  )
}

function Month<T>({ by, source }: { by: Counted; source: ReportSource<T> }) {
  const chosen = useMonthYear(firstYear)
  const { month, monthName, year } = chosen
  // A new object on each render, which does no harm: the report is told apart by the month and
  // year in its key, not by this object.
  const period = { month, year }
  const { scope, id, whose, row } = source
  // `name` changes with the month, and as the key of the rows it makes them mount anew, so a list
  // scrolled down in March doesn't open halfway down in April.
  const { report, isFilled, name } = useAttendanceReport(source, by, period)
  const file = { scope, id, whose, by, period }
  // A reader's own report has its button off while loading and gets no refusal afterwards. For
  // everybody's report the button works from the start, and the refusal applies as long as
  // `isFilled` is false, which includes the time before the data is there.
  const isOwn = whose === 'own'
  const refusal =
    scope === 'classroom' && by === CountedBy.DAYS
      ? 'No data available to dwnload'
      : 'No data available to download'
  return (
    <>
      <View style={styles.bar}>
        <MonthPickers {...chosen} titles={scope === 'course' ? ['Month', 'Year'] : undefined} />
        <DownloadReport
          file={isOwn && report.loading ? undefined : file}
          refusal={isOwn || isFilled ? undefined : refusal}
        />
      </View>
      {!report.loading && (
        <Text style={styles.caption}>
          Showing results of{' '}
          <Text style={styles.strong}>
            {monthName} {year}
          </Text>
        </Text>
      )}
      <ReportRows key={name} load={report} row={(item) => row(item, by, period)} />
    </>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: space.xs },
  bar: {
    ...inColumn,
    paddingTop: space.xs,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingLeft: space.l,
    paddingRight: space.s,
  },
  caption: { ...inColumn, ...text.small, paddingHorizontal: space.l, paddingVertical: space.s },
  strong: { fontWeight: 'bold', color: colors.ink },
})

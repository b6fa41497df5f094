/*
 * Shows the attendance of one student over a period: who and when at the top, then the figures,
 * then the marks. It loads no attendance itself but draws the entry it is given. When a file is
 * offered, the header button builds it from the same `by` and `period` that the page shows.
 */
import { format } from 'date-fns/format'
import { StyleSheet, Text, View } from 'react-native'
import type { Counted } from '@/attendance/countedBy'
import { Facts } from '@/attendance/Facts'
import { space, text } from '@/ui/design'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { useReport } from '@/ui/files/useReport'
import { HeaderButton } from '@/ui/HeaderButton'
import { monthNames } from '@/ui/dates/useMonthYear'
import { Screen } from '@/ui/Screen'
import { Figures } from './Figures'
import type { Entry } from './entryTexts'
import { Marks } from './Marks'
import { isMonth, type ReportPeriod } from './period'
import { reportFile, type WantedFile } from './reportFile'

/**
 * Month numbers start at 1 and the names at 0, so month 3 takes `monthNames[2]`, "March"; a number
 * without a name leaves the value empty. A range starting on 5 March 2024 reads "05 March 2024".
 */
const periodFacts = (period: ReportPeriod): [label: string, value: string][] =>
  isMonth(period)
    ? [
        ['Month', monthNames[period.month - 1] ?? ''],
        ['Year', String(period.year)],
      ]
    : [
        ['Start Date', format(period.start, 'dd MMMM yyyy')],
        ['End Date', format(period.end, 'dd MMMM yyyy')],
      ]

interface Props {
  label: string
  name: string
  /**
   * Must already belong to `period` and hold the list that `by` needs, `days` or `sessions`;
   * nothing is filtered or checked here.
   */
  entry: Entry
  by: Counted
  period: ReportPeriod
  /** The same as a file, where there is one. */
  file?: Pick<WantedFile, 'scope' | 'id' | 'whose' | 'classroomID'>
}

/** One student's attendance of a period, day by day or session by session. */
export function StudentReport({ label, name, entry, by, period, file }: Props) {
  // Its `busy` shows the loader and its `hide` closes it. The file is wanted without an ending, so
  // `reportFile` makes it a PDF.
  const report = useReport()
  return (
    <Screen
      title="Attendance Report"
      scroll
      right={
        file && (
          <HeaderButton
            icon="download-outline"
            label="Download the report"
            onPress={() => void report.get(reportFile({ ...file, by, period }))}
          />
        )
      }
    >
      <View style={styles.facts}>
        <View>
          <Text style={text.note}>{label}</Text>
          <Text style={text.heading}>{name}</Text>
        </View>
        <Facts facts={periodFacts(period)} />
      </View>
      <Figures entry={entry} by={by} />
      <Marks entry={entry} by={by} empty="No data available" />
      {report.busy && <FileLoaderIndicator type="download" onForceCloseModal={report.hide} />}
    </Screen>
  )
}

const styles = StyleSheet.create({ facts: { gap: space.s } })

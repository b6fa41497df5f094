/*
 * Shows the facts of one past class and a numbered table of its participants, all from the route's
 * parameters without loading anything. Only the report file has a state of its own, which
 * `useClassReport` keeps. The button in the footer follows that state from download to opening,
 * and the viewer then gets the stored path.
 */
import { format } from 'date-fns/format'
import { StyleSheet, Text, View } from 'react-native'
import { serverTime } from '@/core/common/times'
import { useWords } from '@/core/user/me'
import { Button } from '@/ui/Button'
import { colors, radius, space, text } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { useClassReport } from './useClassReport'

/**
 * A time that is missing or that `serverTime` can't turn into a date becomes a dash, so `format`
 * is never given an empty value. Five past two in the afternoon ends in "02:05 PM".
 */
function moment(time?: string) {
  const date = serverTime(time)
  return date ? format(date, 'dd MMM yyyy, hh:mm a') : '-'
}

/** Who was in one past live class, and its report to keep. */
export function ClassReportSingle({ route }: ScreenProps<'ClassReportSingle'>) {
  const moves = useMoves()
  // The participants and the duration were worked out by the row that opened this page, so both
  // places show the same figures.
  const { item, participants, duration } = route.params
  const { classroom } = useWords()
  const title = `${classroom} Report`
  // The hook is keyed by the class, so the report found on the device is the one of this class.
  const report = useClassReport(item.id)
  // Undefined names become empty texts, which keeps the word "undefined" out of the table. Numbers
  // start at 1, as `at` counts from 0.
  const rows = participants.map(({ firstName = '', lastName = '' }, at) => [
    String(at + 1),
    `${firstName} ${lastName}`,
  ])
  // The button asks for `path` before `busy`: once a file is known, a press opens it and doesn't
  // download again. An empty list of participants still gets one row of dashes, so the table never
  // ends at its head. Rows keep no state, which makes their index good enough as a key.
  return (
    <Screen
      title={title}
      scroll
      footer={
        <Button
          title={report.path ? 'Open' : report.busy ? 'Downloading' : 'Download'}
          icon={report.path ? 'document-text-outline' : 'download-outline'}
          busy={report.busy}
          onPress={() =>
            report.path ? moves.push('PdfFileViewer', { title, path: report.path }) : report.download()
          }
        />
      }
    >
      <View style={styles.facts}>
        <Fact label={classroom} value={item.channelName} />
        <Fact label="Broadcaster" value={`${item.broadcasterFName ?? ''} ${item.broadcasterLName ?? ''}`} />
        <Fact label="Start Time" value={moment(item.startTime)} />
        <Fact label="End Time" value={moment(item.endTime)} />
        <Fact label="Duration" value={duration} />
        <Fact label="Participants" value={String(participants.length)} />
        <Fact label="Platform" value={item.platform || '-'} />
      </View>
      <View style={styles.table}>
        <Row cells={['No.', 'Name']} isHead />
        {(rows.length ? rows : [[' - ', ' - ']]).map((cells, at) => (
          <Row key={at} cells={cells} />
        ))}
      </View>
    </Screen>
  )
}

/**
 * The label has a fixed width, so the colons of all facts stand in one column, and a long value
 * wraps beside its label instead of below it.
 */
const Fact = ({ label, value }: { label: string; value?: string }) => (
  <View style={styles.fact}>
    <Text style={[text.strong, styles.label]}>{label}</Text>
    <Text style={text.body}>:</Text>
    <Text style={[text.body, styles.value]}>{value}</Text>
  </View>
)

/**
 * Takes the first two cells only, the number and the name. The head shares this layout, so its
 * columns line up with those beneath.
 */
const Row = ({ cells: [no, name], isHead }: { cells: string[]; isHead?: boolean }) => {
  const style = isHead ? text.strong : text.body
  return (
    <View style={[styles.row, isHead && styles.head]}>
      <Text style={[style, styles.no]}>{no}</Text>
      <Text style={[style, styles.name]} numberOfLines={1}>
        {name}
      </Text>
    </View>
  )
}

/**
 * `head` drops its upper line because the border of the table is already there, and `overflow`
 * cuts the filled head to the rounded corners.
 */
const styles = StyleSheet.create({
  facts: { gap: space.s },
  fact: { flexDirection: 'row', gap: space.s },
  label: { width: 112 },
  value: { flex: 1 },
  table: { borderWidth: 1, borderColor: colors.line, borderRadius: radius.m, overflow: 'hidden' },
  row: { flexDirection: 'row', borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.line },
  head: { borderTopWidth: 0, backgroundColor: colors.ground },
  no: {
    width: 64,
    padding: space.m,
    textAlign: 'center',
    borderRightWidth: StyleSheet.hairlineWidth,
    borderRightColor: colors.line,
  },
  name: { flex: 1, padding: space.m },
})

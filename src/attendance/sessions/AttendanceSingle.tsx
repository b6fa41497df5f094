/*
 * Shows the report of one class, kept up to date through useCorrected, and lets the reader
 * download it as a PDF. Students see their own presence log; other roles get the rating and the
 * lists of participants and absentees. Those lists stand in tabs below the details while the
 * window is higher than wide; otherwise two buttons open them as pages of their own. The facts
 * come from sessionFacts, fed with the route's parameters and with rights that are worked out
 * again here.
 */
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { Facts } from '@/attendance/Facts'
import { classReportAddress } from '@/api/liveClass'
import { ownSessionReportAddress } from '@/api/attendance'
import { ClassroomRole } from '@/core/common/enums'
import { useMe } from '@/core/user/me'
import { timeZone } from '@/platform/locale'
import type { SessionAttendanceReportRecord } from '@/records/attendance'
import { Button } from '@/ui/Button'
import { colors, space, text } from '@/ui/design'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { useReport } from '@/ui/files/useReport'
import { HeaderButton } from '@/ui/HeaderButton'
import { useMoves } from '@/ui/navigation/useMoves'
import { useHandedRecord } from '@/ui/data/useRecordPage'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Rating } from '@/ui/Rating'
import { RoomForFloating } from '@/ui/RoomForFloating'
import { Screen } from '@/ui/Screen'
import { TabPages } from '@/ui/TabPages'
import { ViewMoreText } from '@/ui/ViewMoreText'
import { Absentees } from './Absentees'
import { Participants } from './Participants'
import { PresenceLog } from './PresenceLog'
import { moment, seesAmounts, sessionFacts, showsPayment } from './sessionTexts'
import { useCorrected } from './useCorrected'

/** One class that was held: who taught it, who came, and for students how long they were there. */
export function AttendanceSingle({ route }: ScreenProps<'AttendanceSingle'>) {
  const me = useMe()
  const moves = useMoves()
  // Everything but the classroom stays in reading: the report as the list had it, the length
  // already put into words, and the two payment flags.
  const { classroom: handed, ...reading } = route.params
  const classroom = useHandedRecord('classroom', handed)
  const { role } = classroom
  const report = useCorrected(reading.attendanceReport)
  const { width, height } = useWindowDimensions()
  // Both flags must hold, the one handed over and the one worked out now, so a right can be lost
  // while the page is open but none is gained. They are spread last into what sessionFacts reads
  // and thereby replace the handed flags.
  const mayRead = {
    showPaymentInfo: reading.showPaymentInfo && showsPayment(classroom),
    canShow: reading.canShow && seesAmounts(classroom, report, me.id),
  }
  const isStudent = role === ClassroomRole.SUBSCRIBER
  // A window of 400 by 800 gets the tabs, one of 800 by 400 the buttons; a square one counts as
  // wide.
  const hasTabs = !isStudent && width < height
  const pdf = useReport()
  // A class held on 5 March 2024 gives 05Mar2024-05Mar2024 in the file name; a time that is
  // missing leaves its part empty.
  const days = [report.startTime, report.endTime].map((time) => moment(time, 'ddMMMyyyy'))
  // Students fetch the report from an address of their own; for other roles the device's time zone
  // is posted along with the request. The leading void drops the promise, since the button waits
  // for nothing.
  const download = () =>
    void pdf.get({
      name: `attendanceSessionReport-${days.join('-')}.pdf`,
      ...(isStudent
        ? { url: ownSessionReportAddress(report.id) }
        : { url: classReportAddress(report.id), post: { timeZone: timeZone() } }),
    })
  return (
    <Screen
      title="Attendance Report"
      right={<HeaderButton icon="download-outline" label="Download the report" onPress={download} />}
    >
      <ScrollView style={hasTabs ? styles.above : styles.page} contentContainerStyle={styles.details}>
        <Facts facts={sessionFacts(report, { ...reading, role, ...mayRead })} />
        {!isStudent && <Stars report={report} />}
        {!!report.note && (
          <View>
            <Text style={text.note}>Topic/Notes</Text>
            <ViewMoreText text={report.note} numberOfLines={2} textStyle={styles.notes} />
          </View>
        )}
        {isStudent && <PresenceLog report={report} />}
        {!isStudent && !hasTabs && (
          <View style={styles.buttons}>
            <Button
              small
              kind="outline"
              icon="people-outline"
              title="Participants"
              onPress={() => moves.push('AttendanceParticipants', { attendanceReport: report, role })}
            />
            <Button
              small
              kind="outline"
              icon="person-remove-outline"
              title="Absentees"
              onPress={() => moves.push('AttendanceAbsentees', { attendanceReport: report, role })}
            />
          </View>
        )}
        {!hasTabs && <RoomForFloating />}
      </ScrollView>
      {/* Turned on its side the phone keeps what is ticked and typed here. */}
      {!isStudent && (
        <View style={hasTabs ? styles.page : styles.hidden}>
          <TabPages
            place="top"
            tabs={[
              {
                route: 'AttendanceParticipants',
                label: 'Participants',
                // Drawn from the corrected report, so a student marked as absent leaves this list
                // once the reply has been published.
                draw: () => <Participants report={report} role={role} />,
              },
              {
                route: 'AttendanceAbsentees',
                label: 'Absentees',
                draw: () => <Absentees report={report} role={role} />,
              },
            ]}
          />
        </View>
      )}
      {pdf.busy && <FileLoaderIndicator type="download" onForceCloseModal={pdf.hide} />}
    </Screen>
  )
}

function Stars({ report: { stars = 0, totalRatings = 0 } }: { report: SessionAttendanceReportRecord }) {
  // A class without stars gets no line at all; a missing count was already turned into 0 above.
  if (stars <= 0) return null
  return (
    <View style={styles.stars}>
      <Text style={text.note}>Rating</Text>
      {/* Half a star isn't counted here. */}
      <Rating rating={stars} ratedUsers={totalRatings} size={18} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  hidden: { display: 'none' },
  /** Whatever a class has to tell, half of the page is left for its students. */
  above: { flexGrow: 0, maxHeight: '50%', borderBottomWidth: 1, borderBottomColor: colors.line },
  details: { gap: space.s, padding: space.l },
  notes: { ...text.small, fontStyle: 'italic' },
  buttons: { flexDirection: 'row', gap: space.m, paddingTop: space.s },
  stars: { flexDirection: 'row', alignItems: 'center', gap: space.s },
})

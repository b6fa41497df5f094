/*
 * Lists the stays of the signed-in student in a class, each with its start, end and length, taken
 * from that student's own entry among the report's participants.
 */
import { StyleSheet, Text, View } from 'react-native'
import { sameId } from '@/core/common/ids'
import { auth } from '@/core/user/session'
import type { SessionAttendanceReportRecord } from '@/records/attendance'
import { colors, space, text } from '@/ui/design'
import { moment, sessionLength } from './sessionTexts'

/** When the student came into the class and left it. */
export function PresenceLog({ report: { participants = [] } }: { report: SessionAttendanceReportRecord }) {
  // A report that comes while the page is open tells of the whole class.
  const own = participants.find(({ participantID }) => sameId(participantID, auth.id))
  // Empty both when the reader has no entry and when the entry has no log, so the loop below needs
  // no check. Only the first case brings the "No Data Available" text, since that asks for own and
  // not for stays.
  const stays = own?.log?.logs ?? []
  return (
    <View style={styles.log}>
      <Text style={text.heading} accessibilityRole="header">
        Log
      </Text>
      {stays.map(({ startTime, endTime, duration }, at) => (
        <Text key={at} style={styles.stay}>
          {moment(startTime, 'hh:mm a')} - {moment(endTime, 'hh:mm a')} ({sessionLength(duration).trim()})
        </Text>
      ))}
      {!own && <Text style={text.small}>No Data Available</Text>}
    </View>
  )
}

const styles = StyleSheet.create({
  log: { gap: space.s, paddingTop: space.m },
  stay: {
    ...text.body,
    paddingBottom: space.s,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.line,
  },
})

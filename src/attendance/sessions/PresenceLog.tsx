import { StyleSheet, Text, View } from 'react-native'
import type { SessionAttendanceReportRecord } from '@/records/attendance'
import { colors, space, text } from '@/ui/design'
import { moment, sessionLength } from './sessionTexts'

/** When the student came into the class and left it. */
export function PresenceLog({ report: { participants = [] } }: { report: SessionAttendanceReportRecord }) {
  const stays = participants[0]?.log?.logs ?? []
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
      {!participants.length && <Text style={text.small}>No Data Available</Text>}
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

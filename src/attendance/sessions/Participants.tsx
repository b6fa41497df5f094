/*
 * Lists those who came to a class, with the length of their stay and their stars, and lets staff
 * mark them as absent. Participants only fits the report to SessionPeople, which does the ticking
 * and sending; it serves as a tab of the report page and, through AttendanceParticipants, as a
 * page of its own.
 */
import { StyleSheet, Text, View } from 'react-native'
import { colors, space, text } from '@/ui/design'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Rating } from '@/ui/Rating'
import { Screen } from '@/ui/Screen'
import { SessionPeople, type SessionListProps } from './SessionPeople'
import { sessionLength } from './sessionTexts'
import { useCorrected } from './useCorrected'

/** Who came to a class, and for how long. */
export const Participants = ({ report, role }: SessionListProps) => (
  <SessionPeople
    report={report}
    role={role}
    people={(report.participants ?? []).map((student) => ({ ...student, id: student.participantID }))}
    empty="No Participants"
    action="Mark as Absent"
    correction={(chosen) => ({ absentStudents: chosen.map(({ id }) => id), presentStudents: [] })}
    more={({ stars = 0, log }) => (
      <View style={styles.line}>
        <Text style={text.small}>
          Duration : <Text style={styles.duration}>{sessionLength(log?.duration).trim()}</Text>
        </Text>
        <Rating rating={stars} />
      </View>
    )}
  />
)

export function AttendanceParticipants({ route }: ScreenProps<'AttendanceParticipants'>) {
  // The route's report is a snapshot from the moment of the push; without this hook a correction
  // made here would stay unseen.
  const report = useCorrected(route.params.attendanceReport)
  return (
    <Screen title="Participants">
      <Participants report={report} role={route.params.role} />
    </Screen>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space.m, paddingBottom: space.s },
  duration: { fontWeight: '500', color: colors.ink },
})

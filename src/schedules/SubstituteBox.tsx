/*
 * Draws a box that names the substitute and, when there is one, the subject, each as a label
 * beside its value. It takes the schedule's field as it is: without a substitute nothing is drawn,
 * and an empty subject leaves its row out.
 */
import { StyleSheet, Text, View } from 'react-native'
import type { ScheduleRecord } from '@/records/work'
import { colors, radius, space, text } from '@/ui/design'
import { IconLine } from './IconLine'
import { TutorLine } from './TutorLine'

/** Who takes a class while its tutor is on leave, and with what. */
export function SubstituteBox({ substitute }: { substitute: ScheduleRecord['substituteSchedule'] }) {
  if (!substitute) return null
  const { tutor, subject } = substitute
  return (
    <View style={styles.box}>
      <View style={styles.line}>
        <Text style={[text.note, styles.label]}>Substitute Teacher :</Text>
        <View style={styles.value}>
          <TutorLine tutor={tutor} small />
        </View>
      </View>
      {!!subject && (
        <View style={styles.line}>
          <Text style={[text.note, styles.label]}>Subject :</Text>
          <View style={styles.value}>
            <IconLine icon="book-outline">{subject}</IconLine>
          </View>
        </View>
      )}
    </View>
  )
}

/**
 * The fixed label width makes the tutor and the subject start at the same left edge, though
 * "Subject :" is much shorter than the label above it.
 */
const styles = StyleSheet.create({
  box: { gap: 6, padding: space.m, borderRadius: radius.m, backgroundColor: colors.ground },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  label: { width: 116 },
  value: { flex: 1 },
})

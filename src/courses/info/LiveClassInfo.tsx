/*
 * Draws the weekdays and the length of the live classes, each only if the course has it.
 */
import { StyleSheet, Text, View } from 'react-native'
import type { CourseRecord } from '@/records/course'
import { colors, radius, space, text } from '@/ui/design'
import { Section } from './Section'

/**
 * Days are numbered from 1 for Monday, so a day is looked up one place lower: 3 reads days[2],
 * 'WED'.
 */
const days = ['MON', 'TUE', 'WED', 'THU', 'FRI', 'SAT', 'SUN']

/** When the live classes of a course are, and how long. */
export function LiveClassInfo({ course: { liveClass } }: { course: CourseRecord }) {
  const { daysInWeek = [], duration } = liveClass ?? {}
  const length = duration?.value ?? 0
  // With neither days nor a length above 0 the whole box is left out, rather than a title standing
  // alone.
  if (!daysInWeek.length && length <= 0) return null
  // The days are copied before sorting because sort works in place and would reorder the array
  // inside the course record.
  return (
    <Section title="Live Class Info" centred>
      {daysInWeek.length > 0 && (
        <View style={styles.days}>
          {[...daysInWeek]
            .sort((a, b) => a - b)
            .map((day) => (
              <Text key={day} style={styles.day}>
                {days[day - 1]}
              </Text>
            ))}
        </View>
      )}
      {length > 0 && (
        <Text style={text.body}>
          Class Duration : {length} {duration?.type}
        </Text>
      )}
    </Section>
  )
}

const styles = StyleSheet.create({
  days: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: space.s },
  day: {
    ...text.note,
    paddingHorizontal: space.m,
    paddingVertical: 6,
    borderRadius: radius.round,
    overflow: 'hidden',
    fontWeight: '700',
    color: colors.accent,
    backgroundColor: colors.tint,
  },
})

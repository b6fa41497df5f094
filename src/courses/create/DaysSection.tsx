/*
 * Lets the user tick the weekdays of the live classes and give their length, each part behind its
 * own tick. Nothing is kept here: each press sends a patch to the course form, and the section
 * draws what the form then holds. Unticking a part hides its inputs, but the patch leaves the
 * chosen days or the typed duration as they were.
 */
import { StyleSheet, Text, View } from 'react-native'
import { colors, radius, space, text, touch } from '@/ui/design'
import { Field } from '@/ui/Field'
import { AmountRow } from '@/ui/money/AmountRow'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { Tick } from '@/ui/Tick'
import { Touchable } from '@/ui/Touchable'
import type { CourseForm } from './AboutSection'

/**
 * Sunday is drawn first but numbered 7, so a day's number is not its position in the row. The
 * number serves as the key because the letters S and T each occur twice, and the full name is
 * there for screen readers.
 */
const week = [
  [7, 'S', 'Sunday'],
  [1, 'M', 'Monday'],
  [2, 'T', 'Tuesday'],
  [3, 'W', 'Wednesday'],
  [4, 'T', 'Thursday'],
  [5, 'F', 'Friday'],
  [6, 'S', 'Saturday'],
] as const

/** When the live classes of a course are, and how long they take. */
export function DaysSection({ form }: { form: CourseForm }) {
  const { hasDays, days, timed, duration, durationType } = form.values
  // Builds a new array each time and leaves the form's own untouched. From [3, 1], pressing 3
  // gives [1] and pressing 7 gives [3, 1, 7]: days stand in the order of pressing, unsorted.
  const toggle = (day: number) =>
    form.set({ days: days.includes(day) ? days.filter((one) => one !== day) : [...days, day] })
  return (
    <>
      <View style={styles.group}>
        <Tick
          label="Days"
          checked={hasDays}
          onPress={() => form.set({ hasDays: !hasDays }, 'days')}
          note="Choose when you will be taking live classes each week."
        />
        {hasDays && (
          <Field message={form.messages.days}>
            <View style={styles.week}>
              {week.map(([day, letter, name]) => (
                <Touchable
                  key={day}
                  style={[styles.day, days.includes(day) && styles.chosen]}
                  accessibilityRole="checkbox"
                  accessibilityLabel={name}
                  accessibilityState={{ checked: days.includes(day) }}
                  onPress={() => toggle(day)}
                >
                  <Text style={[text.strong, day === 7 && styles.sunday, days.includes(day) && styles.on]}>
                    {letter}
                  </Text>
                </Touchable>
              ))}
            </View>
          </Field>
        )}
      </View>
      <View style={styles.group}>
        <Tick
          label="Duration"
          checked={timed}
          onPress={() => form.set({ timed: !timed }, 'duration')}
          note="How long do you take the live class."
        />
        {timed && (
          <AmountRow
            placeholder="Enter duration"
            value={duration}
            onChange={(typed) => typed.length <= 2 && form.set({ duration: typed })}
            message={form.messages.duration}
          >
            <RNPicker
              title="Duration"
              value={durationType}
              onValueChange={(unit) => form.set({ durationType: unit }, 'duration')}
            >
              <RNPickerItem label="Hour" value="Hour" />
              <RNPickerItem label="Minute" value="Minute" />
            </RNPicker>
          </AmountRow>
        )}
      </View>
    </>
  )
}

/**
 * The order in which the day's text styles are applied matters: on comes after sunday, so a chosen
 * Sunday turns white on the accent colour and does not stay red.
 */
const styles = StyleSheet.create({
  group: { gap: space.s },
  week: { flexDirection: 'row', justifyContent: 'space-between', gap: 4 },
  day: {
    flex: 1,
    maxWidth: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.edge,
    borderRadius: radius.m,
  },
  chosen: { borderColor: colors.accent, backgroundColor: colors.accent },
  sunday: { color: colors.danger },
  on: { color: '#fff' },
})

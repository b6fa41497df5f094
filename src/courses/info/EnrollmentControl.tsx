/*
 * Shows one switch row that asks for confirmation, sends the change and then tells the new state
 * to the rest of the app. The course record stays the only source of the switch's position:
 * nothing is flipped locally, so a refused question or a failed request leaves the row as it was.
 */
import { StyleSheet, Switch, Text, View } from 'react-native'
import { disableCourseEnrollmentApi, enableCourseEnrollmentApi } from '@/api/courseEnrolment'
import { useWords } from '@/core/user/me'
import { tellCourse } from '@/courses/tellCourse'
import type { CourseRecord } from '@/records/course'
import { useAsk } from '@/ui/ask'
import { CircularLoader } from '@/ui/CircularLoader'
import { useAction } from '@/ui/data/useAction'
import { colors, space, text, touch } from '@/ui/design'
import { Touchable } from '@/ui/Touchable'
import { Section } from './Section'

/** Closes a course to new students, or opens it again. */
export function EnrollmentControl({ course }: { course: CourseRecord }) {
  // The flag is negative: true means closed to new students. A course without the flag counts as
  // open.
  const { id, stopEnrolling = false } = course
  const word = useWords().course_small
  const ask = useAsk()
  // The wanted state is passed in as `stop` and picks the call to make. `saved` gets the same
  // value as its second argument, so the course is told exactly what was requested.
  const change = useAction(
    (stop: boolean) => (stop ? disableCourseEnrollmentApi : enableCourseEnrollmentApi)(id),
    { saved: (_, stop) => tellCourse(course, { stopEnrolling: stop }) },
  )
  async function press() {
    // The question describes what the press will lead to. With stopEnrolling true it warns that
    // students can join again, otherwise that they no longer can.
    const yes = await ask({
      title: 'Student Enrollment',
      text: stopEnrolling
        ? `If you disable this option, new students can join to this ${word}. Are you sure you want to continue?`
        : `If you enable this option, new students will no longer be able to join this ${word}. Are you sure you want to continue?`,
      icon: 'warning-outline',
      tone: 'warning',
      yes: 'Continue',
      no: 'Cancel',
    })
    // Sends the opposite of the present state: false becomes true and calls
    // disableCourseEnrollmentApi, true becomes false and calls enableCourseEnrollmentApi.
    if (yes) change.start(!stopEnrolling)
  }
  // The row itself carries the switch role and the checked state for screen readers, as the inner
  // Switch takes no presses. While a change is under way the row is disabled and a loader stands
  // in for the Switch.
  return (
    <Section>
      <Touchable
        style={styles.row}
        onPress={() => void press()}
        disabled={change.busy}
        accessibilityRole="switch"
        accessibilityState={{ checked: stopEnrolling }}
      >
        <View style={styles.middle}>
          <Text style={text.strong}>Disable Student Enrollment</Text>
          <Text style={text.note}>
            If you enable this option, new students will no longer be able to join this {word}.
          </Text>
        </View>
        {change.busy ? (
          <CircularLoader />
        ) : (
          <View style={styles.switch}>
            <Switch value={stopEnrolling} trackColor={{ false: colors.line, true: colors.primary }} />
          </View>
        )}
      </Touchable>
    </Section>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: touch },
  middle: { flex: 1, gap: 2 },
  // The whole row takes the press.
  switch: { pointerEvents: 'none' },
})

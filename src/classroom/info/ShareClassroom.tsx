/*
 * Draws a card from which the code and the web address of a classroom or course can be copied. The
 * course flag picks the wording and the path once at the top; both values then go through the same
 * row component, which cuts a long value to one line on the screen but hands the whole of it to
 * the clipboard.
 */
import { StyleSheet, Text, View } from 'react-native'
import { copyToClipboard } from '@/core/common/clipboard'
import { useInstitution, useWords } from '@/core/user/me'
import type { ClassroomRecord } from '@/records/classroom'
import type { CourseRecord } from '@/records/course'
import { Button } from '@/ui/Button'
import { colors, radius, space, text } from '@/ui/design'

/**
 * The course flag tells the two records apart: uName may be read only where it is true, and
 * leaving it out means a classroom.
 */
type Props = { classroom: ClassroomRecord; course?: false } | { classroom: CourseRecord; course: true }

/** The code and the address that bring others into a classroom or course. */
export function ShareClassroom({ classroom, course }: Props) {
  const institution = useInstitution()
  const words = useWords()
  const [word, small] = course ? [words.course, words.course_small] : [words.classroom, words.classroom_small]
  // A course is found by its uName under the plural word, a classroom by its id under the singular
  // one. With the words "courses" and "classroom", uName "algebra" gives courses/algebra and id 42
  // gives classroom/42, so the path changes with the institution's words.
  const path = course
    ? `${words.courses_small}/${classroom.uName}`
    : `${words.classroom_small}/${classroom.id}`
  return (
    <View style={styles.box}>
      <Text style={text.strong}>Share {word}</Text>
      <Text style={text.small}>Copy {small} code or url and share with your students to join.</Text>
      <CopyLinks title={course ? `${word} code` : 'Class code'} value={String(classroom.id)} />
      <View style={styles.line} />
      <CopyLinks title={`${word} url`} value={`https://${institution.domainName}/#/${path}`} />
    </View>
  )
}

function CopyLinks({ title, value }: { title: string; value: string }) {
  return (
    <View style={styles.row}>
      <View style={styles.middle}>
        <Text style={styles.title}>{title}</Text>
        <Text style={text.body} numberOfLines={1}>
          {value}
        </Text>
      </View>
      <Button
        small
        kind="outline"
        icon="copy-outline"
        title="Copy"
        onPress={() => void copyToClipboard(value)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  box: { gap: space.s, padding: space.l, borderRadius: radius.l, backgroundColor: colors.surface },
  line: { height: StyleSheet.hairlineWidth, backgroundColor: colors.line },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, paddingTop: space.xs },
  middle: { flex: 1 },
  title: { ...text.note, fontWeight: '700' },
})

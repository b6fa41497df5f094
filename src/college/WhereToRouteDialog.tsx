/*
 * Tells the user that a course or college classroom now exists, lists the next steps and offers
 * buttons for where to go. The steps come from stepsOf, which picks them by what was created and
 * by whether the institution uses the college hierarchy. Nothing navigates here: each button hands
 * its target to onNavigatePressed, and the caller acts on it.
 */
import { StyleSheet, Text, View } from 'react-native'
import type { Words } from '@/core/common/words'
import { useWords, useInstitution } from '@/core/user/me'
import { Button } from '@/ui/Button'
import { colors, radius, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { MarkedText } from '@/ui/MarkedText'
import { Touchable } from '@/ui/Touchable'

export type NextPage = 'NotNow' | 'Course' | 'CourseInfo'

interface Props {
  /** A college classroom was created, not a course. */
  isCreatingSection: boolean
  /**
   * Called with 'NotNow' too, so the caller must handle a refusal as well as the two pages.
   */
  onNavigatePressed(target: NextPage): void
}

/**
 * Gives pairs of title and explanation in the order in which they are numbered on screen. The
 * titles also serve as React keys, so they must differ within one answer.
 */
function stepsOf(
  isCreatingSection: boolean,
  isCollege: boolean,
  words: Words,
): [title: string, text: string][] {
  const { course, course_small, classroom, classroom_small, clg_classroom, clg_classroom_small } = words
  // The asterisks enclose the words to stand out and are left in the text for MarkedText. Keep
  // them in pairs when changing a sentence.
  const students = (page: string, small: string): [string, string] => [
    'Add Students',
    `Navigate to the *${page}* and go to the *Students* tab, click on the *Add Students* button to add students to this ${small}.`,
  ]
  // Plurals are made by adding an s to the institution's own word: 'Classroom' gives the title
  // 'Create Classrooms'.
  const make = (child: string, child_small: string): [string, string] => [
    `Create ${child}s`,
    `Navigate to the *${course}* and go to the *${child}s* tab, click on the *Create ${child}* button to create a ${child_small} under this ${course_small}.`,
  ]
  // Without the college hierarchy there are three steps, and isCreatingSection plays no part in
  // choosing them.
  if (!isCollege)
    return [
      [`Configure ${course} Info`, `Navigate to *${course} Info* to configure this ${course_small}.`],
      make(classroom, classroom_small),
      students(course, course_small),
    ]
  // In a college, a new course gets two steps, classrooms first and then students. A new college
  // classroom falls through to the pair below, which begins with students.
  if (!isCreatingSection) return [make(clg_classroom, clg_classroom_small), students(course, course_small)]
  return [
    students(clg_classroom, clg_classroom_small),
    [
      `Add ${classroom}s`,
      `Navigate to the *${clg_classroom}* and go to the *${classroom}s* tab, click on the *Add ${classroom}* button to add students to this ${clg_classroom_small}.`,
    ],
  ]
}

/** Says that something was created, what comes next, and asks where to go now. */
export function WhereToRouteDialog({ isCreatingSection, onNavigatePressed }: Props) {
  const words = useWords()
  const { course, clg_classroom } = words
  // Missing features count as no college hierarchy.
  const isCollege = !!useInstitution().features?.enableCollegeHierarchy
  const created = isCreatingSection ? clg_classroom : course
  const notNow = (
    <Button kind="outline" title="Not Now" style={styles.half} onPress={() => onNavigatePressed('NotNow')} />
  )
  // 'Course' is the target for a new college classroom as well; only the name on the button
  // differs. The caller has to know which of the two was created.
  const to = (target: NextPage, name: string) => (
    <Touchable
      style={styles.target}
      accessibilityRole="button"
      accessibilityLabel={`Navigate to ${name}`}
      onPress={() => onNavigatePressed(target)}
    >
      <Text style={styles.small}>Navigate to</Text>
      <Text style={styles.name} numberOfLines={1}>
        {name}
      </Text>
    </Touchable>
  )
  // Step numbers are a literal 0 before the position, so the first is 01; this reads well up to
  // nine steps. A college classroom has no info page to offer, so its two buttons share one row.
  return (
    <View style={styles.panel}>
      <View style={styles.head}>
        <Icon name="checkmark-circle" size={72} color={colors.accent} />
        <Text style={styles.title}>{created} Created Successfully!</Text>
      </View>
      <Text style={text.heading}>Next Steps</Text>
      {stepsOf(isCreatingSection, isCollege, words).map(([title, what], at) => (
        <View key={title} style={styles.step}>
          <Text style={text.strong}>0{at + 1}.</Text>
          <View style={styles.texts}>
            <Text style={text.strong}>{title}</Text>
            <Text style={text.small}>
              <MarkedText text={what} />
            </Text>
          </View>
        </View>
      ))}
      {isCreatingSection ? (
        <View style={styles.row}>
          {notNow}
          {to('Course', created)}
        </View>
      ) : (
        <>
          <View style={styles.row}>
            {to('CourseInfo', `${course} Info`)}
            {to('Course', course)}
          </View>
          <View style={styles.row}>{notNow}</View>
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { gap: space.m },
  head: { alignItems: 'center', gap: space.s },
  title: { ...text.title, textAlign: 'center' },
  step: { flexDirection: 'row', gap: space.m },
  texts: { flex: 1, gap: 2 },
  row: { flexDirection: 'row', gap: space.m },
  half: { flex: 1 },
  target: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: touch + 8,
    paddingHorizontal: space.m,
    borderRadius: radius.m,
    backgroundColor: colors.accent,
  },
  small: { ...text.note, color: '#fff' },
  name: { ...text.strong, color: '#fff' },
})

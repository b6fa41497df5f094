/*
 * Lists courses in a sheet and reports the one that is pressed. The list, the visibility and the
 * choice all belong to the parent, so nothing is loaded or remembered here. An empty list gives
 * way to a notice that asks for a course to be made first.
 */
import { StyleSheet, Text } from 'react-native'
import { useWords } from '@/core/user/me'
import type { CourseRecord } from '@/records/course'
import { colors, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Notice } from '@/ui/Notice'
import { Sheet } from '@/ui/Sheet'
import { Touchable } from '@/ui/Touchable'

interface Props {
  visible: boolean
  courses: readonly CourseRecord[]
  onRequestClose(): void
  /**
   * A press on a course calls this and not onRequestClose, so the parent has to hide the sheet
   * itself once it has the course.
   */
  onSelectCourse(course: CourseRecord): void
}

/** The courses under which a classroom can be made. */
export function SelectCourse({ visible, courses, onRequestClose, onSelectCourse }: Props) {
  const words = useWords()
  return (
    <Sheet visible={visible} title={`Select ${words.course}`} onClose={onRequestClose}>
      {courses.length ? (
        courses.map((course) => (
          <Touchable
            key={course.id}
            style={styles.row}
            pressed="shade"
            onPress={() => onSelectCourse(course)}
          >
            <Text style={[text.strong, styles.name]} numberOfLines={1}>
              {course.name}
            </Text>
            <Icon name="chevron-forward" size={20} color={colors.faint} />
          </Touchable>
        ))
      ) : (
        <Notice
          title={`No ${words.courses} Available.`}
          text={`Please create a ${words.course_small} to continue.`}
        />
      )}
    </Sheet>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: touch },
  name: { flex: 1 },
})

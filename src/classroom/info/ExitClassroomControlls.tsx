/*
 * Offers the deletion of a classroom or a course to those whose role permits it. The course flag
 * selects the wording, the API call and the hub event, while useSecretDeletion asks for the
 * password and runs the steps given to it. Once the deletion is done, the hub is told so that
 * lists elsewhere can drop the record.
 */
import { StyleSheet, Text } from 'react-native'
import { deleteClassroom } from '@/api/classrooms'
import { deleteCourse } from '@/api/courses'
import { CourseRole, CourseTypes } from '@/core/common/enums'
import { failureText } from '@/core/services/failure'
import { observables } from '@/core/hubs/observables'
import { type Words } from '@/core/common/words'
import { useWords, useInstitution } from '@/core/user/me'
import type { ClassroomRecord } from '@/records/classroom'
import type { CourseRecord } from '@/records/course'
import { colors, radius, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { useSecretDeletion } from '@/ui/useSecretDeletion'

/**
 * The course flag tells the two kinds of record apart. Leaving it out means a classroom.
 */
type Props = { classroom: ClassroomRecord; course?: false } | { classroom: CourseRecord; course: true }

/**
 * Plurals are made by adding an "s" to classroom_small. With "batch groups" for
 * clg_classrooms_small and "classroom" for the other, a college reads "All batch groups and
 * classrooms under this course", others "All classrooms under this course".
 */
const courseWarning = (words: Words, isCollege?: boolean) => {
  const { clg_classrooms_small, classroom_small, course, course_small } = words
  const parts = isCollege ? `${clg_classrooms_small} and ${classroom_small}s` : `${classroom_small}s`
  return `All ${parts} under this ${course_small} will be automatically deleted.\nAre you sure you want to delete this ${course}?`
}

/** The row with which an administrator deletes a classroom or course, with the password. */
export function ExitClassroomControlls(props: Props) {
  const { classroom, course } = props
  const words = useWords()
  const { features } = useInstitution()
  const title = `Delete ${course ? words.course : words.classroom}`
  // Only a course can be recorded. Such a course gets the plain question, without the warning
  // about classrooms, and no success text.
  const isRecorded = !!course && classroom.courseType === CourseTypes.RECORDED
  const small = course ? words.course_small : words.classroom_small
  // Called even for users who get no row, because hooks must run in the same order on every
  // render. The return of null has to stay below it.
  const deletion = useSecretDeletion({
    title,
    text:
      course && !isRecorded
        ? courseWarning(words, features?.enableCollegeHierarchy)
        : `Are you sure you want to delete this ${small}?`,
    send: (password) => (course ? deleteCourse : deleteClassroom)(classroom.id, password),
    success: isRecorded ? undefined : course ? 'Course deleted successfully' : 'Channel deleted successfully',
    failed: failureText,
    done() {
      // Tests props.course and not the variable taken from it, so that TypeScript narrows
      // props.classroom to the matching record and allows programID or collegeClassroomID to be
      // read.
      if (props.course) {
        const { programID } = props.classroom
        observables.triggerCourseObservable({ delete: true, course: props.classroom, programID })
      } else {
        const { collegeClassroomID } = props.classroom
        observables.triggerClassroomObservables({
          delete: true,
          channel: props.classroom,
          collegeClassroomID,
        })
      }
    },
  })
  // An owner who is not an administrator may delete a recorded course only. For a classroom or
  // another course the same role gives no row.
  const runs = classroom.role === CourseRole.ADMIN || (isRecorded && classroom.role === CourseRole.OWNER)
  if (!runs) return null
  return (
    <>
      <Touchable style={styles.row} pressed="shade" onPress={deletion.ask}>
        <Icon name="trash-outline" size={22} color={colors.danger} />
        <Text style={[text.strong, styles.label]}>{title}</Text>
      </Touchable>
      {deletion.view}
    </>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.l,
    minHeight: 52,
    paddingHorizontal: space.l,
    borderRadius: radius.l,
    backgroundColor: colors.surface,
  },
  label: { color: colors.danger },
})

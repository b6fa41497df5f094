import { memo } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { ClassroomPackage, CourseRole } from '@/core/common/enums'
import { getCourseAuthor } from '@/navigation/cards/author'
import { AuthorLine } from '@/navigation/cards/AuthorLine'
import { ClassroomTile } from '@/navigation/cards/ClassroomTile'
import { CourseTile } from '@/navigation/cards/CourseTile'
import { openClassroom, openFoundCourse } from '@/navigation/cards/open'
import type { ClassroomRecord } from '@/records/classroom'
import type { CourseRecord } from '@/records/course'
import { colors } from '@/ui/design'
import { Rating } from '@/ui/Rating'
import { useMoves } from '@/ui/navigation/useMoves'

// What is found stays as it is while one types on.
export const FoundClassroom = memo(function FoundClassroom({ classroom }: { classroom: ClassroomRecord }) {
  const moves = useMoves()
  const { icon } = classroom
  // A search shows the whole picture of what has a small one.
  const shown = icon?.thumbnail ? { ...icon, thumbnail: icon.originalFile } : icon
  return (
    <ClassroomTile
      classroom={{ ...classroom, icon: shown }}
      onPress={() => openClassroom(moves, classroom)}
      badge={{ icon: 'chatbox', count: classroom.unseenMessages, what: 'new messages' }}
    />
  )
})

export const FoundCourse = memo(function FoundCourse({ course }: { course: CourseRecord }) {
  const moves = useMoves()
  const { role, paymentPlan, currency, fee, hideFeeFromMarketPlace } = course
  // The price of a course with several plans depends on the plan.
  const showsPrice =
    role === CourseRole.GUEST && paymentPlan === ClassroomPackage.PAID && !hideFeeFromMarketPlace
  return (
    <CourseTile course={course} nameLines={1} onPress={() => openFoundCourse(moves, course)}>
      <AuthorLine author={getCourseAuthor(course)} />
      <View style={styles.row}>
        <Rating rating={course.stars} ratedUsers={course.ratedUsers} />
        {showsPrice && (
          <Text style={styles.price} numberOfLines={1}>
            <Text style={styles.currency}>{currency}</Text> {fee}
          </Text>
        )}
      </View>
    </CourseTile>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 6 },
  price: {
    flexGrow: 1,
    textAlign: 'right',
    fontSize: 12,
    lineHeight: 16,
    fontWeight: 'bold',
    color: colors.accent,
  },
  currency: { fontSize: 9 },
})

/*
 * Draws a course tile for an organisation's list and opens the course on a press. Duration, fee
 * and rating are added below the tile's own content, the first two only where they apply.
 */
import { StyleSheet, Text, View } from 'react-native'
import { ClassroomPackage, CourseRole } from '@/core/common/enums'
import { CourseTile } from '@/navigation'
import type { CourseRecord } from '@/records/course'
import { colors, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import { Rating } from '@/ui/Rating'

/** One course of an organisation, with how long its classes are and what it costs. */
export function OrganizationCourseItem({ course }: { course: CourseRecord }) {
  const moves = useMoves()
  const { id, role, liveClass, paymentPlan, currency, fee, stars, ratedUsers } = course
  // No live class or no duration gives a value of 0, which hides the line; 45 with the type
  // 'minutes' reads '45 minutes'.
  const { value = 0, type } = liveClass?.duration ?? {}
  // Guests land on the information page. Any other role, even a missing one, opens the course
  // itself.
  const open = () => moves.push(role === CourseRole.GUEST ? 'CourseInfo' : 'Course', { course: id })
  return (
    <CourseTile course={course} nameLines={1} onPress={open}>
      {value > 0 && (
        <View style={styles.line}>
          <Icon name="time-outline" size={13} color={colors.soft} />
          <Text style={text.note}>
            {value} {type}
          </Text>
        </View>
      )}
      {paymentPlan === ClassroomPackage.PAID && !course.hideFeeFromMarketPlace && (
        <Text style={styles.fee}>
          <Text style={text.note}>{currency}</Text> {fee}
        </Text>
      )}
      <Rating rating={stars} ratedUsers={ratedUsers} />
    </CourseTile>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  fee: { fontSize: 14, lineHeight: 18, fontWeight: 'bold', color: colors.accent },
})

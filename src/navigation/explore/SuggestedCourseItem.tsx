/*
 * Draws one catalogue course as a tile: an optional author line, the language beside the price,
 * and the rating. Pressing it opens CourseInfo with just the course's id, not the record. Price
 * decides by itself whether there is anything to show, so the tile places it without conditions.
 */
import { StyleSheet, Text, View } from 'react-native'
import { ClassroomPackage } from '@/core/common/enums'
import { money } from '@/core/common/money'
import { getCourseAuthor } from '@/navigation/cards/author'
import { AuthorLine } from '@/navigation/cards/AuthorLine'
import { CourseTile } from '@/navigation/cards/CourseTile'
import type { CourseRecord } from '@/records/course'
import { colors, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import { Rating } from '@/ui/Rating'
import { discountedFee } from '@/core/common/discount'
import { useInstitution } from '@/core/user/me'

/** A course of the catalogue, with its price where it may be shown. */
export function SuggestedCourseItem({ course }: { course: CourseRecord }) {
  const moves = useMoves()
  // The author line appears only where the institution has a university.
  const { university } = useInstitution()
  return (
    <CourseTile course={course} onPress={() => moves.push('CourseInfo', { course: course.id })}>
      {!!university && <AuthorLine author={getCourseAuthor(course)} />}
      <View style={styles.row}>
        <View style={styles.language}>
          {course.language && <Icon name="globe-outline" size={13} color={colors.soft} />}
          <Text style={styles.word} numberOfLines={1}>
            {course.language}
          </Text>
        </View>
        <Price course={course} />
      </View>
      <Rating rating={course.stars} ratedUsers={course.ratedUsers} />
    </CourseTile>
  )
}

/**
 * Draws nothing for a course that isn't PAID or whose fee is hidden from the marketplace.
 */
function Price({ course }: { course: CourseRecord }) {
  const { paymentPlan, hideFeeFromMarketPlace, fee = 0, currency = '' } = course
  if (paymentPlan !== ClassroomPackage.PAID || hideFeeFromMarketPlace) return null
  // Undefined means that there is no discount. It is compared with undefined and not tested for
  // truth, so a fee lowered to 0 is still shown. With a fee of 500 lowered to 400, 500 is struck
  // through and 400 follows it.
  const lower = discountedFee(course)
  return (
    <Text style={styles.price} numberOfLines={1}>
      <Text style={lower !== undefined && styles.old}>{money(fee, currency, 'joined')}</Text>
      {lower !== undefined && ` ${money(lower, currency, 'plain')}`}
    </Text>
  )
}

/**
 * The language box grows even when it is empty, which keeps the price at the far end of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  language: { flexDirection: 'row', flexGrow: 1, flexShrink: 1, alignItems: 'center', gap: 3 },
  word: { ...text.note, flexShrink: 1, fontWeight: 'bold' },
  price: { fontSize: 12, lineHeight: 16, fontWeight: 'bold', color: colors.accent },
  old: { textDecorationLine: 'line-through', color: '#000', fontWeight: 'normal' },
})

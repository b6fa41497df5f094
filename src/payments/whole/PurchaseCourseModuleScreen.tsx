/*
 * Tells a student that the content is locked, shows its price and leads to the page where it can
 * be bought. The course's payment type decides everything here: whether the price comes from the
 * course or from the module, which word the text uses and which page the button opens. It only
 * displays and navigates; no payment starts here.
 */
import { StyleSheet, Text, View } from 'react-native'
import { ClassroomPaymentType } from '@/core/common/enums'
import { money } from '@/core/common/money'
import { discountOf } from '@/core/common/discount'
import { useWords } from '@/core/user/me'
import type { CourseRecord } from '@/records/course'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { Button } from '@/ui/Button'
import { colors, radius, space } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'

interface Props {
  course: CourseRecord
  /** The module that holds what can't be seen yet. */
  learningPathModule?: LearningPathItemRecord
}

/** Stands in the player in place of what hasn't been bought. */
export function PurchaseCourseModuleScreen({ course, learningPathModule }: Props) {
  const words = useWords()
  const moves = useMoves()
  // One switch for price, wording and target page, so that the three can't disagree.
  const isWhole = course.paymentType === ClassroomPaymentType.ENTIRE_COURSE
  // Without a module both values are undefined, and the price below falls back to 0.
  const { currency, feeDiscount } = isWhole ? course : (learningPathModule ?? {})
  // `Number` also accepts a price that arrives as text; a missing one counts as 0.
  const price = Number((isWhole ? course.fee : learningPathModule?.price) ?? 0)
  const saving = discountOf(price, feeDiscount)
  // With a price of 500 and a saving of 100, 500 is struck through and 400 stands beside it with
  // the saving. A saving of 0 leaves the plain price alone.
  const isReduced = saving > 0 && saving < price
  return (
    <View style={styles.box}>
      <Icon name="warning-outline" size={32} color="#f4a261" />
      <Text style={styles.text}>
        Please purchase this {isWhole ? words.course_small : 'module'} to get access!
      </Text>
      <View style={styles.row}>
        <Text style={[styles.text, isReduced && styles.former]}>{money(price, currency, 'joined')}</Text>
        {isReduced && (
          <>
            <Text style={styles.price}>{money(price - saving, currency, 'short')}</Text>
            <Text style={styles.saving}>You Save {money(saving, currency, 'short')}</Text>
          </>
        )}
        <Button
          small
          kind="outline"
          title="Buy Now"
          onPress={() =>
            moves.goTo(isWhole ? 'PurchaseEntireCourse' : 'PurchaseModule', { courseId: course.id })
          }
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    padding: space.l,
    backgroundColor: '#000',
  },
  text: { fontSize: 15, lineHeight: 20, textAlign: 'center', color: '#fff' },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
  },
  former: { textDecorationLine: 'line-through', color: '#c4ccd1' },
  price: {
    paddingHorizontal: space.s,
    paddingVertical: 4,
    borderRadius: radius.s,
    overflow: 'hidden',
    fontWeight: 'bold',
    color: colors.ink,
    backgroundColor: '#fff',
  },
  saving: { fontWeight: '700', color: '#6fd08c' },
})

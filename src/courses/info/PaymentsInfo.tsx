/*
 * Turns a course's payment plan into one of three boxes: the word FREE, a list of packages, or a
 * single price with its discount and interval. The first two return early, so everything after
 * them deals with one fee. Amounts go through money, with the course's currency as the fallback
 * for packages that name none.
 */
import { StyleSheet, Text, View } from 'react-native'
import { discountOf } from '@/core/common/discount'
import { ClassroomPackage, ClassroomPaymentType, CourseRole, FeeDiscountTypes } from '@/core/common/enums'
import { money, roundDecimal } from '@/core/common/money'
import type { CourseRecord } from '@/records/course'
import { colors, radius, space, text } from '@/ui/design'
import { paymentMode } from './paymentMode'
import { Section } from './Section'

/**
 * Readers who are told 'You Save'; others see just the size of the discount. The type admits
 * undefined so that a missing role can be looked up, and it isn't found.
 */
const buyers = new Set<string | undefined>([CourseRole.GUEST, CourseRole.SUBSCRIBER])

/** What a course costs, and how often. */
export function PaymentsInfo({ course }: { course: CourseRecord }) {
  const { paymentPlan, paymentType, fee = 0, currency, feeDiscount, role, feePackages } = course
  if (paymentPlan === ClassroomPackage.FREE) {
    return (
      <Section title="Payment" centred>
        <Text style={styles.price}>FREE</Text>
      </Section>
    )
  }
  if (paymentPlan === ClassroomPackage.MULTIPLAN) {
    // A course with several plans but no packages shows no box at all.
    if (!feePackages?.length) return null
    return (
      <Section title="Payment" centred>
        {feePackages.map((one, at) => (
          <Text key={at} style={text.body}>
            {one.description} {money(one.fee, one.currency ?? currency, 'short')}
          </Text>
        ))}
      </Section>
    )
  }
  const saved = discountOf(fee, feeDiscount)
  // Stays undefined without a saving, and that is what the markup tests, so a price reduced to 0
  // still shows. A fee of 1000 with 200 saved gives 800, with the 1000 struck through beside it.
  const reduced = saved > 0 ? roundDecimal(fee - saved) : undefined
  // A fixed amount is written with its currency, any other type as a percentage. The text is used
  // only where `reduced` is set, so a course without a discount never shows it.
  const off =
    feeDiscount?.type === FeeDiscountTypes.AMOUNT
      ? money(feeDiscount.discount, currency, 'joined')
      : `${feeDiscount?.discount}%`
  // A one-time fee gets no interval line, and neither does a fee for which paymentMode has no
  // words.
  return (
    <Section title="Payment" centred>
      <View style={styles.prices}>
        <Text style={[styles.price, reduced !== undefined && styles.former]}>
          {money(fee, currency, 'short')}
        </Text>
        {reduced !== undefined && (
          <>
            <Text style={styles.price}>{money(reduced, currency, 'short')}</Text>
            <Text style={styles.saving}>
              {buyers.has(role) ? 'You Save ' : ''}
              {off} off
            </Text>
          </>
        )}
      </View>
      {paymentType !== ClassroomPaymentType.ONE_TIME && !!paymentMode(course) && (
        <Text style={text.strong}>{paymentMode(course)}</Text>
      )}
    </Section>
  )
}

const styles = StyleSheet.create({
  prices: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
  },
  price: { fontSize: 24, lineHeight: 30, fontWeight: 'bold', color: colors.accent },
  former: { fontSize: 18, color: colors.soft, textDecorationLine: 'line-through' },
  saving: {
    ...text.note,
    paddingHorizontal: space.s,
    paddingVertical: 3,
    borderWidth: 1,
    borderColor: colors.success,
    borderRadius: radius.s,
    fontWeight: '700',
    color: colors.success,
  },
})

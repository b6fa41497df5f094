/*
 * Turns the fee and discount of a course into texts for display, taking the saving from the
 * modules unless the entire course is paid for.
 */
import { modulesDiscount } from '@/core/common/discount'
import { ClassroomPaymentType, FeeDiscountTypes } from '@/core/common/enums'
import { getCurrencySymbol, shortAmount } from '@/core/common/money'
import type { CourseRecord } from '@/records/course'

/** What a recorded course costs: the fee, and with a discount the lower price and what is saved. */
export function coursePrice(course: CourseRecord): { fee: string; reduced?: string; off?: string } {
  const { fee = 0, currency, feeDiscount, paymentType, learningPath } = course
  const write = (amount: number) => `${getCurrencySymbol(currency) ?? ''}${shortAmount(amount)}`
  const { type, discount = 0 } = feeDiscount ?? {}
  // Without a positive discount on the course itself, `reduced` and `off` stay absent, whatever
  // the modules offer.
  if (discount <= 0) return { fee: write(fee) }
  const isPercentage = type === FeeDiscountTypes.PERCENTAGE
  // A fee of 999 at 10 percent saves 99.9; the amount 50 is taken as it is.
  const saved =
    paymentType !== ClassroomPaymentType.ENTIRE_COURSE
      ? modulesDiscount(learningPath)
      : isPercentage
        ? (fee * discount) / 100
        : discount
  // The floor of 0 keeps a saving of 50 on a fee of 30 from showing a negative price.
  return {
    fee: write(fee),
    reduced: write(Math.max(0, fee - saved)),
    off: `${isPercentage ? `${discount}%` : write(discount)} off`,
  }
}

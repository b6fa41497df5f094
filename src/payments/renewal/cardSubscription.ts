/*
 * Decides whether a fee may be handed to a card subscription. All conditions must hold together: a
 * listed enterprise, a live course, a recurring payment type, and a fee with no balance, extra or
 * discount. useRenewal asks this before it opens the page for adding a card.
 */
import { ClassroomPaymentType, CourseTypes } from '@/core/common/enums'
import { cardSubscriptionEnterprises } from '@/core/services/env'
import { getEnterprise } from '@/core/user/session'
import type { FeeCalculationRecord } from '@/records/fee'

/**
 * The type allows undefined so that a missing payment type can be looked up directly; it isn't in
 * the set and gives false.
 */
const recurring = new Set<number | undefined>([
  ClassroomPaymentType.MONTHLY,
  ClassroomPaymentType.CUSTOM_PAYMENT,
])

/** Whether a card may pay this fee from now on by itself: only a plain one that comes again. */
export function canShowStripeSubscription(
  fee: FeeCalculationRecord,
  { courseType, paymentType }: { courseType?: number; paymentType?: number },
): boolean {
  // A fee without categories passes all the checks on them. An extraFee of 0 passes too, while 50
  // refuses the card.
  const { balanceFeePayment, balanceFeeInfo, extraFee, discountPercentage, otherFeeCategories } =
    fee.feeCategories ?? {}
  return (
    cardSubscriptionEnterprises.includes(getEnterprise().enterpriseID ?? '') &&
    courseType === CourseTypes.LIVE &&
    recurring.has(paymentType) &&
    !balanceFeePayment &&
    !balanceFeeInfo &&
    !(extraFee && extraFee > 0) &&
    !(discountPercentage && discountPercentage > 0) &&
    !otherFeeCategories?.some((other) => other.balanceFeeInfo || other.balanceFeePayment)
  )
}

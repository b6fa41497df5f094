import { ClassroomPaymentType } from '@/core/common/enums'
import { SubscriptionType } from '@/payments/subscriptionType'
import { usePaymentRoad, type PaymentOptions } from '@/payments/road/usePaymentRoad'
import type { CourseRecord } from '@/records/course'
import { useMoves } from '@/ui/navigation/useMoves'
import { canShowStripeSubscription } from './cardSubscription'

interface Renewal extends Pick<PaymentOptions, 'order' | 'paid' | 'refused'> {
  course: CourseRecord
  /** How often the fee comes, where the plan itself doesn't say it. */
  kind?: { courseType?: number; paymentType?: number }
}

/** Pays the next fee of a course that the student is in; a card may take over the ones after it. */
export function useRenewal({ course, kind, ...options }: Renewal) {
  const moves = useMoves()
  const { id, name = '', plan, courseType } = course
  return usePaymentRoad({
    ...options,
    course,
    isRenewal: true,
    card(fee, shown) {
      const { paymentType = ClassroomPaymentType.MONTHLY } = plan ?? {}
      if (!canShowStripeSubscription(fee, kind ?? { courseType, paymentType })) return false
      moves.push('AddPaymentMethod', {
        type: SubscriptionType.SUBSCRIBE_TO_PAYMENT,
        productDetails: {
          id,
          name,
          price: fee.total ?? 0,
          currency: fee.currency ?? '',
          askedIn: fee.askedIn,
          couponCode: '',
          planStart: fee.feeFrom,
          planEnd: plan?.planEnd ?? undefined,
          shown,
        },
      })
      return true
    },
  })
}

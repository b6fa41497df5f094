import { ClassroomPackage, ClassroomPaymentType, FeeDiscountTypes } from '@/core/enums'
import { sameId } from '@/core/ids'
import { twoDecimals } from '@/core/money'
import type { CourseRecord } from '@/records/course'
import type { OtherFeeCategoryRecord } from '@/records/fee'

const inCurrency = (
  currency: string,
  own: string | undefined,
  amount = 0,
  others?: Record<string, { amount: number }> | null,
) => (currency === own ? amount : (others?.[currency]?.amount ?? 0))

/** What a course's tuition costs a student: one collection of it, or so many months where it is paid by them. */
export function tuitionFee(course: CourseRecord, currency: string, months?: number, packageAt = 0): string {
  const { feeDiscount, feeCollectionInterval, paymentPlan, feePackages } = course
  const base =
    paymentPlan === ClassroomPackage.MULTIPLAN
      ? (feePackages?.[packageAt]?.fee ?? 0)
      : inCurrency(currency, course.currency, course.fee, course.priceOtherRegion)
  const { type, discount = 0, discountOtherRegion } = feeDiscount ?? {}
  const off =
    discount <= 0
      ? 0
      : type === FeeDiscountTypes.PERCENTAGE
        ? base * (discount / 100)
        : inCurrency(currency, course.currency, discount, discountOtherRegion)
  const fee = base - off
  return twoDecimals(months === undefined ? fee : (fee / (feeCollectionInterval || 1)) * months)
}

/** What another fee of the course comes to for a student who pays it in this currency. */
export function categoryFee(
  course: CourseRecord,
  { id, fee, paymentType }: OtherFeeCategoryRecord,
  currency: string,
  months: number,
): number {
  const own = course.otherFeeCategories?.find((one) => sameId(one.id, id))
  if (!own) return fee ?? 0
  const amount = inCurrency(currency, course.currency, own.fee, own.priceOtherRegion)
  return paymentType === ClassroomPaymentType.CUSTOM_PAYMENT
    ? (amount / (own.feeCollectionInterval || 1)) * months
    : amount
}

import { ClassroomPackage, ClassroomPaymentType, FeeDiscountTypes } from '@/core/common/enums'
import { sameId } from '@/core/common/ids'
import { roundDecimal, twoDecimals } from '@/core/common/money'
import type { CourseRecord } from '@/records/course'
import type { OtherFeeCategoryRecord } from '@/records/fee'

const inCurrency = (
  currency: string,
  own: string | undefined,
  amount = 0,
  others?: Record<string, { amount: number }> | null,
) => (currency === own ? amount : (others?.[currency]?.amount ?? 0))

const baseFee = (course: CourseRecord, currency: string, packageAt: number) =>
  course.paymentPlan === ClassroomPackage.MULTIPLAN
    ? (course.feePackages?.[packageAt]?.fee ?? 0)
    : inCurrency(currency, course.currency, course.fee, course.priceOtherRegion)

/** What is asked for so many months, of a fee that is given for so many. */
export const forMonths = (fee: number, given: number | undefined, months: number) =>
  (fee / (given || 1)) * months

/** The course's fee, for so many months where it is paid by them. */
const collected = ({ feeCollectionInterval }: CourseRecord, fee: number, months?: number) =>
  months === undefined ? fee : forMonths(fee, feeCollectionInterval, months)

export type FeeOf = (course: CourseRecord, currency: string, months?: number, packageAt?: number) => string

/** What a course's tuition costs without its discount. */
export const listedFee: FeeOf = (course, currency, months, packageAt = 0) =>
  String(roundDecimal(collected(course, baseFee(course, currency, packageAt), months)))

/** What a course's tuition costs a student: one collection of it, or so many months where it is paid by them. */
export const tuitionFee: FeeOf = (course, currency, months, packageAt = 0) => {
  const { feeDiscount } = course
  const base = baseFee(course, currency, packageAt)
  const { type, discount = 0, discountOtherRegion } = feeDiscount ?? {}
  const off =
    discount <= 0
      ? 0
      : type === FeeDiscountTypes.PERCENTAGE
        ? base * (discount / 100)
        : inCurrency(currency, course.currency, discount, discountOtherRegion)
  return twoDecimals(collected(course, base - off, months))
}

/**
 * What another fee of the course comes to for a student who pays it in this currency. Like the course's own fee, the one
 * that a plan has stored is for the course's interval; it stands until the currency or the months are others.
 */
export function categoryFee(
  course: CourseRecord,
  { id, fee = 0, paymentType, feeCollectionInterval }: OtherFeeCategoryRecord,
  currency: string,
  months: number,
): number {
  const own = course.otherFeeCategories?.find((one) => sameId(one.id, id))
  if (!own) return fee
  const isAsStored = currency === course.currency && months === (feeCollectionInterval || 1)
  const amount = isAsStored ? fee : inCurrency(currency, course.currency, own.fee, own.priceOtherRegion)
  return roundDecimal(
    paymentType === ClassroomPaymentType.CUSTOM_PAYMENT
      ? forMonths(amount, own.feeCollectionInterval, months)
      : amount,
  )
}

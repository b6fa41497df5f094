/*
 * Holds the rules of the coupon form apart from its screen. couponValues turns a stored coupon, or
 * none, into editable values, couponChecks says what is wrong with them for a given course, and
 * couponBody turns them back into a request. The switches isLimited and isDated decide whether the
 * fields beside them are checked and sent.
 */
import { ClassroomPaymentType, CourseTypes, FeeDiscountTypes } from '@/core/common/enums'
import { getLanguage } from '@/core/common/words'
import type { CouponBody, CouponRecord } from '@/records/coupon'
import type { CourseRecord } from '@/records/course'
import type { OtherRegions } from '@/records/fee'
import { patterns, required } from '@/ui/form/patterns'
import type { Check } from '@/ui/form/useForm'
import type { Together } from '@/ui/form/useRecordForm'

/** Numbers are texts as typed. */
export interface CouponValues {
  name: string
  discount: string
  /**
   * One of FeeDiscountTypes; it decides whether the discount is a percentage or a sum.
   */
  type: number
  /** What an amount comes to in other currencies. */
  prices: OtherRegions
  isLimited: boolean
  maxClaims: string
  isDated: boolean
  /**
   * Empty while no day is chosen.
   */
  validUpto: string
}

/**
 * A stored maximum of 0 or none reads as unlimited with the text "0". Switching the limit on then
 * fails the check until a real number is typed. A new coupon starts as a percentage with empty
 * texts.
 */
export const couponValues = (coupon?: CouponRecord): CouponValues => ({
  name: coupon?.name ?? '',
  discount: coupon ? String(coupon.discount.discount) : '',
  type: coupon?.discount.type ?? FeeDiscountTypes.PERCENTAGE,
  prices: coupon?.discount.discountOtherRegion ?? {},
  isLimited: !!coupon?.maxClaims,
  maxClaims: coupon ? String(coupon.maxClaims ?? 0) : '',
  isDated: !!coupon?.validUpto,
  validUpto: coupon?.validUpto ?? '',
})

/**
 * Fields that depend on each other are grouped. The prices follow from the discount and its type,
 * so they are marked as derived, not typed.
 */
export const couponParts: Together<CouponValues>[] = [
  { typed: ['discount', 'type'], derived: ['prices'] },
  { typed: ['isLimited', 'maxClaims'] },
  { typed: ['isDated', 'validUpto'] },
]

/** An amount can't exceed what is paid at once; modules are paid one by one. */
const hasOneFee = ({ courseType, paymentType }: CourseRecord) =>
  courseType === CourseTypes.LIVE || paymentType === ClassroomPaymentType.ENTIRE_COURSE

/**
 * The order matters where the first failure is shown: an empty discount is reported as missing
 * before its pattern is tried.
 */
export const couponChecks = (course: CourseRecord): Check<CouponValues>[] => [
  { test: (values) => required(values, { name: 'Enter a coupon code', discount: 'Enter valid discount' }) },
  {
    // Trimmed as in couponBody, so what is checked is what is sent.
    test: ({ name }) => (patterns.coupon.test(name.trim()) ? null : { name: 'Enter a valid coupon code' }),
  },
  { test: ({ discount }) => (patterns.count.test(discount) ? null : { discount: 'Enter a valid amount' }) },
  {
    when: ({ type }) => type === FeeDiscountTypes.PERCENTAGE,
    test: ({ discount }) =>
      Number(discount) > 100 ? { discount: 'You cannot add a discount of more than 100%' } : null,
  },
  {
    when: ({ type }) => type === FeeDiscountTypes.AMOUNT && hasOneFee(course),
    // A missing fee counts as 0, so even an amount of 1 is refused. With a fee of 500, 500 passes
    // and 501 doesn't.
    test: ({ discount }) =>
      Number(discount) > Number(course.fee ?? 0)
        ? { discount: `You cannot add a discount of more than ${getLanguage().course_small} fee` }
        : null,
  },
  {
    when: ({ isLimited }) => isLimited,
    test: ({ maxClaims }) => (patterns.count.test(maxClaims) ? null : { maxClaims: 'Enter a valid number' }),
  },
  {
    // Without a day the coupon would never end.
    when: ({ isDated }) => isDated,
    test: ({ validUpto }) => (validUpto ? null : { validUpto: 'Select a date' }),
  },
]

/**
 * Prices in other currencies go along just for an amount; a percentage sends an empty object even
 * if prices are left over from before.
 */
export const couponBody = (values: CouponValues): CouponBody => ({
  name: values.name.trim(),
  discount: {
    discount: values.discount,
    type: values.type,
    discountOtherRegion: values.type === FeeDiscountTypes.AMOUNT ? values.prices : {},
  },
  limitClaim: values.isLimited,
  maxClaims: values.isLimited ? values.maxClaims : 0,
  validUpto: values.isDated ? values.validUpto : '',
})

import { ClassroomPaymentType, CourseTypes, FeeDiscountTypes } from '@/core/common/enums'
import { money } from '@/core/common/money'
import { getDateAndTime } from '@/core/common/times'
import { getLanguage } from '@/core/common/words'
import type { CourseRecord } from '@/records/course'
import type { FeeCalculationRecord, FeeDiscount, Taxes } from '@/records/fee'

export interface FeeLine {
  label: string
  /** Several stand below each other. */
  value: string | string[]
  /** What it would be without a reduction. */
  former?: string
}
export interface FeeBlock {
  title?: string
  lines: FeeLine[]
  /** What was left of the last invoice. */
  balance?: FeeLine[]
  total?: string
}

export const taxesOf = ({ cgst = 0, sgst = 0, igst = 0 }: Taxes = {}) => cgst + sgst + igst

/** The card provider takes no payment as small as this one. */
export const isTooSmall = ({ gateway, amount = 0, minChargeAmount = 0 }: FeeCalculationRecord) =>
  gateway === 'STRIPE' && amount < minChargeAmount

const reduction = ({ type, discount }: FeeDiscount, currency?: string) =>
  type === FeeDiscountTypes.AMOUNT ? money(discount, currency) : `${discount}%`

type Part = NonNullable<FeeCalculationRecord['feeCategories']>
const period = (from?: string, to?: string): FeeLine[] =>
  from ? [{ label: 'Time Period', value: [getDateAndTime(from), getDateAndTime(to)] }] : []

export function balanceOf({ balanceFeeInfo: left, balanceFeePayment }: Part): FeeLine[] | undefined {
  if (!left || balanceFeePayment) return undefined
  return [{ label: 'Amount', value: money(left.feeToCollect, left.currency) }, ...period(left.from, left.to)]
}

export const above0 = (label: string, amount: number | undefined, currency: string | undefined): FeeLine[] =>
  amount && amount > 0 ? [{ label, value: money(amount, currency) }] : []

function tuition(fee: FeeCalculationRecord, course?: CourseRecord, isTester?: boolean): FeeBlock[] {
  const { currency, feeCategories: part = {}, discountPercentage = 0, feeDiscount, extraFee = 0 } = fee
  const balance = balanceOf(part)
  if (!(part.fee! > 0) && !balance) return []
  const others = !!part.otherFeeCategories?.length
  const isLive = course?.courseType === CourseTypes.LIVE
  const price = fee.courseType === CourseTypes.LIVE ? `${getLanguage().course} Fee` : 'Price'
  const own = { type: fee.discountType ?? FeeDiscountTypes.AMOUNT, discount: discountPercentage }
  const hidesPeriod = isTester || fee.paymentType === ClassroomPaymentType.ONE_TIME
  return [
    {
      title: others ? 'Tuition Fee' : undefined,
      lines: [
        ...above0(others ? 'Fee' : price, part.fee, currency),
        ...(hidesPeriod ? [] : period(part.feeFrom, part.feeTo)),
        ...[own, feeDiscount].flatMap((one) =>
          one && one.discount > 0 ? [{ label: 'Discount', value: reduction(one, currency) }] : [],
        ),
        ...above0('Extra Fee', extraFee, currency),
        ...(extraFee > 0 ? [{ label: 'Description', value: fee.extraFeeDescription ?? '' }] : []),
        ...above0('GST', taxesOf(part.gst), currency),
      ],
      balance: isLive ? balance : undefined,
      total: isLive ? money(part.total, currency) : undefined,
    },
  ]
}

/** What a payment is made of, block by block. Who tries out the store's purchases gets a plain one. */
export function breakdown(fee: FeeCalculationRecord, course?: CourseRecord, isTester?: boolean): FeeBlock[] {
  const { currency, feeCategories, gst, otherCharges } = fee
  const others = isTester ? [] : (feeCategories?.otherFeeCategories ?? [])
  const rest = [
    ...(course?.courseType === CourseTypes.RECORDED ? above0('GST', taxesOf(gst), currency) : []),
    ...above0('Payment Gateway Charge', otherCharges, currency),
  ]
  return [
    ...tuition(fee, course, isTester),
    ...others.map((other) => ({
      title: other.category,
      lines: [
        ...above0('Fee', other.fee, currency),
        ...(other.paymentType === ClassroomPaymentType.ONE_TIME ? [] : period(other.feeFrom, other.feeTo)),
        ...above0('GST', taxesOf(other.gst), currency),
      ],
      balance: balanceOf(other),
      total: money(other.total, currency),
    })),
    ...(rest.length ? [{ lines: rest }] : []),
  ]
}

/** What the applied coupon takes off; undefined without one. */
export function couponOf(fee: FeeCalculationRecord, course?: CourseRecord) {
  const byModules = course?.paymentType === ClassroomPaymentType.MODULE_WISE
  const applied = byModules ? fee.lpFeeCalculateRes?.lPids?.[0]?.couponApplied : fee.couponApplied
  if (!applied) return undefined
  const { type, discount } = applied.discount
  return {
    name: applied.name,
    modules: byModules,
    saving:
      type === FeeDiscountTypes.AMOUNT
        ? `You Save ${money(discount, fee.currency, 'exact')}`
        : `${discount}% off`,
  }
}

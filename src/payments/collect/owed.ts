/*
 * Turns a calculated fee into the block of lines that shows what is owed on a course. The price
 * lines come first and depend on the kind of course; period, discount, extra fee and GST follow
 * where they apply. Only a live course gets a balance and a total, and only a live course can end
 * in undefined.
 */
import { ClassroomPaymentType, CourseTypes, FeeDiscountTypes } from '@/core/common/enums'
import { money } from '@/core/common/money'
import { getDateAndTime } from '@/core/common/times'
import { getLanguage } from '@/core/common/words'
import { discountOf } from '@/core/common/discount'
import { totalPrice } from '@/payments/modules/selection'
import { above0, balanceOf, taxesOf, type FeeBlock, type FeeLine } from '@/payments/road/breakdown'
import type { CourseRecord } from '@/records/course'
import type { FeeCalculationRecord } from '@/records/fee'
import type { ModuleFeeTreeRecord } from '@/records/learningPath'

/**
 * For a live course the plan fee is the price, and without one there is no line. Otherwise the
 * price is the course's fee or the sum of the modules, with the former price beside it when it
 * went down.
 */
function priceOf(fee: FeeCalculationRecord, course: CourseRecord, modules?: ModuleFeeTreeRecord): FeeLine[] {
  const { currency, feeCategories, planFee } = fee
  if (course.courseType === CourseTypes.LIVE) {
    const label = feeCategories?.otherFeeCategories?.length ? 'Tuition Fee' : `${getLanguage().course} Fee`
    return planFee ? [{ label, value: money(planFee, currency) }] : []
  }
  const whole = course.paymentType === ClassroomPaymentType.ENTIRE_COURSE
  const price = whole ? (course.fee ?? 0) : modules ? totalPrice(modules) : 0
  // A whole course has its discount taken off here; for modules the calculated total is used.
  // Modules of 500 with a total of 450 show 450 and the former 500, but with a total of 520 just
  // 500.
  const reduced = whole ? price - discountOf(price, fee.feeDiscount) : (fee.total ?? price)
  const shown = (amount: number) => money(amount, course.currency)
  // Taxes may make the total the larger one; they have a line of their own.
  if (reduced >= price) return [{ label: 'Price', value: shown(price) }]
  return [{ label: 'Price', value: shown(reduced), former: shown(price) }]
}

/** What a student owes on the course's own fee; undefined when that is nothing. */
export function owed(
  fee: FeeCalculationRecord,
  course: CourseRecord,
  modules?: ModuleFeeTreeRecord,
): FeeBlock | undefined {
  const { currency, feeCategories = {}, feeFrom, feeTo, discountPercentage = 0, extraFee = 0 } = fee
  const isLive = course.courseType === CourseTypes.LIVE
  const prices = priceOf(fee, course, modules)
  // Other fee categories keep the block even without a plan fee, as they are owed too.
  if (isLive && !fee.planFee && !feeCategories.otherFeeCategories?.length) return undefined
  // A one-time payment shows no period, even if the fee has dates.
  const hasPeriod = fee.paymentType !== ClassroomPaymentType.ONE_TIME
  // The discount is a percentage or an amount by its type: 10 reads as "10%" or as money.
  const isPercentage = fee.discountType === FeeDiscountTypes.PERCENTAGE
  return {
    title: feeCategories.balanceFeePayment ? 'Balance Fee to Pay' : 'Fee Details',
    lines: [
      ...prices,
      ...(hasPeriod && feeFrom ? [{ label: 'From', value: getDateAndTime(feeFrom) }] : []),
      ...(hasPeriod && feeTo ? [{ label: 'To', value: getDateAndTime(feeTo) }] : []),
      ...(discountPercentage > 0
        ? [
            {
              label: 'Discount',
              value: isPercentage ? `${discountPercentage}%` : money(discountPercentage, currency),
            },
          ]
        : []),
      ...above0('Extra Fee', extraFee, currency),
      ...(extraFee > 0 ? [{ label: 'Description', value: fee.extraFeeDescription || '-' }] : []),
      ...above0('GST', taxesOf(feeCategories.gst), currency),
    ],
    balance: isLive ? balanceOf(feeCategories) : undefined,
    total: isLive ? money(feeCategories.total, currency) : undefined,
  }
}

import type { FeeDiscount, OtherRegions } from '@/records/fee'
import { ClassroomPaymentType, CourseTypes, FeeDiscountTypes, LearningPathType } from './enums'
import { roundDecimal } from './money'
import type { CourseRecord } from '@/records/course'
import type { LearningPathItemRecord } from '@/records/learningPath'

type Item = Pick<LearningPathItemRecord, 'type' | 'price' | 'feeDiscount' | 'contents'>

/** What the modules of a learning path are cheaper by, taken together. */
export const modulesDiscount = (path: Item | null | undefined): number =>
  (path?.contents ?? []).reduce((sum, item) => {
    const { discount = 0, type } = item.feeDiscount ?? {}
    const own =
      discount > 0
        ? type === FeeDiscountTypes.PERCENTAGE
          ? (Number(item.price ?? 0) * discount) / 100
          : discount
        : 0
    return sum + own + (item.type === LearningPathType.LEARNING_PATH ? modulesDiscount(item) : 0)
  }, 0)

/** The lower price of a course in the catalogue, which shows none of 0. */
export function discountedFee(course: CourseRecord): number | undefined {
  const { fee = 0, feeDiscount, courseType, paymentType, learningPath } = course
  let amount = 0
  if (courseType === CourseTypes.LIVE || paymentType === ClassroomPaymentType.ENTIRE_COURSE) {
    const discount = feeDiscount?.discount ?? 0
    if (feeDiscount?.type === FeeDiscountTypes.PERCENTAGE) amount = fee - (fee * discount) / 100
    else if (feeDiscount?.type === FeeDiscountTypes.AMOUNT) amount = fee - discount
  } else amount = fee - modulesDiscount(learningPath)
  const rounded = roundDecimal(amount)
  return rounded > 0 && rounded !== fee ? rounded : undefined
}

/** What something is cheaper by. */
export function discountOf(price: number, feeDiscount?: Partial<FeeDiscount> | null): number {
  const { type, discount } = feeDiscount ?? {}
  if (!discount || discount < 0) return 0
  return type === FeeDiscountTypes.PERCENTAGE ? price * (discount / 100) : discount
}

/** Why the amounts that a discount comes to in other currencies can't be taken: none may exceed the price there. */
export function excessOf(discounts?: OtherRegions | null, prices?: OtherRegions | null): string | undefined {
  const over = Object.keys(discounts ?? {}).find(
    (code) => discounts![code]!.amount > (prices?.[code]?.amount ?? Infinity),
  )
  return over && `You cannot add a discount of more than ${over} ${prices![over]!.amount}`
}

/*
 * Works out what a person owes for a course. Amounts stay in rupees through the module prices,
 * coupon and percentages, and are converted and rounded only as they enter the result. reckonFor
 * feeds reckon from a request, and settle later relies on the outcome for the modules, the period
 * and the coupon.
 */
import type { Call } from '../kernel/call'
import { members } from '../kernel/members'
import { refuse } from '../kernel/refusal'
import type { World } from '../kernel/world'
import { coupons, type Coupon } from '../seed/coupons'
import { live, monthly, moduleWise, type Course } from '../seed/courses'
import type { Discount, LearningPathItem } from '../seed/learningPaths'
import type { Person } from '../seed/people'
import { rates } from './course'

const month = 30
const round = (amount: number) => Math.round(amount * 100) / 100
/**
 * Type 0 is a percentage and anything else a fixed amount; the result never drops below 0. From
 * 500, a discount of 10 leaves 450 or 490.
 */
const less = (price: number, { type, discount }: Discount) =>
  Math.max(0, price - (type === 0 ? (price * discount) / 100 : discount))

interface Chosen {
  id: number
  lPids: Chosen[]
}
/**
 * Flattens the chosen tree, parents first, leaving out the root's own id: a root holding 2, which
 * holds 3, gives [2, 3].
 */
const ids = ({ lPids }: Chosen): number[] => lPids.flatMap((one) => [one.id, ...ids(one)])

/** The modules of a path, each before its own. */
export const modulesOf = (item: LearningPathItem): LearningPathItem[] =>
  (item.contents ?? []).filter(({ type }) => type === 0).flatMap((one) => [one, ...modulesOf(one)])

function priceOf(course: Course, chosen: number[]): number {
  if (course.paymentType !== moduleWise) return less(course.fee, course.feeDiscount)
  // Only chosen modules without modules inside them are charged, so a parent chosen together with
  // its children is not paid twice.
  return modulesOf(course.learningPath!)
    .filter(({ id, contents }) => chosen.includes(id) && !contents?.some(({ type }) => type === 0))
    .reduce((sum, { price = 0, feeDiscount }) => sum + (feeDiscount ? less(price, feeDiscount) : price), 0)
}

function couponNamed(world: World, course: Course, name: string): Coupon {
  const found = coupons(world).find((one) => one.courseID === course.id && one.name === name)
  // Only the date part is compared, so a coupon still works on its last day.
  const isOver = found?.validUpto && found.validUpto < world.time().slice(0, 10)
  const isGone = found?.limitClaim && found.claims.length >= found.maxClaims
  return !found || isOver
    ? refuse(400, 'Invalid coupon code')
    : isGone
      ? refuse(400, 'Coupon limit reached')
      : found
}

/** What somebody owes for a course now: its price, the next month of a plan, or the modules that were chosen. */
export function reckon(
  world: World,
  user: Person,
  course: Course,
  couponCode = '',
  asked?: Chosen,
  wanted?: string | null,
) {
  if (user.noAddress) refuse(400, 'User address required')
  const currency = [wanted, user.currency].find((code) => code && Object.hasOwn(rates, code)) ?? 'INR'
  // Each part is rounded by itself, so the total adds up from exactly the amounts shown.
  const here = (amount: number) => round(amount * rates[currency]!)
  const plan = members(world).get('course', course.id, user.id)?.plan
  const modules = asked ? ids(asked) : []
  const price = priceOf(course, modules)
  const coupon = couponCode ? couponNamed(world, course, couponCode) : undefined
  const fee = coupon ? less(price, coupon.discount) : price
  const isLive = course.courseType === live
  // Live courses carry no tax. For a fee of 1000 in INR, a recorded course comes to 1000 + 90 + 90
  // + 20 = 1200, and a live one to 1020.
  const gst = { cgst: here(isLive ? 0 : fee * 0.09), sgst: here(isLive ? 0 : fee * 0.09), igst: 0 }
  const otherCharges = here(fee * 0.02)
  const total = round(here(fee) + gst.cgst + gst.sgst + otherCharges)
  // The first fee pays from the day on which the plan begins.
  const paid = plan && [plan.planStart, plan.planExpiry].toSorted().at(-1)
  // A renewal continues from the later of the plan's start and expiry, so paying early loses no
  // days.
  const from = paid ? new Date(`${paid}Z`).getTime() : world.now().getTime()
  // world.time takes an offset from now, hence the subtraction.
  const at = (days: number) => world.time(from + days * 86_400_000 - world.now().getTime())
  const period = course.paymentType === monthly ? { feeFrom: at(0), feeTo: at(month) } : {}
  // A fixed discount is money and gets converted; a percentage stays as it is.
  const couponApplied = coupon && {
    name: coupon.name,
    discount: {
      ...coupon.discount,
      discount: coupon.discount.type ? here(coupon.discount.discount) : coupon.discount.discount,
    },
  }
  // A total of 0 skips the payment gateway altogether.
  return {
    gateway: total === 0 ? 'SKIP_GATEWAY' : (course.gateway ?? 'RAZORPAY'),
    currency,
    courseType: course.courseType,
    paymentType: course.paymentType,
    ...period,
    planFee: here(price),
    fee: here(fee),
    amount: total,
    minChargeAmount: here(40),
    gst,
    otherCharges,
    total,
    couponApplied,
    lpFeeCalculateRes: { lPids: modules.map((id) => ({ id, couponApplied })) },
    feeCategories: { fee: here(fee), ...period, total: here(fee), otherFeeCategories: [] },
    modules,
  }
}

/** The fee that a request asks about. */
export const reckonFor = (call: Call, course: Course, user = call.user) => {
  const { couponCode, lpFeeReq, lpFeeCalculateReq } = (call.body ?? {}) as Record<string, unknown>
  // A coupon code that is not a string counts as none instead of being refused.
  return reckon(
    call.world,
    user,
    course,
    typeof couponCode === 'string' ? couponCode : '',
    (lpFeeReq ?? lpFeeCalculateReq) as Chosen | undefined,
    call.query.get('currency'),
  )
}
export type Reckoned = ReturnType<typeof reckon>

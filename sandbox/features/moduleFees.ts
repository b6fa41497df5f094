/*
 * Sets the prices of the modules of a course and derives the course's own fee from them. Both
 * routes lead to save, which checks role and draft state, has priced write the sent fees into a
 * copy of the learning path, and then adds up what soldIn finds there. The totals must be taken
 * after the new path is stored, or they would show the old prices.
 */
import type { Call } from '../kernel/call'
import { needRole } from '../kernel/members'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { courses, moduleWise } from '../seed/courses'
import type { LearningPathItem } from '../seed/learningPaths'
import { rates, tellCourse, viewCourse } from '../shared/course'

/** A module of the fees that somebody sent; amounts are texts where they were typed. */
interface Sent {
  id: number
  currency: string
  price: number | string
  feeDiscount?: { type: 0 | 1; discount: number | string }
  priceOtherRegion?: object | null
  lPids: Sent[]
}

/**
 * Rates count units of a currency per rupee, so this divides, then rounds to two decimals: 10 at a
 * rate of 0.0125 gives 80000, and 800 in the end.
 */
const inRupees = (amount: number, currency: string) =>
  Math.round((amount * 100) / (rates[currency] ?? refuse(400, 'Currency not supported'))) / 100

function feeOf({ price: typed, currency, feeDiscount, priceOtherRegion }: Sent) {
  const price = Number(typed)
  const { type, discount: off } = feeDiscount ?? { type: 0, discount: 0 }
  const discount = Number(off)
  // Negated so that NaN, from a text that is no number, is refused too.
  if (!(price > 0)) refuse(400, 'Invalid fee')
  // Type 1 is an amount up to the price, type 0 a percentage up to 100. The check comes before
  // conversion, while both are in the same currency.
  if (!(discount >= 0 && discount <= (type ? price : 100))) refuse(400, 'Invalid discount')
  return {
    price: inRupees(price, currency),
    feeDiscount: { type, discount: type ? inRupees(discount, currency) : discount },
    priceOtherRegion,
  }
}

/** The path with the new fees; modules that hold others have none of their own. */
const priced = (item: LearningPathItem, sent: readonly Sent[]): LearningPathItem => ({
  ...item,
  contents: item.contents?.map((one) => {
    const fees = sent.find(({ id }) => id === one.id)
    if (!fees) return one
    // When modules are sent inside this one, the fees go down to them and its own sent price is
    // ignored.
    return fees.lPids.length ? priced(one, fees.lPids) : { ...one, ...feeOf(fees) }
  }),
})

/** The published modules that have a price of their own. */
const soldIn = ({ contents = [] }: LearningPathItem): LearningPathItem[] =>
  contents
    .filter(({ type, unPublished }) => type === 0 && !unPublished)
    .flatMap((one) => (one.contents?.some(({ type }) => type === 0) ? soldIn(one) : one))

/**
 * A price of 500 with a type 0 discount of 20 saves 100; type 1 is the saving itself.
 */
const savingOf = ({ price = 0, feeDiscount }: LearningPathItem) =>
  !feeDiscount ? 0 : feeDiscount.type ? feeDiscount.discount : (price * feeDiscount.discount) / 100

function save(call: Call, id: number, isDraft: boolean) {
  needRole(call, 'course', id, 'ADMIN', 'OWNER')
  const course = courses(call.world).need(id, 'Course not found')
  const { learningPath, paymentType, draft = false } = course
  if (!learningPath || paymentType !== moduleWise || draft !== isDraft) return refuse(400, 'Bad Request')
  course.learningPath = priced(learningPath, call.field('lPids') as Sent[])
  const sold = soldIn(course.learningPath)
  course.fee = sold.reduce((sum, { price = 0 }) => sum + price, 0)
  // Stored as an amount, since percentages of different prices cannot be added: 500 at 20 percent
  // and 300 with 50 off give a fee of 800 and a discount of 150.
  course.feeDiscount = { type: 1, discount: sold.reduce((sum, one) => sum + savingOf(one), 0) }
  tellCourse(call.world, course)
  return viewCourse(call.world, course, call.user, call.query.get('currency'))
}

service('classroom-service', {
  'POST /v1/course/:id/fee': (call, { id }) => save(call, id, true),
  'POST /v1/course/:id/published/fee': (call, { id }) => save(call, id, false),
})

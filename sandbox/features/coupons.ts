/*
 * Manages the coupon codes of paid courses and converts a price into the other supported
 * currencies. The coupon routes first pass a check on the caller's role and on the course having a
 * fee, and routes for a single coupon then confirm that it belongs to the course in the address.
 * Creating and updating share one reader for the form, whose result is merged into the stored
 * record.
 */
import type { Call } from '../kernel/call'
import { needRole } from '../kernel/members'
import { page } from '../kernel/paging'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import type { World } from '../kernel/world'
import { coupons, type Coupon } from '../seed/coupons'
import { courses, free } from '../seed/courses'
import { rates } from '../shared/course'
import { viewContact, viewPerson } from '../shared/people'

/**
 * The claims themselves are replaced by their number; the people behind them come from the claims
 * route.
 */
function view(world: World, coupon: Coupon) {
  const { by, time, claims, ...fields } = coupon
  return {
    ...fields,
    noOfClaims: claims.length,
    lastUpdatedUser: viewPerson(world, by),
    lastUpdatedTime: time,
  }
}

const manage = (call: Call, id: number) => {
  needRole(call, 'course', id, 'ADMIN', 'OWNER')
  const course = courses(call.world).need(id, 'Course not found')
  if (course.paymentPlan === free) refuse(400, 'The course is free')
  return course
}

/**
 * A coupon of another course is reported as not found, so a role in one course gives no reach into
 * the coupons of another.
 */
function find(call: Call, { id, coupon }: { id: number; coupon: number }): Coupon {
  manage(call, id)
  const found = coupons(call.world).need(coupon, 'Coupon not found')
  return found.courseID === id ? found : refuse(404, 'Coupon not found')
}

/**
 * Accepts whole numbers from 1 up without leading zeros: "12" gives 12, while "0", "07" and "1.5"
 * are refused.
 */
const count = (value: unknown) =>
  /^[1-9]\d*$/.test(String(value)) ? Number(value) : refuse(400, 'Invalid number')

function typed(call: Call, courseID: number, id?: number) {
  const name = call.text('name')
  // Names are unique within a course, not across courses. An update passes its own id, so keeping
  // the name is no clash; a new coupon has no id to pass, so any match is refused.
  const taken = coupons(call.world).find((one) => one.courseID === courseID && one.name === name)
  if (taken && taken.id !== id) refuse(400, 'Coupon code already exists')
  const { type, discount, discountOtherRegion } = call.field('discount') as Coupon['discount']
  const amount = count(discount)
  // Type 0 is capped at 100; other types have no upper limit here.
  if (type === 0 && amount > 100) refuse(400, 'Invalid discount')
  return {
    name,
    discount: { type, discount: amount, discountOtherRegion },
    limitClaim: call.field('limitClaim') === true,
    maxClaims: call.field('limitClaim') ? count(call.field('maxClaims')) : 0,
    validUpto: call.note('validUpto'),
    by: call.user.id,
    time: call.world.time(),
  }
}

service('classroom-service', {
  'GET /v1/course/:id/coupon-code': (call, { id }) => {
    manage(call, id)
    const own = coupons(call.world).where(({ courseID }) => courseID === id)
    return { body: own.map((coupon) => view(call.world, coupon)) }
  },
  'POST /v1/course/:id/coupon-code': (call, { id }) => {
    manage(call, id)
    const coupon = { id: call.world.newId(), courseID: id, claims: [], ...typed(call, id) }
    return view(call.world, coupons(call.world).add(coupon))
  },
  'PUT /v1/course/:id/coupon-code/:coupon': (call, at) => {
    const coupon = find(call, at)
    // typed runs before the assignment, so a refused form leaves the stored coupon as it was. Its
    // result has no id, courseID or claims, so these survive an update.
    return view(call.world, Object.assign(coupon, typed(call, at.id, coupon.id)))
  },
  'DELETE /v1/course/:id/coupon-code/:coupon': (call, at) => {
    coupons(call.world).delete(find(call, at).id)
    return { message: 'Deleted successfully' }
  },
  'GET /v1/course/:id/coupon-code/:coupon/claims/:index/:size': (call, { index, size, ...at }) =>
    page(find(call, at).claims, { index, size }, (user) => viewContact(call.world, user)),

  'POST /v1/enterprise/{enterprise}/price/otherRegion': (call) => {
    // Rates are relative to one common base, so dividing by the source rate and multiplying by the
    // target rate converts. With rates 1 and 0.012, an amount of 500 gives 6; results are rounded
    // to two decimals.
    const from = rates[call.text('currency')] ?? refuse(400, 'Currency not supported')
    const amount = count(call.field('amount'))
    return Object.fromEntries(
      Object.entries(rates)
        .filter(([code]) => code !== call.field('currency'))
        .map(([code, rate]) => [code, { amount: Math.round((amount * rate * 100) / from) / 100 }]),
    )
  },
})

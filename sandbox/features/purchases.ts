import type { Call } from '../kernel/call'
import { members } from '../kernel/members'
import { onCardPaid } from '../kernel/outside'
import { tell } from '../kernel/realtime'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { perWorld } from '../kernel/world'
import { coupons } from '../seed/coupons'
import { courses, free, monthly, type Course } from '../seed/courses'
import { payments } from '../seed/payments'
import { tellCourse, viewCourse } from '../shared/course'
import { enrol, tellStudent } from '../shared/courseStudents'
import { reckon, reckonFor, type Reckoned } from '../shared/fees'
import { viewPayment } from '../shared/payments'

interface Order {
  course: Course
  fee: Reckoned
}
const orders = perWorld(() => new Map<string, Order>())

function sold(call: Call, id: number): Course {
  const course = courses(call.world).need(id, 'Course not found')
  const member = members(call.world).get('course', id, call.user.id)
  if (course.paymentPlan === free) refuse(400, 'The course is free')
  if (member && member.role !== 'FOLLOWER') refuse(400, 'Already a member')
  if (!member && course.stopEnrolling) refuse(400, 'No new students are allowed')
  return course
}

/** The student belongs to the course, paid for as long as the fee covers. */
function settle(call: Call, { course, fee }: Order, gateway: string) {
  const { world, user } = call
  enrol(world, course, [user.id])
  const member = members(world).get('course', course.id, user.id)!
  const years = (count: number) => world.daysAgo(-365 * count)
  member.plan = {
    ...member.plan,
    planStart: member.plan?.planStart ?? world.time(),
    planExpiry: (course.paymentType === monthly && fee.feeTo) || years(5),
    disableAccess: undefined,
  }
  member.modules = [...(member.modules ?? []), ...fee.modules]
  const coupon = coupons(world).find(
    ({ courseID, name }) => courseID === course.id && name === fee.couponApplied?.name,
  )
  coupon?.claims.push(user.id)
  if (fee.total > 0) {
    const payment = payments(world).add({
      id: world.newId(),
      user: user.id,
      courseID: course.id,
      paidAmount: fee.total,
      currency: fee.currency,
      gateway,
      paymentMode: gateway === 'stripe' ? 'Card' : 'UPI',
      feeFrom: fee.feeFrom,
      feeTo: fee.feeTo,
      time: world.time(),
    })
    const staff = members(world)
      .in('course', course.id)
      .filter(({ role }) => role === 'ADMIN' || role === 'OWNER')
    tell(
      world,
      staff.map((one) => one.user),
      'course_payment',
      () => ({ courseID: course.id, payment: viewPayment(world, payment) }),
    )
  }
  tellStudent(world, course, user.id)
  tellCourse(world, course, [user.id])
  return viewCourse(world, course, user, call.query.get('currency'))
}

const due = (call: Call) =>
  members(call.world)
    .of('course', call.user.id)
    .flatMap(({ of, role, plan }) => {
      const course = courses(call.world).get(of)
      const soon = call.world.time(5 * 86_400_000)
      if (!course || role !== 'FOLLOWER' || !plan || plan.planExpiry > soon || !course.fee) return []
      return [{ course, plan }]
    })
/** What is owed can be seen without an address; only paying needs one. */
const owed = (call: Call, course: Course) => reckon(call.world, { ...call.user, noAddress: false }, course)

service('classroom-service', {
  'POST /v3/course/:id/payments/fee/calculate': (call, { id }) => reckonFor(call, sold(call, id)),
  'POST /v1/course/:id/payments/razorpay/order': (call, { id }) => {
    const course = sold(call, id)
    const fee = reckonFor(call, course)
    const orderID = `order_${call.world.newId()}`
    orders(call.world).set(orderID, { course, fee })
    // The gateway counts in the smallest coin.
    return { orderID, amount: Math.round(fee.total * 100), currency: fee.currency }
  },
  'POST /v1/enterprise/{enterprise}/payments/verify': (call) => {
    const id = call.text('order_id')
    const order = orders(call.world).get(id) ?? refuse(404, 'Order not found')
    if (call.text('razorpay_signature') !== `${id}|${call.text('razorpay_payment_id')}`) {
      refuse(400, 'The payment could not be verified')
    }
    orders(call.world).delete(id)
    settle(call, order, 'razorpay')
    return { paymentStatus: 'success' }
  },
  'POST /v1/course/:id/payments/join': (call, { id }) => {
    const course = sold(call, id)
    const fee = reckonFor(call, course)
    if (fee.gateway !== 'SKIP_GATEWAY') refuse(400, 'Payment required')
    return settle(call, { course, fee }, 'none')
  },
  'POST /v1/payments/course/:id/stripe/payment_intent': (call, { id }) => {
    const course = sold(call, id)
    const fee = reckonFor(call, course)
    const method = call.text('paymentMethodId')
    if (!method.startsWith('pm_')) refuse(400, 'Unknown payment method')
    const clientSecret = `pi_${call.world.newId()}`
    onCardPaid(call.world, clientSecret, () => settle(call, { course, fee }, 'stripe'))
    return { clientSecret }
  },

  'GET /v1/enterprise/{enterprise}/course/due/all': (call) =>
    due(call).map(({ course, plan }) => ({
      ...viewCourse(call.world, course, call.user),
      dueDate: plan.planExpiry,
      dueDetails: owed(call, course),
    })),
  'GET /v1/enterprise/{enterprise}/course/due/all/total': (call) => {
    const fees = due(call).map(({ course }) => owed(call, course))
    return { amount: fees.reduce((sum, { total }) => sum + total, 0), currency: fees[0]?.currency ?? 'INR' }
  },
})

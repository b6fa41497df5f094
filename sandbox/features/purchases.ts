/*
 * Sells courses and shows what has been or has to be paid. Each way to pay starts with sold, which
 * decides whether the caller may buy the course, and reckonFor, which works out the fee; settle
 * then completes the purchase. An order waits in the orders map until it is verified, a card
 * payment waits in a callback, and a purchase that needs no gateway is settled at once. The
 * remaining routes list fees that are due and past payments, and make a receipt.
 */
import type { Call } from '../kernel/call'
import { members, needRole } from '../kernel/members'
import { onCardPaid } from '../kernel/outside'
import { page } from '../kernel/paging'
import { refuse } from '../kernel/refusal'
import { pdfReport } from '../kernel/report'
import { service } from '../kernel/router'
import { perWorld } from '../kernel/world'
import { courses, free, moduleWise, type Course } from '../seed/courses'
import { payments } from '../seed/payments'
import { viewCourse } from '../shared/course'
import { settle, type Order } from '../shared/enrolment'
import { viewPayment } from '../shared/payments'
import { nameOf } from '../shared/people'
import { reckon, reckonFor } from '../shared/fees'

/**
 * Orders that were placed but not yet verified, by order id.
 */
const orders = perWorld(() => new Map<string, Order>())

/**
 * Gives the course if the caller may pay for it. A FOLLOWER passes and can pay again, even when
 * the course has stopped enrolling, since that only keeps out people who are not members yet.
 * Members with another role are refused.
 */
function sold(call: Call, id: number): Course {
  const course = courses(call.world).need(id, 'Course not found')
  const member = members(call.world).get('course', id, call.user.id)
  if (course.paymentPlan === free) refuse(400, 'The course is free')
  if (member && member.role !== 'FOLLOWER') refuse(400, 'Already a member')
  if (!member && course.stopEnrolling) refuse(400, 'No new students are allowed')
  return course
}

const due = (call: Call) =>
  members(call.world)
    .of('course', call.user.id)
    .flatMap(({ of, role, plan }) => {
      const course = courses(call.world).get(of)
      // Five days from now, as 86,400,000 is a day in milliseconds. A plan that ends in three days
      // is due and one that ends in six is not; one that has already run out is due as well.
      const soon = call.world.time(5 * 86_400_000)
      if (!course || role !== 'FOLLOWER' || !plan || plan.planExpiry > soon || !course.fee) return []
      // Modules are bought once.
      if (course.paymentType === moduleWise) return []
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
    // Keeps the fee reckoned now, so verifying settles the amount the buyer was shown. The amount
    // sent out is rounded because 19.99 * 100 comes to slightly less than 1999 in floating point.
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
    // Removed before it is settled, so sending the same order again gives 404 and does not settle
    // it twice. A failed check above leaves the order in place for another try.
    orders(call.world).delete(id)
    settle(call, order, 'razorpay')
    return { paymentStatus: 'success' }
  },
  'POST /v1/course/:id/payments/join': (call, { id }) => {
    const course = sold(call, id)
    const fee = reckonFor(call, course)
    // Joining without payment works only if the reckoned fee says that no gateway is needed.
    if (fee.gateway !== 'SKIP_GATEWAY') refuse(400, 'Payment required')
    return settle(call, { course, fee }, 'none')
  },
  'POST /v1/payments/course/:id/stripe/payment_intent': (call, { id }) => {
    const course = sold(call, id)
    const fee = reckonFor(call, course)
    const method = call.text('paymentMethodId')
    if (!method.startsWith('pm_')) refuse(400, 'Unknown payment method')
    const clientSecret = `pi_${call.world.newId()}`
    // Nothing is settled yet: the response goes out first, and settle runs when the callback is
    // called, with the course and fee reckoned here.
    onCardPaid(call.world, clientSecret, () => settle(call, { course, fee }, 'stripe'))
    return { clientSecret }
  },

  // What Apple's store sells: an iPhone asks before it offers to pay.
  'GET /v1/enterprise/{enterprise}/payments/appstore/product': () => ({ ios: ['org.example.maths'] }),

  'GET /v1/enterprise/{enterprise}/course/due/all': (call) =>
    due(call).map(({ course, plan }) => ({
      ...viewCourse(call.world, course, call.user),
      dueDate: plan.planExpiry,
      dueDetails: owed(call, course),
    })),
  'GET /v1/enterprise/{enterprise}/course/due/all/total': (call) => {
    const fees = due(call).map(({ course }) => owed(call, course))
    // With nothing due this gives 0 and INR; otherwise the currency is that of the first fee.
    return { amount: fees.reduce((sum, { total }) => sum + total, 0), currency: fees[0]?.currency ?? 'INR' }
  },

  'GET /v2/course/:id/payments/:index/:size': (call, { id, ...at }) => {
    const { role } = needRole(call, 'course', id)
    const isStudent = role === 'FOLLOWER'
    // Year 2024 and Month 3 give 2024-03, which is compared with the start of each payment's time.
    // It applies only to staff: a student gets their own payments from all months.
    const month = `${call.query.get('Year')}-${call.query.get('Month')?.padStart(2, '0')}`
    const found = payments(call.world)
      .where(
        ({ courseID, user, time }) =>
          courseID === id && (isStudent ? user === call.user.id : time.startsWith(month)),
      )
      .toSorted((a, b) => b.time.localeCompare(a.time))
    return page(found, at, (payment) => viewPayment(call.world, payment))
  },
  'POST /v1/course/:id/student/:student/payment/receipt/pdf': (call, { id, student }) => {
    const { role } = needRole(call, 'course', id)
    // A student can get only their own receipt, while other roles can make one for any student id.
    if (role === 'FOLLOWER' && student !== call.user.id) refuse(403, 'Access denied')
    const { name } = courses(call.world).need(id, 'Course not found')
    return pdfReport('Receipt', [
      `${nameOf(call.world, student)} has paid ${call.text('currency')} ${String(call.field('amountPaid'))} for ${name}.`,
      `Order: ${call.text('orderID')}`,
      `Received on ${call.text('created_at').slice(0, 10)}`,
    ])
  },
})

/*
 * Lets the staff of a course set a student's fee plan, see what is owed and record fees collected
 * offline. These requests begin with `student`, which checks the role of the caller and gathers
 * the course, the membership and the person. It returns `fee` as a function, so the reckoning is
 * done just where it is wanted. The payment history checks access by itself, because students may
 * read their own.
 */
import type { Call } from '../kernel/call'
import { day, stamp } from '../kernel/clock'
import { members, needRole } from '../kernel/members'
import { page } from '../kernel/paging'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { courses } from '../seed/courses'
import { payments } from '../seed/payments'
import { people } from '../seed/people'
import { tellStudent, viewStudent } from '../shared/courseStudents'
import { settle } from '../shared/enrolment'
import { reckonFor } from '../shared/fees'
import { viewPayment } from '../shared/payments'

/** A student of a course, as its staff manage the fees. */
function student(call: Call, id: number, user: number) {
  needRole(call, 'course', id, 'ADMIN', 'OWNER', 'COURSE_MANAGER')
  const course = courses(call.world).need(id, 'Course not found')
  const member = members(call.world).get('course', id, user)
  // Looks at the role alone, so an archived student can still be given a plan or pay a fee.
  if (member?.role !== 'FOLLOWER') return refuse(404, 'Student not found')
  // A copy, so that setting `noAddress` does not touch the stored person.
  const person = { ...people(call.world).need(user, 'User not found'), noAddress: false }
  return { course, member, fee: () => reckonFor(call, course, person), person }
}

/**
 * Accepts numbers sent as text. What turns into NaN or is infinite gets a 400 and does not reach
 * the sums.
 */
const amount = (value: unknown) =>
  Number.isFinite(Number(value)) ? Number(value) : refuse(400, 'Invalid amount')

service('classroom-service', {
  'POST /v1/course/:id/subscriber/:user/plan': (call, { id, user }) => {
    const { course, member } = student(call, id, user)
    const sent = call.body as Record<string, unknown>
    const [start, end] = [call.text('planStart'), call.text('planEnd')]
    // Compares the two as text, which follows the calendar when both are written year first in the
    // same form. Equal days pass and make a plan of one day.
    if (start > end) refuse(400, 'Invalid plan')
    // A first plan counts as paid until one second before this moment, so `feeState` calls it due
    // as soon as it begins. A later edit keeps the `planExpiry` already reached, and with it what
    // was paid. The end is pushed on by a day less a second: one that reads as midnight becomes
    // 23:59:59 of the same day.
    const begin = call.when(start).getTime()
    const access = sent.disableAccess as { nextDisableTime?: string }
    member.plan = {
      ...sent,
      // Days are those of the device that names them.
      planStart: stamp(begin),
      planEnd: stamp(call.when(end).getTime() + day - 1000),
      // Nothing has been paid for a plan that begins.
      planExpiry: member.plan?.planExpiry ?? stamp(begin - 1000),
      disableAccess: { ...access, nextDisableTime: access.nextDisableTime ?? '' },
    }
    tellStudent(call.world, course, user)
    return member.plan
  },
  'POST /v2/payments/course/:id/subscriber/:user/fee/calculate/direct': (call, { id, user }) => {
    const { member, fee } = student(call, id, user)
    // `gateway` and `otherCharges` are left out of the answer, and the charges come off the total:
    // 1030 with charges of 30 is shown as 1000.
    const { gateway: _, otherCharges, total, ...owed } = fee()
    return {
      ...owed,
      total: total - otherCharges,
      feeCategories: { ...owed.feeCategories, planExpiry: member.plan?.planExpiry },
    }
  },
  'POST /v1/course/:id/subscriber/:user/fee/calculate/direct/amountToPay': (call, { id, user }) => {
    const { fee } = student(call, id, user)
    const { currency, gst, feeCategories } = fee()
    const collected = amount(call.field('feeCollected'))
    // Of a fee of 1000 with 800 collected, 200 remain. They are reported as written off if the
    // caller asks for that, and otherwise as 0.
    const rest = feeCategories.total - collected
    return { currency, gst, total: collected, writeOffAmount: call.field('writeOff') ? rest : 0 }
  },
  'POST /v1/course/:id/fee/collect': (call, { id }) => collect(call, id),
  'POST /v2/course/:id/fee/collect': (call, { id }) => collect(call, id),
  'GET /v3/payments/course/:id/student/:user/fee/all/:index/:size': (call, { id, user, ...at }) => {
    // Students read their own payments without a role check. An ANALYST may read here but cannot
    // collect or set plans.
    if (user !== call.user.id) needRole(call, 'course', id, 'ADMIN', 'OWNER', 'COURSE_MANAGER', 'ANALYST')
    const found = payments(call.world).where((one) => one.courseID === id && one.user === user)
    return page(
      found.toSorted((a, b) => b.time.localeCompare(a.time)),
      at,
      (payment) => viewPayment(call.world, payment),
    )
  },
})

function collect(call: Call, id: number) {
  const user = Number(call.field('userID'))
  const { course, fee, person } = student(call, id, user)
  const total = amount(call.field('feeCollected'))
  // The sum actually collected replaces the reckoned total, while the other parts of the fee stay
  // as reckoned.
  settle(call, { course, fee: { ...fee(), total } }, 'offline', person)
  return viewStudent(call.world, course, user)
}

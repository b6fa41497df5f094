/*
 * Completes an order: it enrols the student, extends the plan, hands over modules, claims the
 * coupon and records the payment. Enrolment comes first because the plan is written onto the
 * membership, and the messages come last so that they carry the finished state.
 */
import type { Call } from '../kernel/call'
import { members } from '../kernel/members'
import { tell } from '../kernel/realtime'
import { coupons } from '../seed/coupons'
import { monthly, type Course } from '../seed/courses'
import { payments } from '../seed/payments'
import { tellCourse, viewCourse } from './course'
import { enrol, tellStudent } from './courseStudents'
import type { Reckoned } from './fees'
import { viewPayment } from './payments'

export interface Order {
  course: Course
  fee: Reckoned
}
/**
 * A gateway that is not listed here is recorded as UPI.
 */
const modes: Record<string, string | undefined> = { stripe: 'Card', offline: 'By Cash' }

/** The student belongs to the course, paid for as long as the fee covers. */
export function settle(call: Call, { course, fee }: Order, gateway: string, user = call.user) {
  const { world } = call
  enrol(world, course, [user.id])
  // The assertion holds because enrol has just added whoever was not yet a member.
  const member = members(world).get('course', course.id, user.id)!
  // A negative count of days reaches forward: 5 gives daysAgo(-1825).
  const years = (count: number) => world.daysAgo(-365 * count)
  // A renewal keeps the first planStart, and clearing disableAccess lets the student into the
  // classrooms again.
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
  // An order that costs nothing leaves no payment and sends the staff no payment message.
  if (fee.total > 0) {
    const payment = payments(world).add({
      id: world.newId(),
      user: user.id,
      courseID: course.id,
      paidAmount: fee.total,
      currency: fee.currency,
      gateway,
      paymentMode: modes[gateway] ?? 'UPI',
      offline: gateway === 'offline',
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
  // For a new student enrol has already sent a message, but before the plan and modules were set.
  tellStudent(world, course, user.id)
  tellCourse(world, course, [user.id])
  return viewCourse(world, course, user, call.query.get('currency'))
}

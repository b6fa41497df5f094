import { members } from '../kernel/members'
import { table } from '../kernel/table'
import { courses, free } from './courses'

/** One fee that a student has paid for a course. */
export interface Payment {
  id: number
  user: number
  courseID: number
  /** In the currency that it was paid in. */
  paidAmount: number
  currency: string
  gateway: string
  paymentMode: string
  offline?: boolean
  feeFrom?: string
  feeTo?: string
  time: string
}

/** The last three months of everybody's fees. */
export const payments = table<Payment>((world) =>
  courses(world)
    .where(({ paymentPlan, draft, fee }) => paymentPlan !== free && !draft && fee > 0)
    .flatMap((course) =>
      members(world)
        .in('course', course.id)
        .filter(({ role, plan }) => role === 'FOLLOWER' && plan)
        .flatMap(({ user, plan }) =>
          // Whoever joined since has paid nothing before.
          (plan!.planStart > world.daysAgo(75) ? [] : course.paymentType === 0 ? [75, 45, 15] : [60]).map(
            (days, at) => ({
              id: course.id * 10_000 + (user % 1000) * 10 + at,
              user,
              courseID: course.id,
              paidAmount: course.fee,
              currency: 'INR',
              gateway: (user + at) % 4 ? 'razorpay' : 'offline',
              paymentMode: (user + at) % 4 ? 'UPI' : 'By Cash',
              offline: (user + at) % 4 === 0,
              feeFrom: world.daysAgo(days + 5),
              feeTo: world.daysAgo(days - 25),
              time: world.daysAgo(days, user),
            }),
          ),
        ),
    ),
)

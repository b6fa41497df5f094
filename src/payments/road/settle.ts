import { getCourseById } from '@/api/courses'
import { observables } from '@/core/hubs/observables'
import { deliver } from '@/core/services/attempt'
import { retryDelay } from '@/core/services/failure'
import { sessionNumber } from '@/core/user/session'
import { paidModules } from '@/payments/modules/selection'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import { isUnderWay, whileBusy } from './underWay'

/** What a payment changes of a course; recorded ones have no plan that could tell. */
export const paidState = ({ role, plan, learningPath }: CourseRecord) =>
  JSON.stringify([role, plan?.planExpiry, learningPath && paidModules(learningPath)])

/** Everybody who shows the course gets it as it now is. */
export function announce(course: CourseRecord) {
  if (course.plan) observables.triggerPaymentPlanUpdateObservable({ id: course.id, paymentPlan: course.plan })
  observables.triggerCourseObservable({ delete: false, course })
}

/** The services enrol in their own time; so often it is looked for. */
const looks = 12
/** After these it is looked for ever half a minute, a quarter of an hour in all. */
export const longLooks = looks + 28

/**
 * Reads a course until it shows more than `before`, and tells everybody; resolves with whether it does. The
 * payer's buttons stay busy meanwhile: nobody may be led to pay again.
 */
export async function settle(id: Id, before: string, times = looks): Promise<boolean> {
  const session = sessionNumber
  for (let look = 1; ; look++) {
    const course = await deliver(() => getCourseById(id), 3)
    if (session !== sessionNumber) return false
    if (course) announce(course)
    if (course && paidState(course) !== before) return true
    if (look >= times) return false
    await new Promise((resolve) => setTimeout(resolve, look < looks ? retryDelay : 30_000))
    if (session !== sessionNumber) return false
  }
}

/** The same for a payment of an earlier run, which nobody has locked the course for. */
export const settleLocked = async (id: Id, before: string, times?: number): Promise<boolean> =>
  isUnderWay(id) ? settle(id, before, times) : !!(await whileBusy(id, () => settle(id, before, times)))

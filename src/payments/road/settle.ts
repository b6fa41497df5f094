import { getCourseById } from '@/api/courses'
import { CourseRole } from '@/core/common/enums'
import { serverTime } from '@/core/common/times'
import { showToast } from '@/core/common/toast'
import { observables } from '@/core/hubs/observables'
import { deliver } from '@/core/services/attempt'
import { retryDelay } from '@/core/services/failure'
import { sessionNumber } from '@/core/user/session'
import { paidModules } from '@/payments/modules/selection'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { isUnderWay, whileBusy } from './underWay'

/** What has been bought of a recorded course, which has no plan that could tell: all of it, or modules. */
const boughtOf = (path: LearningPathItemRecord) => [...(path.paid ? [path.id] : []), ...paidModules(path)]

/** What a payment changes of a course. */
export const paidState = ({ role, plan, learningPath }: CourseRecord) =>
  JSON.stringify([role, plan?.planExpiry, learningPath && boughtOf(learningPath)])

type Paid = Pick<CourseRecord, 'role' | 'learningPath'> & { plan?: CourseRecord['plan'] | null }

/** Until when the fee is paid; a plan that nobody has paid yet ends before it starts. */
function paidUntil({ plan }: Paid): number {
  const [start, end] = [plan?.planStart, plan?.planExpiry].map((time) => serverTime(time)?.getTime() ?? 0)
  return end! > start! ? end! : 0
}

/** Whether more of a course is paid than a page has shown. */
export const isPaidFurther = (shown: Paid, now: Paid): boolean =>
  // Short records of a student's course have no plan.
  ((!!shown.plan || shown.role === CourseRole.GUEST) && paidUntil(now) > paidUntil(shown)) ||
  (!!shown.learningPath &&
    !!now.learningPath &&
    boughtOf(now.learningPath).length > boughtOf(shown.learningPath).length)

export const sayPaidAlready = () => showToast('This fee has been paid already')

/**
 * Asked before money is taken, and told to the payer: a parent may have paid what is shown, or the student on another
 * device. A course that can't be read keeps nobody from paying.
 */
export async function isPaidAlready(shown: CourseRecord): Promise<boolean> {
  const session = sessionNumber
  const now = await getCourseById(shown.id).catch(() => undefined)
  if (!now || session !== sessionNumber || !isPaidFurther(shown, now)) return false
  announce(now)
  sayPaidAlready()
  return true
}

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

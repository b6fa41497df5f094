/*
 * Works out what money can still be taken from a student. A live course is decided by comparing
 * two dates of the plan; a recorded one by walking the learning path and collecting what is
 * unpaid. An empty object therefore differs from undefined: it means there is a fee, but no
 * modules to name.
 */
import { modulesOf, tellContents } from '@/learningPath/modules'
import { ClassroomPackage, ClassroomPaymentType, CourseTypes } from '@/core/common/enums'
import { serverTime } from '@/core/common/times'
import type { CourseRecord, CourseSubscriberRecord } from '@/records/course'
import type { LearningPathItemRecord, ModuleFeeTreeRecord } from '@/records/learningPath'

type Item = LearningPathItemRecord

const node = ({ id, name, currency, price, feeDiscount, paid }: Item) => ({
  id,
  name,
  currency,
  price,
  feeDiscount,
  paid,
  checked: true,
})

/** What is unpaid. A module that is paid but costs nothing stays for what lies in it. */
const unpaidIn = (item: Item): ModuleFeeTreeRecord[] =>
  modulesOf(item).flatMap((module) => {
    // The children come first, since a free module is kept or dropped by what is left in it.
    const lPids = unpaidIn(module)
    // A paid module with price 5 drops out together with all it holds, even unpaid parts. At price
    // 0, or with no price, it goes only when nothing unpaid lies in it.
    if (module.paid && (Number(module.price ?? 0) !== 0 || !lPids.length)) return []
    return [{ ...node(module), contents: tellContents(module.contents ?? []), lPids }]
  })

/** What staff can take a student's money for; undefined for nothing. Recorded courses name the modules. */
export function feeToReceive(
  { courseType, paymentPlan, paymentType }: CourseRecord,
  { plan, learningPath }: CourseSubscriberRecord,
): { modules?: ModuleFeeTreeRecord } | undefined {
  if (courseType === CourseTypes.LIVE) {
    if (paymentPlan === ClassroomPackage.FREE || !plan) return undefined
    const [end, expiry] = [serverTime(plan.planEnd), serverTime(plan.planExpiry)]
    // With an end on 30 June, an expiry on 30 May gives an empty object and one on 30 June gives
    // undefined. A plan without an end can take money at any time.
    return !end || (expiry && expiry < end) ? {} : undefined
  }
  const contents = learningPath?.contents?.length ?? 0
  if (paymentType === ClassroomPaymentType.MODULE_WISE && learningPath) {
    const lPids = unpaidIn(learningPath)
    // The root's own price is set to 0 and the modules in lPids bring theirs; a course sold whole
    // keeps its price on the root.
    return lPids.length ? { modules: { ...node(learningPath), price: 0, contents, lPids } } : undefined
  }
  if (paymentType === ClassroomPaymentType.ENTIRE_COURSE && !learningPath?.paid)
    return { modules: learningPath && { ...node(learningPath), contents, lPids: [] } }
  return undefined
}

import { paidModules } from '@/payments/modules/selection'
import type { CourseRecord } from '@/records/course'

const state = ({ role, plan, learningPath }: CourseRecord) =>
  JSON.stringify([role, plan?.planExpiry, learningPath && paidModules(learningPath)])

/** Whether a course shows that something has been paid since; recorded ones have no plan that could tell. */
export const hasEntered = (before: CourseRecord, now: CourseRecord): boolean => state(before) !== state(now)

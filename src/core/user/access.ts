import type { ClassroomSubscriberRecord } from '@/records/people'
import { endOfDay } from 'date-fns/endOfDay'
import type { ClassroomRecord } from '@/records/classroom'
import { ClassroomPackage } from '@/core/common/enums'
import { serverDay } from '@/core/common/times'
import type { FeePlanRecord } from '@/records/fee'

/** The last day on which a plan gives access. */
export const lastAccessDay = (plan: FeePlanRecord | null | undefined) =>
  serverDay(plan?.disableAccess?.nextDisableTime)

/** Whether the paid access to a classroom has run out: it holds until the end of its last day. */
export function hasAccessLapsed({ coursePlan, paymentPlan }: ClassroomRecord, now = new Date()): boolean {
  const last = lastAccessDay(coursePlan)
  return !!last && paymentPlan !== ClassroomPackage.FREE && now > endOfDay(last)
}

/** The access holds until the end of its last day. */
export function isAccessDisabled({ disableAfter }: ClassroomSubscriberRecord, now = new Date()): boolean {
  const last = serverDay(disableAfter)
  return !!last && now > endOfDay(last)
}

import type { ClassroomSubscriberRecord } from '@/records/people'
import { endOfDay } from 'date-fns/endOfDay'
import type { ClassroomRecord } from '@/records/classroom'
import { ClassroomPackage, ClassroomRole } from '@/core/common/enums'
import { serverDay } from '@/core/common/times'
import type { FeePlanRecord } from '@/records/fee'
import { mayInClassroom } from './rights'

/** The last day on which a plan gives access. */
export const lastAccessDay = (plan: FeePlanRecord | null | undefined) =>
  serverDay(plan?.disableAccess?.nextDisableTime)

/** Whether the paid access to a classroom has run out: it holds until the end of its last day. */
export function hasAccessLapsed({ coursePlan, paymentPlan }: ClassroomRecord, now = new Date()): boolean {
  const last = lastAccessDay(coursePlan)
  return !!last && paymentPlan !== ClassroomPackage.FREE && now > endOfDay(last)
}

/**
 * A classroom's own page, or the one about it: for guests, and for students whose paid access has run out. Its dates
 * don't bind the staff.
 */
export const pageOf = (classroom: ClassroomRecord): 'Classroom' | 'ClassroomInfo' =>
  classroom.role === ClassroomRole.GUEST ||
  (!mayInClassroom(classroom.role, 'look') && hasAccessLapsed(classroom))
    ? 'ClassroomInfo'
    : 'Classroom'

/** The access holds until the end of its last day. */
export function isAccessDisabled({ disableAfter }: ClassroomSubscriberRecord, now = new Date()): boolean {
  const last = serverDay(disableAfter)
  return !!last && now > endOfDay(last)
}

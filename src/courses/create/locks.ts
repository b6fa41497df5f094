import { ClassroomPackage } from '@/core/common/enums'
import { getEnterprise } from '@/core/user/session'
import type { CourseRecord } from '@/records/course'
import { isFree } from './courseFees'
import { type CourseValues } from './courseForm'

/** What can't be changed: students pay by it already, or the program says it. */
export function locksOf(stored: CourseRecord | undefined, values: CourseValues) {
  const isCollege = !!getEnterprise().features?.enableCollegeHierarchy
  const wasFree = stored?.paymentPlan === ClassroomPackage.FREE
  const wasPaid = !!stored && !wasFree
  return {
    isCollege,
    plan: isCollege || wasPaid,
    months: isCollege || wasPaid,
    mode: isCollege || (!!stored && !(wasFree && !isFree(values))),
    wholeCourse: wasPaid,
    moduleWise: wasPaid || wasFree,
  }
}
export type Locks = ReturnType<typeof locksOf>

/** Why a course that costs something can't be made here; the platform itself collects for its own institution. */
export function lacksGateway(values: CourseValues): boolean {
  const { enterpriseID, individualRazorpayGateway, individualStripeGateway, features } = getEnterprise()
  return (
    enterpriseID !== 'TAVRIN' &&
    !isFree(values) &&
    !individualRazorpayGateway &&
    !individualStripeGateway &&
    !features?.enableExternalPaymentOptions
  )
}

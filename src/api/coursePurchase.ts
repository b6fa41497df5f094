import { classroomService, query } from '@/core/services/address'
import { http } from '@/core/services/http'
import { auth } from '@/core/user/session'
import type { ApiErrorRecord, Id } from '@/records/common'
import type { CourseRecord, DueCourseRecord } from '@/records/course'
import type { FeeCalculationRecord } from '@/records/fee'
import type { ModuleFeeTreeRecord } from '@/records/learningPath'
import type { OrderRecord } from '@/records/payment'
import { currency, device, enterpriseId, priced } from './queries'

/** The coupon, empty for none, and of a recorded course what is bought: the root alone or the chosen modules. */
interface FeeRequest {
  couponCode?: string
  lpFeeReq?: ModuleFeeTreeRecord
}

/** The fee is paid in the currency in which it was asked for: the device's own may become known in between. */
export const calculateCourseFeeApi = async (
  courseId: Id,
  request?: FeeRequest,
  askedIn = currency(),
): Promise<FeeCalculationRecord> => {
  const asked = query({ ...priced(), currency: askedIn })
  const address = classroomService`/v3/course/${courseId}/payments/fee/calculate${asked}`
  const fee = await http.post<FeeCalculationRecord | null>(address, request, { currency: askedIn })
  if (!fee) throw {} satisfies ApiErrorRecord
  return { ...fee, askedIn }
}

export const calculateRecordedCourseFeeApi = calculateCourseFeeApi

export const createRecordedCourseOrderApi = (courseId: Id, request: FeeRequest) =>
  http.post<OrderRecord>(
    classroomService`/v1/course/${courseId}/payments/razorpay/order${query({ currency: currency() })}`,
    request,
  )

/** `purchase` is the store's own record with its receipt. */
export const confirmInAppPurchaseApi = (
  courseId: Id,
  purchase: { purchase: unknown; lpFeeCalculateReq?: ModuleFeeTreeRecord },
) =>
  http.post<CourseRecord>(
    classroomService`/v1/payments/course/${courseId}/appstore/purchase/confirm${query({ currency: currency() })}`,
    purchase,
  )

/** An empty reply, null, means that it didn't work. */
export const joinBySkipGatewayApi = (courseId: Id, request: FeeRequest) =>
  http.post<object | null>(
    classroomService`/v1/course/${courseId}/payments/join${query({ currency: currency() })}`,
    request,
  )

export const joinCourseApi = (courseId: Id) =>
  http.get<{ course: CourseRecord }>(
    classroomService`/v1/course/${courseId}/join${query({ currency: currency() })}`,
  )

/** The store's product ids, by platform. */
export const getInAppProductsApi = () =>
  http.get<Record<string, string[] | undefined>>(
    classroomService`/v1/enterprise/${enterpriseId()}/payments/appstore/product`,
  )

/** Whether the user tries out the store's purchases. */
export const isIAMInAppPurchaseTesterApi = () =>
  http.get<{ tester?: boolean } | null>(
    classroomService`/v1/enterprise/${enterpriseId()}/in-app-purchase/is-iam-tester`,
  )

export const getAllDueCoursesApi = async () => {
  const askedIn = currency()
  const due = await http.list<DueCourseRecord>(
    classroomService`/v1/enterprise/${enterpriseId()}/course/due/all${query({ device })}`,
  )
  return due?.map((course) => ({ ...course, dueDetails: { ...course.dueDetails, askedIn } }))
}

export const getSupportedCurrenciesApi = () =>
  http.list<string>(
    classroomService`/v1/users/${auth.id}/payments/enterprise/${enterpriseId()}/currencies-supported`,
  )

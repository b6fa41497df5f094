/*
 * Serves staff who take a fee by hand: working out what is due, recording the collection,
 * extending the time to pay, changing plans and reading past payments. The calculations only
 * return figures, and the collection is a request of its own with a body built by the caller.
 * Several bodies are typed as bare `object`, so the compiler won't catch a misspelt field.
 */
import { classroomService, query } from '@/core/services/address'
import { CourseTypes } from '@/core/common/enums'
import { http } from '@/core/services/http'
import type { Id } from '@/records/common'
import type { CourseSubscriberRecord } from '@/records/course'
import type { FeeCalculationRecord, FeePlanRecord, PaymentRecord, Taxes } from '@/records/fee'
import type { ModuleFeeTreeRecord } from '@/records/learningPath'

// A fee that staff collect themselves

export const calculateDirectPaymentFeeApi = (
  courseId: Id,
  studentId: Id,
  request?: { lpFeeReq?: ModuleFeeTreeRecord },
) =>
  http.post<FeeCalculationRecord>(
    classroomService`/v2/payments/course/${courseId}/subscriber/${studentId}/fee/calculate/direct`,
    request,
  )

/**
 * Every field is optional, so a caller must handle a missing one and not count on a total.
 */
interface AmountToPay {
  feeToPay?: number
  currency?: string
  gst?: Taxes
  total?: number
  writeOffAmount?: number
}
export const calculateChangePaymentFeeApi = (courseId: Id, studentId: Id, collection: object) =>
  http.post<AmountToPay>(
    classroomService`/v1/course/${courseId}/subscriber/${studentId}/fee/calculate/direct/amountToPay`,
    collection,
  )

/**
 * Only a live course uses v1. Any other type goes to v2, and so does a call that leaves
 * `courseType` out, because undefined isn't equal to `LIVE`.
 */
export const addDirectFeeCollectionCourseApi = (courseId: Id, collection: object, courseType?: number) =>
  http.post<CourseSubscriberRecord>(
    courseType === CourseTypes.LIVE
      ? classroomService`/v1/course/${courseId}/fee/collect`
      : classroomService`/v2/course/${courseId}/fee/collect`,
    collection,
  )

export const extendCourseFeeCollectionTimeApi = (courseId: Id, extension: object) =>
  http.post(classroomService`/v1/course/${courseId}/fee/extend`, extension)

// Plans and categories

export const changeStudentPlanApi = (courseId: Id, studentId: Id, plan: object) =>
  http.post<FeePlanRecord | null>(classroomService`/v1/course/${courseId}/subscriber/${studentId}/plan`, plan)

/**
 * Sent as a POST with the ids in the body, so one request can cover several categories. The
 * categories come before the course id.
 */
export const deleteFeeCategoriesApi = (categories: { categoryIDs: Id[] }, courseId: Id) =>
  http.post(classroomService`/v1/course/${courseId}/fee-category`, categories)

// Payments made

export const getCoursePaymentsApi = (
  courseId: Id,
  index: number,
  size: number,
  month?: number | '',
  year?: number | '',
) =>
  http.page<PaymentRecord>(
    classroomService`/v2/course/${courseId}/payments/${index}/${size}${query(month && year ? { Month: month, Year: year } : {})}`,
  )

/**
 * Takes the student first and the course second, though the address has them the other way round.
 * Swapped ids would still compile, as both are `Id`.
 */
export const getCourseUserFeePaidDetailsApi = (studentId: Id, courseId: Id, index: number, size: number) =>
  http.page<PaymentRecord>(
    classroomService`/v3/payments/course/${courseId}/student/${studentId}/fee/all/${index}/${size}`,
  )

/**
 * Gives only the address of the PDF; fetching it is left to the caller.
 */
export const receiptAddress = (courseId: Id, studentId: Id) =>
  classroomService`/v1/course/${courseId}/student/${studentId}/payment/receipt/pdf`

/*
 * Reads payments, courses and students for an enterprise's payment screens, and builds the address
 * of a spreadsheet. The enterprise comes from the session at the time of the call, while
 * organization, course and student are the caller's choice and narrow the result through the
 * query.
 */
import { classroomService, query, userService } from '@/core/services/address'
import { http } from '@/core/services/http'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import type { PaymentRecord } from '@/records/fee'
import type { PersonRecord } from '@/records/people'
import type { PhoneNumberRecord } from '@/records/user'
import { enterpriseId, given } from './queries'

/**
 * Ids left undefined drop out of the query, so a call with student 3 alone ends in "?studentID=3".
 * The period travels as a separate argument to the page request and not in the address.
 */
export const getAdminPanelPaymentsHistoryApi = (
  index: number,
  size: number,
  organizationId: Id | undefined,
  courseId: Id | undefined,
  studentId: Id | undefined,
  period: { from: string; to: string; gstPaid: null },
) =>
  http.page<PaymentRecord>(
    classroomService`/v3/enterprise/${enterpriseId()}/payments/history/${index}/${size}${query({
      organizationID: given(organizationId),
      courseID: given(courseId),
      studentID: given(studentId),
    })}`,
    period,
  )

export const getOrgCoursesCreatedByUserApi = (organizationId?: Id) =>
  http.list<CourseRecord>(
    classroomService`/v4/enterprise/${enterpriseId()}/course/all${query({ organizationID: given(organizationId) })}`,
  )

/**
 * The typed text is a part of the path, ahead of index and size. This one asks the user service,
 * unlike the other calls here.
 */
export const orgPaymentsSearchStudentsApi = (
  text: string,
  index: number,
  size: number,
  organizationId?: Id,
  courseId?: Id,
) =>
  http.page<Omit<PersonRecord, 'phone'> & { phone?: PhoneNumberRecord }>(
    userService`/v1/enterprise/${enterpriseId()}/students/${text}/${index}/${size}${query({
      organizationID: given(organizationId),
      courseID: given(courseId),
    })}`,
  )

/** The payments of a period as a spreadsheet; its days are "yyyy-MM-dd". */
export const paymentsSheetAddress = (organizationID: Id, startDate: string, endDate: string) =>
  classroomService`/v3/enterprise/${enterpriseId()}/payments/export/excel${query({ organizationID, startDate, endDate })}`

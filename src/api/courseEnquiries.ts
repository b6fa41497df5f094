/*
 * Handles enquiries about a course, from the visitor's form to the staff's follow-up. An enquiry
 * is sent by one of two functions, depending on whether the visitor is signed in. Afterwards it is
 * listed, given a status and remarks, and either turned into a course membership or deleted, with
 * the course and enquiry ids both in the path.
 */
import { classroomService } from '@/core/services/address'
import { http } from '@/core/services/http'
import type { Id, MessageReply } from '@/records/common'
import type { EnquiryRemarkRecord } from '@/records/coursePage'
import type { PhoneNumberRecord } from '@/records/user'
import type { CourseEnquiryRecord } from '@/records/work'

/**
 * Sent alike by the signed-in and the public form.
 */
interface Enquirer {
  email: string
  firstName: string
  lastName: string
  phone: PhoneNumberRecord
}

export const addCourseEnquiryApi = (courseId: Id, enquirer: Enquirer) =>
  http.post<MessageReply>(classroomService`/v2/course/${courseId}/enquiry`, enquirer)

/** For visitors who aren't signed in. */
export const addCourseEnquiryPublicApi = (courseId: Id, enquirer: Enquirer) =>
  http.post<MessageReply>(classroomService`/public/v1/course/${courseId}/enquiry`, enquirer)

export const getCourseEnquiriesApi = (courseId: Id, index: number, size: number) =>
  http.page<CourseEnquiryRecord>(classroomService`/v1/course/${courseId}/enquiry/${index}/${size}`)

/**
 * The status can only be set to one of these three, and the reply is the enquiry's record.
 */
export const updateEnquiryStatusApi = (
  courseId: Id,
  enquiryId: Id,
  change: { status: 'contacted' | 'offer_accepted' | 'offer_declined' },
) => http.put<CourseEnquiryRecord>(classroomService`/v1/course/${courseId}/enquiry/${enquiryId}`, change)

/**
 * Needs no body, because the enquiry id tells which person to add.
 */
export const addToCourseFromEnquiryApi = (courseId: Id, enquiryId: Id) =>
  http.post<MessageReply>(classroomService`/v1/course/${courseId}/enquiry/${enquiryId}/subscriber/add`)

export const deleteCourseEnquiryApi = (courseId: Id, enquiryId: Id) =>
  http.delete(classroomService`/v1/course/${courseId}/enquiry/${enquiryId}`)

export const getCourseEnquiryRemarksApi = (courseId: Id, enquiryId: Id, index: number, size: number) =>
  http.page<EnquiryRemarkRecord>(
    classroomService`/v1/course/${courseId}/enquiry/${enquiryId}/remarks/${index}/${size}`,
  )

/**
 * Posts to the address that getCourseEnquiryRemarksApi reads, without the paging segments.
 */
export const addCourseEnquiryRemarkApi = (courseId: Id, enquiryId: Id, remark: { message: string }) =>
  http.make<EnquiryRemarkRecord>(
    classroomService`/v1/course/${courseId}/enquiry/${enquiryId}/remarks`,
    remark,
  )

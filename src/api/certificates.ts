/*
 * Lists certificate templates, makes and deletes a student's certificates for a course, and gives
 * the addresses of the finished PDF and its preview. Making one needs course and student;
 * afterwards the certificate's own id is enough.
 */
import { classroomService } from '@/core/services/address'
import { http } from '@/core/services/http'
import type { CertificateTemplateRecord, CourseCertificateRecord } from '@/records/certificate'
import type { Id, MessageReply } from '@/records/common'
import { enterpriseId } from './queries'

export const getCertificateTemplateApi = () =>
  http.list<CertificateTemplateRecord>(
    classroomService`/v2/enterprise/${enterpriseId()}/course/certificate/template`,
  )

interface NewCertificate {
  courseName: string
  studentFirstName: string
  studentLastName: string
  template: number
  /**
   * The flag is separate from the two dates, which may be null, and the type does not tie them
   * together. The caller has to keep them in step, and likewise gradeExist and grade.
   */
  timePeriodExist: boolean
  startDate: string | null
  endDate: string | null
  gradeExist: boolean
  grade: string | null
}
/**
 * May resolve with null, so the new certificate cannot be counted on in the answer.
 */
export const generateCertificateApi = (courseId: Id, studentId: Id, certificate: NewCertificate) =>
  http.make<CourseCertificateRecord | null>(
    classroomService`/v1/course/${courseId}/certificate/student/${studentId}`,
    certificate,
  )

export const getStudentCertificateForAdminApi = (courseId: Id, studentId: Id) =>
  http.list<CourseCertificateRecord>(
    classroomService`/v1/enterprise/course/${courseId}/student/${studentId}/certificate`,
  )

export const deleteCertificateApi = (certificateId: Id) =>
  http.delete<MessageReply>(classroomService`/v1/course/certificate/${certificateId}`)

export const certificateAddress = (certificateId: Id) =>
  classroomService`/v1/enterprise/${enterpriseId()}/certificate/${certificateId}/pdf`

/**
 * Has the "/public" prefix, but still takes the enterprise from the session.
 */
export const certificatePreviewAddress = (certificateId: Id) =>
  classroomService`/public/v1/enterprise/${enterpriseId()}/certificate/${certificateId}/pdf-preview`

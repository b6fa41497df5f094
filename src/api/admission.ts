/*
 * Looks up what is needed before a student is admitted, such as free places, membership and
 * details already on record, and then sends the admission form. The lookups of a person use the
 * enterprise and the organization of the signed-in user. The admission itself hands over a
 * function that does the upload, with the fields beside it, and does not start the upload
 * directly.
 */
import { classroomService, query, userService } from '@/core/services/address'
import { http } from '@/core/services/http'
import { making } from '@/core/services/maker'
import { upload } from '@/core/services/upload'
import type { FormField } from '@/platform/form/types'
import type { StudentLookupRecord } from '@/records/admission'
import type { Id } from '@/records/common'
import type { ParentDetailsRecord } from '@/records/profile'
import { enterpriseId, userOrganization } from './queries'

/**
 * A function and not a constant, so that the organization is read anew for each request and
 * follows a change of user.
 */
const inOrganization = () => query({ organizationID: userOrganization() })

/**
 * The flag may be absent from the answer, so callers have to allow for undefined.
 */
export const checkStudentLimitInCourseApi = (courseId: Id) =>
  http.get<{ maximumReached?: boolean }>(classroomService`/v1/course/${courseId}/subscriber-limit/check`)

export const checkAlreadyMemberInCourseApi = (courseId: Id, userId: Id) =>
  http.get<{ courseMember?: boolean }>(classroomService`/v1/course/${courseId}/subscriber/${userId}/check`)

export const getParentDetailsApi = (studentId: Id) =>
  http.get<ParentDetailsRecord>(
    userService`/v1/enterprise/${enterpriseId()}/student/${studentId}/about/parent-details${inOrganization()}`,
  )

export const getStudentDetailsByEmailApi = (email: string) =>
  http.get<StudentLookupRecord>(
    userService`/v1/enterprise/${enterpriseId()}/student/email/${email}${inOrganization()}`,
  )

/** Takes the whole international number. */
export const getStudentDetailsByPhNumberApi = (phone: string) =>
  http.get<StudentLookupRecord>(
    userService`/v1/enterprise/${enterpriseId()}/student/phone/${phone}${inOrganization()}`,
  )

/** Resolves with a login when the student got one. */
export const admitStudentApi = (fields: readonly FormField[]) =>
  making(
    () =>
      upload<{ username?: string; password?: string } | null>(
        userService`/v1/enterprise/${enterpriseId()}/student/admission`,
        fields,
      ),
    fields,
  )

import { query, settingsService } from '@/core/services/address'
import { http } from '@/core/services/http'
import type { Id } from '@/records/common'
import type { StudentRegisterRecord, TutorRegisterRecord } from '@/records/register'
import { enterpriseId, given, userOrganization } from './queries'

// Tutors

/** A period counts only with both of its dates, "yyyy-MM-dd". */
export const getTutorsRegisterApi = (
  index: number,
  size: number,
  startDate?: string,
  endDate?: string,
  organizationId?: Id,
) =>
  http.page<TutorRegisterRecord>(
    settingsService`/v1/enterprise/${enterpriseId()}/tutor/register/${index}/${size}${query({
      organizationID: given(organizationId),
      ...(startDate && endDate ? { startDate, endDate } : {}),
    })}`,
  )

export const searchTutorByRegisterNumberApi = (registerNumber: string) =>
  http.get<TutorRegisterRecord>(
    settingsService`/v1/enterprise/${enterpriseId()}/tutor/search/${registerNumber}${query({ organizationID: userOrganization() })}`,
  )

export const searchTutorRegisterUsingNameApi = (
  index: number,
  size: number,
  name: string,
  organizationId?: Id,
) =>
  http.page<TutorRegisterRecord>(
    settingsService`/v1/enterprise/${enterpriseId()}/tutor/${name}/${index}/${size}${query({ organizationID: given(organizationId) })}`,
  )

/** The address of a spreadsheet with the register of these days. */
export const tutorRegisterReport = (startDate: string, endDate: string, organizationId?: Id) =>
  settingsService`/v1/enterprise/${enterpriseId()}/tutor/register/export/excel${query({
    organizationID: given(organizationId),
    startDate,
    endDate,
  })}`

export const deleteTutorRegisterApi = (tutorId: Id, password: string) =>
  http.delete(settingsService`/v2/enterprise/${enterpriseId()}/tutor/${tutorId}`, { SecretKey: password })

// Students

export const getSubscribersRegisterApi = (index: number, size: number, organizationId?: Id) =>
  http.page<StudentRegisterRecord>(
    settingsService`/v1/enterprise/${enterpriseId()}/students/all/${index}/${size}${query({ organizationID: given(organizationId) })}`,
  )

export const searchStudentByRegisterNumberApi = (registerNumber: string) =>
  http.get<StudentRegisterRecord>(
    settingsService`/v1/enterprise/${enterpriseId()}/students/all/search/${registerNumber}${query({ organizationID: userOrganization() })}`,
  )

export const searchStudentRegisterUsingNameApi = (
  index: number,
  size: number,
  name: string,
  organizationId?: Id,
) =>
  http.page<StudentRegisterRecord>(
    settingsService`/v1/enterprise/${enterpriseId()}/students/all/${name}/${index}/${size}${query({ organizationID: given(organizationId) })}`,
  )

import { userService } from '@/core/services/address'
import { http } from '@/core/services/http'
import { formDataHeader } from '@/core/services/send'
import { auth } from '@/core/user/session'
import type { Id } from '@/records/common'
import type { EducationRecord, NamedRecord, WorkRecord } from '@/records/profile'

// Entries are added as forms and edited as JSON.

export const getUserEducationApi = () =>
  http.get<EducationRecord[]>(userService`/v1/users/${auth.id}/about/education`)

/** The form holds "course", "joinDate", "passOut", "organization", "university" and, at times, "privacy". */
export const addEducationApi = (form: FormData) =>
  http.post<EducationRecord | null>(userService`/v1/users/${auth.id}/about/education`, form, formDataHeader)

interface EducationBody {
  attachments: []
  course: string
  joinDate: string
  organization: Id
  passOut: string
  university: string
}
export const editEducationApi = (education: EducationBody, educationId: Id) =>
  http.put<EducationRecord | null>(
    userService`/v1/users/${auth.id}/about/education/${educationId}`,
    education,
  )

export const deleteEducationApi = (educationId: Id) =>
  http.delete(userService`/v1/users/${auth.id}/about/education/${educationId}`)

export const getUserWorksApi = () => http.get<WorkRecord[]>(userService`/v1/users/${auth.id}/about/work`)

/** The form holds "town", "designation", "join", "left" and "organization". */
export const addWorkApi = (form: FormData) =>
  http.post<WorkRecord | null>(userService`/v1/users/${auth.id}/about/work`, form, formDataHeader)

interface WorkBody {
  attachments: []
  project: []
  designation: string
  join: string
  left: string
  organization: Id
  town: Id
}
export const editWorkApi = (work: WorkBody, workId: Id) =>
  http.put<WorkRecord | null>(userService`/v1/users/${auth.id}/about/work/${workId}`, work)

export const deleteWorkApi = (workId: Id) =>
  http.delete(userService`/v1/users/${auth.id}/about/work/${workId}`)

// What their forms suggest

export const searchScoolsApi = (name: string) =>
  http.post<NamedRecord[]>(userService`/v1/users/${auth.id}/search/schools`, { name })

export const searchUniversityApi = (name: string) =>
  http.post<NamedRecord[]>(userService`/v1/users/${auth.id}/search/university`, { name })

export const searchCourseApi = (name: string) =>
  http.post<NamedRecord[]>(userService`/v1/users/${auth.id}/search/courses`, { name })

export const searchCompanyApi = (name: string) =>
  http.post<NamedRecord[]>(userService`/v1/users/${auth.id}/search/work-places`, { name })

export const searchDesignationApi = (name: string) =>
  http.post<NamedRecord[]>(userService`/v1/users/${auth.id}/search/designation`, { name })

interface OrganizationBody {
  organizationName: string
  /** The town's id. */
  city: Id
  country: Id
  state: Id
  postCode: string
  /** 1 for a school; empty for a company. */
  organizationType: number[]
}
export const createOrganizationSimpleApi = (organization: OrganizationBody) =>
  http.post<{ id: Id }>(userService`/v1/users/${auth.id}/organization/add`, organization)

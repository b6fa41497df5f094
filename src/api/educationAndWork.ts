/*
 * Keeps the education and work entries of a user's profile, and feeds the forms that edit them.
 * Every address carries the signed-in user's id, so these functions reach that user's own entries
 * only. The searches give named records, and entry bodies refer to an organisation by id. One that
 * isn't there yet can be created with `createOrganizationSimpleApi`, whose reply holds the new id.
 */
import { userService } from '@/core/services/address'
import { http } from '@/core/services/http'
import { auth } from '@/core/user/session'
import type { Id } from '@/records/common'
import type { EducationRecord, NamedRecord, WorkRecord } from '@/records/profile'

// Entries are added as forms and edited as JSON.

export const getUserEducationApi = () =>
  http.list<EducationRecord>(userService`/v1/users/${auth.id}/about/education`)

interface EducationBody {
  course: string
  joinDate: string
  /**
   * An id, whereas `course` and `university` go as text.
   */
  organization: Id
  passOut: string
  university: string
}
/**
 * The reply may be null, so check it before adding the entry to a list.
 */
export const addEducationApi = (education: EducationBody) =>
  http.makeForm<EducationRecord | null>(userService`/v1/users/${auth.id}/about/education`, education)

/**
 * The type `[]` admits only an empty array: an edit has to send the field but can't carry
 * attachments.
 */
export const editEducationApi = (education: EducationBody & { attachments: [] }, educationId: Id) =>
  http.put<EducationRecord | null>(
    userService`/v1/users/${auth.id}/about/education/${educationId}`,
    education,
  )

export const deleteEducationApi = (educationId: Id) =>
  http.delete(userService`/v1/users/${auth.id}/about/education/${educationId}`)

export const getUserWorksApi = () => http.list<WorkRecord>(userService`/v1/users/${auth.id}/about/work`)

/**
 * Organisation and town are ids, the designation is text.
 */
interface WorkBody {
  designation: string
  join: string
  left: string
  organization: Id
  town: Id
}
export const addWorkApi = (work: WorkBody) =>
  http.makeForm<WorkRecord | null>(userService`/v1/users/${auth.id}/about/work`, work)

/**
 * As with education, `attachments` and `project` must be present and empty.
 */
export const editWorkApi = (work: WorkBody & { attachments: []; project: [] }, workId: Id) =>
  http.put<WorkRecord | null>(userService`/v1/users/${auth.id}/about/work/${workId}`, work)

export const deleteWorkApi = (workId: Id) =>
  http.delete(userService`/v1/users/${auth.id}/about/work/${workId}`)

// What their forms suggest

export const searchScoolsApi = (name: string) =>
  http.list<NamedRecord>(userService`/v1/users/${auth.id}/search/schools`, { name })

export const searchUniversityApi = (name: string) =>
  http.list<NamedRecord>(userService`/v1/users/${auth.id}/search/university`, { name })

/**
 * Gives course names for the education form; the function of the same name in the courses module
 * searches real courses, so mind which one is imported.
 */
export const searchCourseApi = (name: string) =>
  http.list<NamedRecord>(userService`/v1/users/${auth.id}/search/courses`, { name })

export const searchCompanyApi = (name: string) =>
  http.list<NamedRecord>(userService`/v1/users/${auth.id}/search/work-places`, { name })

export const searchDesignationApi = (name: string) =>
  http.list<NamedRecord>(userService`/v1/users/${auth.id}/search/designation`, { name })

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
/**
 * Only the id comes back; the caller has to keep the name it sent.
 */
export const createOrganizationSimpleApi = (organization: OrganizationBody) =>
  http.make<{ id: Id }>(userService`/v1/users/${auth.id}/organization/add`, organization)

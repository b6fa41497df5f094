/*
 * Reads the college structure from departments through programs to batches, along with the staff
 * and students on the way. Two services share the work: departments, programs and their teams come
 * from the settings service, while batches, their students and a subject's possible tutors come
 * from the classroom service. A batch id is therefore used as a course id there. Nothing here
 * writes.
 */
import { classroomService, query, settingsService } from '@/core/services/address'
import { http } from '@/core/services/http'
import type { DepartmentRecord, ProgramRecord } from '@/records/college'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import type { DepartmentStaffRecord, PersonRecord } from '@/records/people'
import type { TeamMemberRecord } from '@/records/work'
import { device, enterpriseId, userOrganization } from './queries'

/**
 * Narrowed by the user's organisation, which is read at each call.
 */
export const loadDepartmentsApi = () =>
  http.list<DepartmentRecord>(
    settingsService`/v1/enterprise/${enterpriseId()}/department${query({ organizationID: userOrganization() })}`,
  )

export const getDepartmentById = (departmentId: Id) =>
  http.get<DepartmentRecord>(settingsService`/v1/enterprise/department/${departmentId}`)

export const getAllStaffMembersApi = (departmentId: Id) =>
  http.list<TeamMemberRecord>(settingsService`/v1/department/${departmentId}/staff/member`)

// Programs

export const loadProgramsApi = (departmentId: Id) =>
  http.list<ProgramRecord>(settingsService`/v1/department/${departmentId}/program`)

/**
 * The program's id is enough; its department isn't part of the address.
 */
export const getProgramById = (programId: Id) =>
  http.get<ProgramRecord>(settingsService`/v1/department/program/${programId}`)

/**
 * Another name for the same request: the caller gets the whole program record and picks out what
 * it needs.
 */
export const loadPSOsApi = getProgramById

export const getProgramTeamMembersApi = (programId: Id) =>
  http.list<TeamMemberRecord>(settingsService`/v1/program/${programId}/team/member`)

// Batches: each is a course of the program

export const loadBatchesApi = (programId: Id, index: number, size: number) =>
  http.page<CourseRecord>(
    classroomService`/v1/program/${programId}/batch/${index}/${size}${query({ device })}`,
  )

/**
 * Drafts have an address of their own and are paged separately from the list of `loadBatchesApi`.
 */
export const loadDraftBatchesApi = (programId: Id, index: number, size: number) =>
  http.page<CourseRecord>(
    classroomService`/v1/program/${programId}/batch/draft/${index}/${size}${query({ device })}`,
  )

/**
 * All batches at once, without paging and without the `device` query that the paged lists send.
 */
export const getBatchesApi = (programId: Id) =>
  http.list<CourseRecord>(classroomService`/v1/program/${programId}/batch/all`)

/**
 * The same address as the course's subscribers without a fee filter, but typed as plain people.
 */
export const getStudentsUnderBatchApi = (batchId: Id, index: number, size: number) =>
  http.page<PersonRecord>(classroomService`/v1/course/${batchId}/followers/${index}/${size}`)

/** Who can become a tutor of the subject, which is a classroom. */
export const getAllDepartmentStaffApi = (clgCourseId: Id) =>
  http.list<DepartmentStaffRecord>(classroomService`/v1/clg_course/${clgCourseId}/staffs`)

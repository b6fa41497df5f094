import { classroomService, query } from '@/core/services/address'
import { UserRole } from '@/core/common/enums'
import { http } from '@/core/services/http'
import type { Id, MessageReply, PagedListRecord } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import { currency, device, enterpriseId, given, orPublic, priced, userOrganization } from './queries'

type Courses = PagedListRecord<CourseRecord>

// One course

export const getCourseById = (courseId: Id) =>
  http.get<CourseRecord>(orPublic(classroomService)`/v1/course/${courseId}${query(priced())}`)

export const getCourseByUname = (uName: string) =>
  http.get<CourseRecord>(
    orPublic(classroomService)`/v1/enterprise/${enterpriseId()}/course/u/${uName}${query(priced())}`,
  )

// Lists

export const getCoursesApi = (index: number, size: number) =>
  http.get<Courses>(
    classroomService`/v2/enterprise/${enterpriseId()}/course/${index}/${size}${query({ ...priced(), organizationID: userOrganization() })}`,
  )

export const searchCourseApi = (text: string, index: number, size: number) =>
  http.get<Courses>(
    classroomService`/v2/enterprise/${enterpriseId()}/course/${text}/${index}/${size}${query(priced())}`,
  )

export const getPinnedCoursesApi = (index: number, size: number) =>
  http.get<Courses>(
    classroomService`/v2/enterprise/${enterpriseId()}/course/pin/${index}/${size}${query(priced())}`,
  )

const pricedIn = (category: string) => query({ currency: currency(), category, device })

export const getSuggestedCousresApi = (index: number, size: number, category: string) =>
  http.get<Courses>(
    classroomService`/v2/enterprise/${enterpriseId()}/course/suggestion/${index}/${size}${pricedIn(category)}`,
  )

const managers: (string | undefined)[] = [UserRole.ADMIN, UserRole.ANALYST, UserRole.OWNER]

/** Its managers get all of an organisation's courses, everybody else the suggested ones. */
export const getOrganizationCoursesApi = (
  role: string | undefined,
  organizationId: Id,
  index: number,
  size: number,
  category: string,
) =>
  http.get<Courses>(
    managers.includes(role)
      ? classroomService`/v2/organization/${organizationId}/course/${index}/${size}${pricedIn(category)}`
      : orPublic(
          classroomService,
        )`/v2/organization/${organizationId}/course/suggest/${index}/${size}${pricedIn(category)}`,
  )

export const getCoursesCreatedByUserApi = () =>
  http.get<CourseRecord[]>(
    classroomService`/v1/enterprise/${enterpriseId()}/course/all${query({ organizationID: userOrganization(), recordedCourses: true })}`,
  )

export const getAllCoursesApi = () =>
  http.get<CourseRecord[]>(classroomService`/v1/enterprise/${enterpriseId()}/course/picker`)

// Pinning and leaving

export const setCoursePinApi = (courseId: Id) =>
  http.get<CourseRecord>(classroomService`/v1/course/${courseId}/pin${query(priced())}`)

export const setCourseUnpinApi = (courseId: Id) =>
  http.get<CourseRecord>(classroomService`/v1/course/${courseId}/unpin${query(priced())}`)

export const exitFromCourseApi = (courseId: Id) => http.get(classroomService`/v1/course/${courseId}/exit`)

// Creating, changing, deleting

export const createCourseApi = (course: object, organizationId?: Id) =>
  http.post<CourseRecord>(
    classroomService`/v1/enterprise/${enterpriseId()}/course${query({ organizationID: given(organizationId) })}`,
    course,
  )

export const createClgBatchApi = (programId: Id, organizationId: Id | undefined, batch: object) =>
  http.post<CourseRecord>(
    classroomService`/v1/program/${programId}/batch${query({ organizationID: given(organizationId) })}`,
    batch,
  )

export const modifyCourseApi = (course: object, courseId: Id) =>
  http.post<CourseRecord>(classroomService`/v1/course/${courseId}`, course)

export const deleteCourse = (courseId: Id, password: string) =>
  http.delete<MessageReply>(classroomService`/v2/course/${courseId}`, { SecretKey: password })

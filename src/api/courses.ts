/*
 * Finds, lists, pins, creates, changes and deletes courses. Requests whose reply shows prices add
 * the query from `priced()` or, where a category matters, from `pricedIn`. Those built with
 * `orPublic` wrap the service's address tag, and the template that follows is then applied to what
 * it returns. Enterprise, organisation and currency are asked for anew in each call and not kept
 * here, so a request follows the values current at that moment.
 */
import { mayInInstitution } from '@/core/user/rights'
import { classroomService, query } from '@/core/services/address'
import { http } from '@/core/services/http'
import type { Id, MessageReply } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import { currency, device, enterpriseId, given, orPublic, priced, userOrganization } from './queries'

// One course

export const getCourseById = (courseId: Id) =>
  http.get<CourseRecord>(orPublic(classroomService)`/v1/course/${courseId}${query(priced())}`)

/**
 * The enterprise is part of this address, unlike the lookup by id: a `uName` is looked up inside
 * one enterprise.
 */
export const getCourseByUname = (uName: string) =>
  http.get<CourseRecord>(
    orPublic(classroomService)`/v1/enterprise/${enterpriseId()}/course/u/${uName}${query(priced())}`,
  )

// Lists

export const getCoursesApi = (index: number, size: number) =>
  http.page<CourseRecord>(
    classroomService`/v2/enterprise/${enterpriseId()}/course/${index}/${size}${query({ ...priced(), organizationID: userOrganization() })}`,
  )

/**
 * Sends no `organizationID`, so unlike `getCoursesApi` it doesn't narrow the result to the user's
 * organisation.
 */
export const searchCourseApi = (text: string, index: number, size: number) =>
  http.page<CourseRecord>(
    classroomService`/v2/enterprise/${enterpriseId()}/course/${text}/${index}/${size}${query(priced())}`,
  )

/**
 * Paged by the same index and size pair as the other lists, with the prices' query added.
 */
export const getPinnedCoursesApi = (index: number, size: number) =>
  http.page<CourseRecord>(
    classroomService`/v2/enterprise/${enterpriseId()}/course/pin/${index}/${size}${query(priced())}`,
  )

/**
 * Adds the category to the currency and device. `currency()` is called for each request, while
 * `device` is a plain value.
 */
const pricedIn = (category: string) => query({ currency: currency(), category, device })

export const getSuggestedCousresApi = (index: number, size: number, category: string) =>
  http.page<CourseRecord>(
    classroomService`/v2/enterprise/${enterpriseId()}/course/suggestion/${index}/${size}${pricedIn(category)}`,
  )

/** Its managers get all of an organisation's courses, everybody else the suggested ones. */
export const getOrganizationCoursesApi = (
  role: string | undefined,
  organizationId: Id,
  index: number,
  size: number,
  category: string,
) =>
  http.page<CourseRecord>(
    mayInInstitution({ role }, 'seeCourses')
      ? classroomService`/v2/organization/${organizationId}/course/${index}/${size}${pricedIn(category)}`
      : orPublic(
          classroomService,
        )`/v2/organization/${organizationId}/course/suggest/${index}/${size}${pricedIn(category)}`,
  )

/**
 * `recordedCourses` is sent as true in each call. The reply is one whole list and not a page.
 */
export const getCoursesCreatedByUserApi = () =>
  http.list<CourseRecord>(
    classroomService`/v1/enterprise/${enterpriseId()}/course/all${query({ organizationID: userOrganization(), recordedCourses: true })}`,
  )

export const getAllCoursesApi = () =>
  http.list<CourseRecord>(classroomService`/v1/enterprise/${enterpriseId()}/course/picker`)

// Pinning and leaving

export const setCoursePinApi = (courseId: Id) =>
  http.get<CourseRecord>(classroomService`/v1/course/${courseId}/pin${query(priced())}`)

/**
 * Like pinning, it answers with the course record, so it sends the prices' query too.
 */
export const setCourseUnpinApi = (courseId: Id) =>
  http.get<CourseRecord>(classroomService`/v1/course/${courseId}/unpin${query(priced())}`)

export const exitFromCourseApi = (courseId: Id) => http.get(classroomService`/v1/course/${courseId}/exit`)

// Creating, changing, deleting

export const createCourseApi = (course: object, organizationId?: Id) =>
  http.make<CourseRecord>(
    classroomService`/v1/enterprise/${enterpriseId()}/course${query({ organizationID: given(organizationId) })}`,
    course,
  )

/**
 * A batch is created under its program but comes back as a course record, and its id then serves
 * as a course id.
 */
export const createClgBatchApi = (programId: Id, organizationId: Id | undefined, batch: object) =>
  http.make<CourseRecord>(
    classroomService`/v1/program/${programId}/batch${query({ organizationID: given(organizationId) })}`,
    batch,
  )

/**
 * The body comes first and the id second, the reverse of most functions here.
 */
export const modifyCourseApi = (course: object, courseId: Id) =>
  http.post<CourseRecord>(classroomService`/v1/course/${courseId}`, course)

/**
 * The password is handed over as `SecretKey` in the second argument, apart from the address.
 */
export const deleteCourse = (courseId: Id, password: string) =>
  http.delete<MessageReply>(classroomService`/v2/course/${courseId}`, { SecretKey: password })

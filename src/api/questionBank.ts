import { query, settingsService } from '@/core/services/address'
import { http } from '@/core/services/http'
import type { Id } from '@/records/common'
import type { NamedRecord, SemesterRecord } from '@/records/questionBank'
import { enterpriseId, given } from './queries'

export const getAllUniversityApi = (index: number, size: number, organizationId?: Id) =>
  http.page<NamedRecord>(
    settingsService`/v1/enterprise/${enterpriseId()}/question-bank/university/${index}/${size}${query({ organizationID: given(organizationId) })}`,
  )

export const categoryNamesApi = () =>
  http.list<NamedRecord>(settingsService`/v1/enterprise/${enterpriseId()}/question-bank/course-category`)

export const getAllUniversityCourseApi = (universityId: Id, index: number, size: number, categoryId?: Id) =>
  http.page<NamedRecord>(
    settingsService`/v1/question-bank/university/${universityId}/courses/${index}/${size}${query({ categoryID: given(categoryId) })}`,
  )

export const getAllYearsUnderCourseApi = (courseId: Id) =>
  http.list<number | string>(settingsService`/v1/question-bank/course/${courseId}/year`)

export const getSubjectUnderCourse = (courseId: Id, year?: string) =>
  http.list<SemesterRecord>(
    settingsService`/v1/question-bank/course/${courseId}/subjects${query({ year: given(year) })}`,
  )

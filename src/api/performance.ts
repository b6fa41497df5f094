import { classroomService, userService } from '@/core/services/address'
import { http } from '@/core/services/http'
import type { Id } from '@/records/common'
import type { CoursePerformanceItemRecord, CoursePerformanceRecord } from '@/records/performance'
import { enterpriseId } from './queries'

// How a student does: the student's own, and the same for staff.

export const getPerformanceUnderCourseApi = () =>
  http.list<CoursePerformanceItemRecord>(userService`/v1/course/performance-overview`)

export const getPerformanceUnderCourseForAdminApi = (studentId: Id) =>
  http.list<CoursePerformanceItemRecord>(userService`/v1/course/student/${studentId}/performance-overview`)

export const getUserPerformanceApi = (courseId: Id) =>
  http.get<CoursePerformanceRecord>(userService`/v1/course/${courseId}/performance-overview`)

export const getUserPerformanceForAdminApi = (courseId: Id, studentId: Id) =>
  http.get<CoursePerformanceRecord>(
    userService`/v1/course/${courseId}/student/${studentId}/performance-overview`,
  )

export const performanceReportAddress = () =>
  classroomService`/v1/enterprise/${enterpriseId()}/course/performance-overview/pdf`

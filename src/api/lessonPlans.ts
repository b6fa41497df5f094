import { classroomService } from '@/core/services/address'
import { http } from '@/core/services/http'
import type { Id } from '@/records/common'
import type { LessonPlanRecord } from '@/records/work'

/** A module or topic of a plan, by its name only. */
export interface PlanEntryRecord {
  id: Id
  name?: string
}

/** Nothing when the classroom follows no plan. */
export const getClassroomLessonPlanApi = (classroomId: Id) =>
  http.get<LessonPlanRecord | undefined>(classroomService`/v1/course/classroom/${classroomId}/lesson-plan`)

export const getAllCourseLessonPlansApi = (courseId: Id) =>
  http.list<PlanEntryRecord>(classroomService`/v2/course/${courseId}/syllabus`)

export const updateClassroomLessonPlanApi = (classroomId: Id, plan: { syllabusID: Id }) =>
  http.put<LessonPlanRecord>(classroomService`/v1/course/classroom/${classroomId}/syllabus/update`, plan)

/** `time` is on the wall clock: "2026-03-01T10:30:00". */
export const markTopicCompletedApi = (classroomId: Id, topicId: Id, completion: { time: string }) =>
  http.put(
    classroomService`/v1/course/classroom/${classroomId}/syllabus/module/topic/${topicId}/completed`,
    completion,
  )

export const getAllSyllabusModulesApi = (syllabusId: Id) =>
  http.list<PlanEntryRecord>(classroomService`/v2/course/syllabus/${syllabusId}`)

/** The topics of a module that the classroom has still to cover. */
export const getNotCompletedTopicsApi = (classroomId: Id, moduleId: Id) =>
  http.list<PlanEntryRecord>(
    classroomService`/v2/course/classroom/${classroomId}/syllabus/module/${moduleId}`,
  )

export const lessonPlanReportAddress = (classroomId: Id) =>
  classroomService`/v1/course/classroom/${classroomId}/lesson-plan/pdf/mob`

/*
 * Lists the assignments of a classroom and the students they were given to, and lets staff
 * evaluate or extend the work of one student. New assignments, handed-in work and reports are
 * served by addresses alone, which the caller uses to send a form or open a document.
 */
import { classroomService } from '@/core/services/address'
import { http } from '@/core/services/http'
import type { AssignedStudentRecord, AssignmentRecord } from '@/records/assignment'
import type { Id, MessageReply } from '@/records/common'

export const loadAssignmentsApi = (classroomId: Id, index: number, size: number) =>
  http.page<AssignmentRecord>(classroomService`/v1/classroom/${classroomId}/assignments/${index}/${size}`)

/**
 * Works from the assignment's id without the classroom, and resolves with a message and not with
 * the deleted record.
 */
export const deleteAssignmentsApi = (assignmentId: Id) =>
  http.delete<MessageReply>(classroomService`/v1/assignments/${assignmentId}`)

/**
 * The students of one assignment, page by page, in the same record that an evaluation or extension
 * gives back, so a row can be replaced by the answer.
 */
export const loadStudentsApi = (assignmentId: Id, index: number, size: number) =>
  http.page<AssignedStudentRecord>(
    classroomService`/v1/assignments/${assignmentId}/students/${index}/${size}`,
  )

interface EvaluationBody {
  /**
   * Does not replace the score: an absent student is sent as absent with the score "0".
   */
  absent: boolean
  description: string
  /** As typed; "0" for an absent student. */
  score: string
}
/**
 * Student and assignment are named in the path, so the body holds nothing but the result.
 */
export const addEvaluationApi = (assignmentId: Id, userId: Id, evaluation: EvaluationBody) =>
  http.put<AssignedStudentRecord>(
    classroomService`/v1/assignments/${assignmentId}/students/${userId}/evaluate`,
    evaluation,
  )

/** `resubmitTime` is the device's local time with a "Z" behind it; the zone goes along in a header. */
export const extendSubmissionTimeApi = (assignmentId: Id, userId: Id, extension: { resubmitTime: string }) =>
  http.put<AssignedStudentRecord>(
    classroomService`/v1/assignments/${assignmentId}/students/${userId}/extend/submition`,
    extension,
  )

// Forms with files, and documents

export const newAssignmentAddress = (classroomId: Id) =>
  classroomService`/v2/classroom/${classroomId}/assignment`

export const handInAddress = (assignmentId: Id) => classroomService`/v1/assignments/${assignmentId}/submit`

export const assignmentReportAddress = (assignmentId: Id) =>
  classroomService`/v1/assignments/${assignmentId}/participants/pdf`

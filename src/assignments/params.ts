/*
 * Lists the assignment pages with the values each must be given when it is opened; the route table
 * and the pages' props are typed by it.
 */
import type { AssignedStudentRecord } from '@/records/assignment'
import type { ClassroomRoleName } from '@/records/classroom'
import type { Id } from '@/records/common'
import type { ClassroomSubscriberRecord } from '@/records/people'

export type AssignmentsRoutes = {
  CreateAssignment: { classroomId: Id }
  AssignSelectStudent: {
    classroomID: Id
    chosen: readonly ClassroomSubscriberRecord[]
    /** Who waits for the choice. */
    ask: string
  }
  AssignmentAdminView: {
    assignmentID: Id
    classroomRole: ClassroomRoleName
    classroomID: Id
    createPage: boolean
  }
  AssignmentUserView: { assignmentID: Id; classroomRole: ClassroomRoleName; classroomID: Id }
  /**
   * Takes the student's whole record, not just an id, so whoever opens the page must already have
   * it.
   */
  EvaluateAssignment: { student: AssignedStudentRecord; assignmentID: Id; classroomID: Id }
  AssignmentMediaPage: { path: string; size: number; classroomId?: Id }
}

/*
 * Builds two channels with pair, one for a classroom's assignments and one for a student's record
 * in them, each with a getter and a trigger.
 */
import type { AssignedStudentRecord, AssignmentRecord } from '@/records/assignment'
import type { Id } from '@/records/common'
import { pair } from './hub'

export const assignmentObservables = {
  ...pair<{ classroomID: Id; assignment: AssignmentRecord; delete?: boolean }>()(
    'getAssignmentObservable',
    'triggerAssignmentObservable',
  ),
  ...pair<{ classroomID: Id; student: AssignedStudentRecord }>()(
    'getStudentAssignmentObservable',
    'triggerStudentAssignmentObservable',
  ),
}

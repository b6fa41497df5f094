import type { Id } from '@/records/common'
import type { UserRecord } from '@/records/user'
import type { AssignmentRecord } from '@/records/work'
import { pair } from '@/core/hub'

export const assignmentObservables = {
  ...pair<{ classroomID: Id; assignment: AssignmentRecord; delete?: boolean }>()(
    'getAssignmentObservable',
    'triggerAssignmentObservable',
  ),
  ...pair<{ classroomID: Id; student: { user?: UserRecord; [more: string]: unknown } }>()(
    'getStudentAssignmentObservable',
    'triggerStudentAssignmentObservable',
  ),
}

import type { ClassroomRoleName } from '@/records/classroom'
import type { Id } from '@/records/common'
import type { UserRecord } from '@/records/user'

export type AssignmentsRoutes = {
  CreateAssignment: { classroomId: Id }
  AssignSelectStudent: {
    classroom: { id: Id; subscribers: number }
    selectedStudentsLength: number
    isAllStudentsSelected: boolean
  }
  AssignmentAdminView: {
    assignmentID: Id
    classroomRole: ClassroomRoleName
    classroomID: Id
    createPage: boolean
  }
  AssignmentUserView: { assignmentID: Id; classroomRole: ClassroomRoleName; classroomID: Id }
  EvaluateAssignment: { student: UserRecord; assignmentID: Id; classroomID: Id }
  AssignmentMediaPage: { path: string; size: number; classroomId?: Id }
}

import { defineRoutes, notBuilt } from '@/ui/navigation/routes'
import type { AssignmentsRoutes } from './params'

export const assignmentsRoutes = defineRoutes<AssignmentsRoutes>({
  CreateAssignment: notBuilt,
  AssignSelectStudent: notBuilt,
  AssignmentAdminView: notBuilt,
  AssignmentUserView: notBuilt,
  EvaluateAssignment: notBuilt,
  AssignmentMediaPage: notBuilt,
})

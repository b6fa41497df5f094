/*
 * Ties each assignment page to a loader that imports its module when called and picks the
 * component out of it.
 */
import { defineRoutes } from '@/ui/navigation/routes'
import type { AssignmentsRoutes } from './params'

export const assignmentsRoutes = defineRoutes<AssignmentsRoutes>({
  CreateAssignment: { load: () => import('./create/CreateAssignment').then((m) => m.CreateAssignment) },
  AssignSelectStudent: {
    load: () => import('./create/AssignSelectStudent').then((m) => m.AssignSelectStudent),
  },
  AssignmentAdminView: {
    load: () => import('./staff/AssignmentAdminView').then((m) => m.AssignmentAdminView),
    // The assignment's id alone tells one such page from another; the role and the classroom play
    // no part. It is made a string, so 7 and '7' give the same identity.
    identity: ({ assignmentID }) => String(assignmentID),
  },
  AssignmentUserView: {
    load: () => import('./attend/AssignmentUserView').then((m) => m.AssignmentUserView),
    identity: ({ assignmentID }) => String(assignmentID),
  },
  EvaluateAssignment: { load: () => import('./staff/EvaluateAssignment').then((m) => m.EvaluateAssignment) },
  AssignmentMediaPage: {
    load: () => import('./attend/AssignmentMediaPage').then((m) => m.AssignmentMediaPage),
    header: 'hidden',
  },
})

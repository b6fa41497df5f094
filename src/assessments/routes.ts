import { defineRoutes, notBuilt, notBuiltBare } from '@/ui/navigation/routes'
import type { AssessmentsRoutes } from './params'

export const assessmentsRoutes = defineRoutes<AssessmentsRoutes>({
  CreateAssessment: {
    load: () => import('./authoring/CreateAssessment').then((m) => m.CreateAssessment),
    title: 'Create Assessment',
  },
  PreviousAssessments: {
    load: () => import('./previous/PreviousAssessments').then((m) => m.PreviousAssessments),
  },
  ImportQuestionHelp: {
    load: () => import('./authoring/ImportQuestionHelp').then((m) => m.ImportQuestionHelp),
  },
  CreateRecordedCourseAssessment: {
    load: () =>
      import('./authoring/CreateRecordedCourseAssessment').then((m) => m.CreateRecordedCourseAssessment),
  },
  PreviousCourseAssessments: {
    load: () => import('./previous/PreviousCourseAssessments').then((m) => m.PreviousCourseAssessments),
  },
  CourseAssessments: {
    load: () => import('./previous/CourseAssessments').then((m) => m.CourseAssessments),
  },
  AssessmentParticipants: notBuilt,
  AssessmentQuestions: notBuilt,
  AssessmentParticipantAnswers: notBuiltBare,
  ParticipateAssessment: {
    load: () => import('./taking/ParticipateAssessment').then((m) => m.ParticipateAssessment),
    identity: ({ assessment }) => String(assessment.id),
  },
  ManageOfflineMarks: notBuilt,
  AssessmentMediaPage: {
    load: () => import('./taking/AssessmentMediaPage').then((m) => m.AssessmentMediaPage),
    header: 'hidden',
  },
})

import { defineRoutes, notBuilt, notBuiltBare } from '@/ui/navigation/routes'
import type { AssessmentsRoutes } from './params'

export const assessmentsRoutes = defineRoutes<AssessmentsRoutes>({
  CreateAssessment: notBuilt,
  PreviousAssessments: notBuilt,
  ImportQuestionHelp: notBuilt,
  CreateRecordedCourseAssessment: notBuilt,
  PreviousCourseAssessments: notBuilt,
  CourseAssessments: notBuilt,
  AssessmentParticipants: notBuilt,
  AssessmentQuestions: notBuilt,
  AssessmentParticipantAnswers: notBuiltBare,
  ParticipateAssessment: notBuilt,
  ManageOfflineMarks: notBuilt,
  AssessmentMediaPage: notBuilt,
})

/*
 * Maps the names of the assessment screens to their loaders and settings. Each loader imports its
 * module when it is called and picks one named export from it, so a renamed screen component has
 * to be renamed here too. Some entries also derive an identity from their params.
 */
import { defineRoutes } from '@/ui/navigation/routes'
import type { AssessmentsRoutes } from './params'

export const assessmentsRoutes = defineRoutes<AssessmentsRoutes>({
  CreateAssessment: {
    // The import sits inside a function, so defining the routes doesn't load the screen yet.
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
  AssessmentParticipants: {
    load: () => import('./review/AssessmentParticipants').then((m) => m.AssessmentParticipants),
  },
  AssessmentQuestions: {
    load: () => import('./review/AssessmentQuestions').then((m) => m.AssessmentQuestions),
    // Built from the id alone, so a newer copy of the same assessment gives the same identity.
    identity: ({ assessment }) => String(assessment.id),
  },
  AssessmentParticipantAnswers: {
    load: () => import('./review/AssessmentParticipantAnswers').then((m) => m.AssessmentParticipantAnswers),
    header: 'hidden',
    // One assessment has many participants, so both ids are needed. The space keeps them apart: 1
    // and 12 give "1 12", 11 and 2 give "11 2".
    identity: ({ assessment, participant }) => `${assessment.id} ${participant.user?.id}`,
  },
  ParticipateAssessment: {
    load: () => import('./taking/ParticipateAssessment').then((m) => m.ParticipateAssessment),
    identity: ({ assessment }) => String(assessment.id),
  },
  ManageOfflineMarks: {
    load: () => import('./review/ManageOfflineMarks').then((m) => m.ManageOfflineMarks),
  },
  AssessmentMediaPage: {
    load: () => import('./taking/AssessmentMediaPage').then((m) => m.AssessmentMediaPage),
    header: 'hidden',
  },
})

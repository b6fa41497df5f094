import type { ClassroomRecord } from '@/records/classroom'
import type { Id } from '@/records/common'
import type { AssessmentRecord } from '@/records/work'

type Loose = Record<string, unknown>

export type AssessmentsRoutes = {
  CreateAssessment:
    | {
        classroom?: ClassroomRecord
        draftedAssessment?: AssessmentRecord
        isForLearningPath?: boolean
        courseId?: Id
        learningPath?: Loose
        isFromContentsPage?: boolean
      }
    | undefined
  PreviousAssessments: undefined
  ImportQuestionHelp: undefined
  CreateRecordedCourseAssessment: { courseId: Id; lpID: Id; isFromContentsPage: boolean }
  PreviousCourseAssessments: undefined
  CourseAssessments: { courseID: Id; courseName: string }
  AssessmentParticipants: { assessment: AssessmentRecord; classroom: ClassroomRecord }
  AssessmentQuestions: {
    assessment: AssessmentRecord
    isClassroomAssessment: boolean
    classroom?: ClassroomRecord
    courseId?: Id
    learningPathId?: Id
    isFromContentsPage?: boolean
    courseName?: string
  }
  AssessmentParticipantAnswers: {
    assessment: AssessmentRecord
    participant: Loose
    userResult: Loose
    showResult?: boolean
    isClassroomAssessment?: boolean
    isAdmin?: boolean
  }
  ParticipateAssessment: {
    assessment: AssessmentRecord
    isClassroomAssessment: boolean
    classroom?: ClassroomRecord
    courseName?: string
    courseId?: Id
    learningPathId?: Id
  }
  ManageOfflineMarks: { assessment: AssessmentRecord; classroom: ClassroomRecord }
  AssessmentMediaPage: { path: string; size: number; classroomId?: Id }
}

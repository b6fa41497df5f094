import type { AssessmentParticipantRecord, QuizAnswerRecord } from '@/records/assessment'
import type { ClassroomRecord } from '@/records/classroom'
import type { Id } from '@/records/common'
import type { LearningPathItemRecord } from '@/records/learningPath'
import type { AssessmentRecord } from '@/records/work'

export type AssessmentsRoutes = {
  CreateAssessment: {
    /** Where it belongs, unless it is part of a learning path. */
    classroom?: ClassroomRecord
    /** The one to go on with. */
    draftedAssessment?: AssessmentRecord | LearningPathItemRecord
    isForLearningPath?: boolean
    courseId?: Id
    /** The module that holds it. */
    learningPath?: LearningPathItemRecord
    /** The course is published. */
    isFromContentsPage?: boolean
  }
  /** `ask`: who waits for the choice. */
  PreviousAssessments: { ask: string }
  PreviousCourseAssessments: { ask: string }
  CourseAssessments: { courseID: Id; courseName: string; ask: string }
  ImportQuestionHelp: undefined
  CreateRecordedCourseAssessment: { courseId: Id; lpID: Id; isFromContentsPage: boolean }
  AssessmentParticipants: { assessment: AssessmentRecord; classroom: ClassroomRecord }
  AssessmentQuestions: { assessment: AssessmentRecord } & (
    | { isClassroomAssessment: true; classroom: ClassroomRecord }
    | {
        isClassroomAssessment: false
        courseId: Id
        courseName?: string
        /** The module that holds it. */
        learningPathId: Id | undefined
        /** The course is published. */
        isFromContentsPage: boolean
      }
  )
  AssessmentParticipantAnswers: {
    assessment: AssessmentRecord
    participant: AssessmentParticipantRecord
    /** Somebody's own result, not one to evaluate. */
    userResult: boolean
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
    /** What was answered before: it stands in its fields again. */
    kept?: readonly QuizAnswerRecord[]
    /** The service hasn't said yet whether it has an attempt of this student. */
    isUnsure?: boolean
  }
  ManageOfflineMarks: { assessment: AssessmentRecord; classroom: ClassroomRecord }
  AssessmentMediaPage: { path: string; size: number; classroomId?: Id }
}

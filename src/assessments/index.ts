export { ClassroomAssessments } from './ClassroomAssessments'
export type { StaffTab } from './lists/StaffTabs'
export { durationOf, tooShort } from './publishing/duration'
export { LearningPathDurationForm, useLearningPathDuration } from './publishing/LearningPathDurationForm'

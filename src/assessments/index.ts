export { ClassroomAssessments } from './ClassroomAssessments'
export { durationOf, tooShort } from './publishing/duration'
export { LearningPathDurationForm, useLearningPathDuration } from './publishing/LearningPathDurationForm'

export { ClassroomAssessments } from './ClassroomAssessments'
export { DurationFields } from './publishing/DurationFields'
export { durationOf, secondsOf, tooShort } from './publishing/duration'

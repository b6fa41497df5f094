export { ClassroomAssessments } from './ClassroomAssessments'

export { ClassroomAssignments } from './ClassroomAssignments'

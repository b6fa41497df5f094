export * from './offline'
export { StudyMaterial } from './rows/StudyMaterial'
export { ClassroomResources } from './tabs/ClassroomResources'
export { CourseResources } from './tabs/CourseResources'

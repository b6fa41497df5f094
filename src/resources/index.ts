export * from './offline'
export { openResource } from './open'
export { ClassroomResources } from './tabs/ClassroomResources'
export { CourseResources } from './tabs/CourseResources'

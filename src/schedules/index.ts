export { ChooseLessonPlan } from './lessonPlan/ChooseLessonPlan'
export { ModuleAndTopics } from './lessonPlan/ModuleAndTopics'
export type { CoveredTopic } from './lessonPlan/SyllabusModule'

export { ChooseLessonPlan } from './lessonPlan/ChooseLessonPlan'
export { ModuleAndTopics, type CoveredTopic } from './lessonPlan/ModuleAndTopics'

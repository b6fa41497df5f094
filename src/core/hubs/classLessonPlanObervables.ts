/*
 * Offers two lesson-plan events, each on its own subject that keeps nothing, so a listener hears
 * only what is triggered while it is subscribed.
 */
import type { Id } from '@/records/common'
import type { LessonPlanRecord } from '@/records/work'
import { pair } from './hub'

export const classLessonPlanObervables = {
  ...pair<{ courseID: Id; syllabus: LessonPlanRecord; delete?: boolean }>()(
    'getCourseSyllabusObservable',
    'triggerCourseSyllabusObservable',
  ),
  // Here `courseID` carries the classroom's id.
  ...pair<{ courseID: Id; lessonPlan?: LessonPlanRecord }>()(
    'getClassroomLessonPlanObservable',
    'triggerClassroomLessonPlanObservable',
  ),
}

/*
 * Loads the plan of a classroom and keeps it current from two sides: events that bring a whole new
 * plan, and changeTopic, with which a screen records a change to one topic after saving it. Both
 * go through load.change and do not ask the server again.
 */
import { getClassroomLessonPlanApi } from '@/api/lessonPlans'
import { useObservable } from '@/core/hubs/hub'
import { classLessonPlanObervables } from '@/core/hubs/classLessonPlanObervables'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import type { LessonPlanRecord, ModuleTopicRecord } from '@/records/work'
import { useLoad } from '@/ui/data/useLoad'

/**
 * Wrapped in an object, so that "loaded, but no plan" differs from "not loaded yet". A plan
 * without an id counts as none.
 */
const planOf = (plan?: LessonPlanRecord | null) => ({ plan: plan?.id ? plan : undefined })

/**
 * Copies the plan, its modules and the matching topic instead of writing into them; topics with
 * another id stay the same objects.
 */
const withTopic = (plan: LessonPlanRecord, id: Id, change: Partial<ModuleTopicRecord>): LessonPlanRecord => ({
  ...plan,
  modules: plan.modules?.map((module) => ({
    ...module,
    modulePlans: module.modulePlans?.map((topic) => (sameId(topic.id, id) ? { ...topic, ...change } : topic)),
  })),
})

/** The plan that a classroom follows, with how far it has come; every open view of it shows the same. */
export function useLessonPlan(classroomID: Id) {
  const load = useLoad(['classroomLessonPlan', classroomID], async () =>
    planOf(await getClassroomLessonPlanApi(classroomID)),
  )
  // This event carries the id to match in courseID, and it is compared with the classroom's id.
  useObservable(classLessonPlanObervables.getClassroomLessonPlanObservable, ({ courseID, lessonPlan }) => {
    if (sameId(courseID, classroomID)) load.change(() => planOf(lessonPlan))
  })
  return {
    load,
    // Does nothing to the data when there is no plan.
    changeTopic: (id: Id, change: Partial<ModuleTopicRecord>) =>
      load.change(({ plan }) => ({ plan: plan && withTopic(plan, id, change) })),
  }
}

/*
 * Shows how far a classroom has come in its lesson plan and records topics as covered. Plans are
 * shared through syllabusID while progress is kept per classroom, so viewLessonPlan joins the two
 * on each call. cover only stores; tellLessonPlan has to follow for members to see it.
 */
import { tell } from '../kernel/realtime'
import type { World } from '../kernel/world'
import type { Classroom } from '../seed/classrooms'
import { covered, lessonPlans } from '../seed/lessonPlans'
import { membersOf } from './classroom'

const coveredIn = (world: World, classroom: number, topic: number) =>
  covered(world).find((row) => row.classroomID === classroom && row.topic === topic)

/** A classroom's plan with how far it has come; null when it follows none. */
export function viewLessonPlan(world: World, { id: classroom, syllabusID = 0 }: Classroom) {
  const plan = lessonPlans(world).get(syllabusID)
  if (!plan) return null
  const { id, name, modules } = plan
  return {
    id,
    name,
    modules: modules.map(({ topics, ...module }) => ({
      ...module,
      modulePlans: topics.map((topic) => ({
        ...topic,
        completedOn: coveredIn(world, classroom, topic.id)?.time,
      })),
    })),
  }
}

export function tellLessonPlan(world: World, classroom: Classroom) {
  // The view's null becomes undefined when no plan is followed.
  const lessonPlan = viewLessonPlan(world, classroom) ?? undefined
  tell(world, membersOf(world, classroom), 'lesson_plan', () => ({ courseID: classroom.id, lessonPlan }))
  return lessonPlan
}

export function cover(world: World, classroom: Classroom, topic: number, time: string) {
  // The first date stands: covering a topic again changes nothing.
  if (coveredIn(world, classroom.id, topic)) return
  covered(world).add({ id: world.newId(), classroomID: classroom.id, topic, time })
}

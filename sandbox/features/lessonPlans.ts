/*
 * Shows the lesson plan of a classroom, prints it as a PDF and keeps track of the topics covered.
 * A classroom points to its plan by `syllabusID`, while progress is kept apart in `covered`, by
 * classroom, so that classrooms can share a plan. `viewLessonPlan` brings the two together for
 * reading, and changes are followed by `tellLessonPlan`.
 */
import { members } from '../kernel/members'
import { refuse } from '../kernel/refusal'
import { pdfReport } from '../kernel/report'
import { service } from '../kernel/router'
import { covered, lessonPlans } from '../seed/lessonPlans'
import { enterClassroom } from '../shared/classroom'
import { cover, tellLessonPlan, viewLessonPlan } from '../shared/lessonPlan'

const named = ({ id, name }: { id: number; name: string }) => ({ id, name })

service('classroom-service', {
  'GET /v1/course/classroom/:id/lesson-plan': (call, { id }) =>
    viewLessonPlan(call.world, enterClassroom(call, id)),
  'GET /v1/course/classroom/:id/lesson-plan/pdf/mob': (call, { id }) => {
    const plan = viewLessonPlan(call.world, enterClassroom(call, id)) ?? refuse(404, 'Lesson plan not found')
    // Gives one flat list: the name of each module, then its topics indented, with x for completed
    // and - for open. A module "Algebra" with "Sets" done gives "Algebra" and "   x  Sets".
    const lines = plan.modules.flatMap(({ name, modulePlans }) => [
      name,
      ...modulePlans.map(({ topic, completedOn }) => `   ${completedOn ? 'x' : '-'}  ${topic}`),
    ])
    return pdfReport(plan.name, lines)
  },
  'PUT /v1/course/classroom/:id/syllabus/update': (call, { id }) => {
    const classroom = enterClassroom(call, id, 'ADMIN')
    const { world } = call
    const plan = lessonPlans(world).need(Number(call.field('syllabusID')), 'Lesson plan not found')
    // Checked before anything is deleted, so a refused change leaves the old plan and its progress
    // as they were.
    if (plan.courseID !== classroom.courseID) refuse(400, 'The lesson plan belongs to another course')
    // Progress belongs to the plan being replaced. It is cleared even when the same plan is chosen
    // again, so that starts the classroom afresh.
    for (const row of covered(world).where(({ classroomID }) => classroomID === id))
      covered(world).delete(row.id)
    classroom.syllabusID = plan.id
    return tellLessonPlan(world, classroom)
  },
  'PUT /v1/course/classroom/:id/syllabus/module/topic/:topic/completed': (call, { id, topic }) => {
    const classroom = enterClassroom(call, id, 'ADMIN', 'BROADCASTER')
    const { world } = call
    // If no plan is found, as when none was chosen, the optional chain yields undefined and the
    // answer is the 404 for an unknown topic.
    const plan = lessonPlans(world).get(classroom.syllabusID ?? 0)
    if (!plan?.modules.some(({ topics }) => topics.some((one) => one.id === topic)))
      refuse(404, 'Topic not found')
    // Stored in UTC to the second, without the zone: "2024-05-01T09:30:00.000Z" becomes
    // "2024-05-01T09:30:00".
    cover(world, classroom, topic, call.when(call.text('time')).toISOString().slice(0, 19))
    tellLessonPlan(world, classroom)
    return { message: 'Ok' }
  },

  'GET /v2/course/:id/syllabus': ({ world, user }, { id }) => {
    // Refuses just those who are both outside the course and plain users; other account roles read
    // without a membership.
    if (!members(world).get('course', id, user.id) && user.role === 'USER') refuse(403, 'Access denied')
    return lessonPlans(world)
      .where(({ courseID }) => courseID === id)
      .map(named)
  },
  'GET /v2/course/syllabus/:id': ({ world }, { id }) =>
    lessonPlans(world).need(id, 'Lesson plan not found').modules.map(named),
  'GET /v2/course/classroom/:id/syllabus/module/:module': (call, { id, module }) => {
    const plan = viewLessonPlan(call.world, enterClassroom(call, id))
    const found = plan?.modules.find((one) => one.id === module) ?? refuse(404, 'Module not found')
    // Keeps the topics still open, so a completed one is not offered again.
    return found.modulePlans
      .filter(({ completedOn }) => !completedOn)
      .map((topic) => ({ id: topic.id, name: topic.topic }))
  },
})

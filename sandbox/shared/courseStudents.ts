import { members, type Member } from '../kernel/members'
import { tell } from '../kernel/realtime'
import type { World } from '../kernel/world'
import { classrooms } from '../seed/classrooms'
import { free, type Course } from '../seed/courses'
import type { LearningPathItem } from '../seed/learningPaths'
import { tellCourse } from './course'
import { viewContact } from './people'

/** What a student has bought: the whole path, or some of its modules. */
const owned = (path: LearningPathItem, paid: boolean, user: number) => ({
  ...path,
  paid: paid && !!path.price,
  contents: path.contents?.map((item, at) => ({ ...item, paid: paid && at <= user % 3 })),
})

/** A student as the course's staff sees them: with the fee plan, and in how many of its classrooms. */
export function viewStudent(world: World, course: Course, user: number) {
  const member = members(world).get('course', course.id, user)
  const isHere = ({ of }: Member) => classrooms(world).get(of)?.courseID === course.id
  return {
    ...viewContact(world, user),
    classrooms: members(world).of('classroom', user).filter(isHere).length,
    archive: !!member?.archive,
    plan: (course.paymentPlan !== free && member?.plan) || null,
    learningPath: course.learningPath && owned(course.learningPath, !!member?.plan, user),
  }
}

/** Tells the staff of a course that a student came, changed or left. */
export function tellStudent(world: World, course: Course, user: number, gone = false) {
  const staff = members(world)
    .in('course', course.id)
    .filter(({ role }) => role !== 'FOLLOWER')
  const student = viewStudent(world, course, user)
  tell(
    world,
    staff.map((member) => member.user),
    'course_subscriber',
    () => ({ courseID: course.id, user: student, delete: gone }),
  )
}

/** Makes people students of a course; those who belong to it already stay what they are. */
export function enrol(world: World, course: Course, users: readonly number[]): number[] {
  const added = users.filter((user) => !members(world).get('course', course.id, user))
  for (const user of added) {
    members(world).add({ scope: 'course', of: course.id, user, role: 'FOLLOWER', time: world.time() })
    tellStudent(world, course, user)
  }
  if (added.length) tellCourse(world, course)
  return added
}

import { members, type Member } from '../kernel/members'
import { tell } from '../kernel/realtime'
import type { World } from '../kernel/world'
import { classrooms } from '../seed/classrooms'
import { free, moduleWise, type Course } from '../seed/courses'
import { payments } from '../seed/payments'
import { tellCourse } from './course'
import { ownsModule, viewItem, type ViewedItem } from './learningPath'
import { viewContact } from './people'

/** What a student has paid for a part of a course; a course that is sold whole has one price. */
function paymentFor(world: World, course: Course, student: number, { price = 0, feeDiscount }: ViewedItem) {
  if (course.paymentType === moduleWise) {
    const { type, discount } = feeDiscount ?? { type: 1, discount: 0 }
    return { currency: 'INR', paidAmount: type ? price - discount : price * (1 - discount / 100) }
  }
  const own = payments(world).where(({ courseID, user }) => courseID === course.id && user === student)
  return { currency: 'INR', paidAmount: own.reduce((sum, { paidAmount }) => sum + paidAmount, 0) }
}

/** The path of a course as one of its students has bought and followed it, for the staff. */
function pathOf(world: World, course: Course, student: number) {
  const owns = (module: number) => ownsModule(world, course, student, module)
  const reader = { world, price: (amount?: number) => amount, currency: 'INR', teaches: true, student, owns }
  const held = (item: ViewedItem): ViewedItem => ({
    ...item,
    ...(item.contents && owns(item.id) && { payment: paymentFor(world, course, student, item) }),
    ...(item.contents && { contents: item.contents.filter((one) => !one.unPublished).map(held) }),
  })
  return course.learningPath && held(viewItem(course.learningPath, reader))
}

/** A student as the course's staff sees them: with the fee plan, and in how many of its classrooms. */
export function viewStudent(world: World, course: Course, user: number) {
  const member = members(world).get('course', course.id, user)
  const isHere = ({ of }: Member) => classrooms(world).get(of)?.courseID === course.id
  return {
    ...viewContact(world, user),
    classrooms: members(world).of('classroom', user).filter(isHere).length,
    archive: !!member?.archive,
    plan:
      course.paymentPlan !== free && member?.plan
        ? { fee: course.fee, currency: 'INR', paymentType: course.paymentType, ...member.plan }
        : null,
    learningPath: pathOf(world, course, user),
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

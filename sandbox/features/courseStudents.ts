/*
 * Lists the students of a course for its staff, and removes or archives them. A student here is a
 * membership with the role FOLLOWER and no `archive`; `attends` decides that for the list, the
 * head count and `find` alike. Removal goes through `leave`, which also takes the student out of
 * the classrooms of that course. Archiving with an end time keeps the membership, and without one
 * it is the same as removal.
 */
import type { Call } from '../kernel/call'
import { members, needRole, type Member } from '../kernel/members'
import { matches, page } from '../kernel/paging'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { classrooms } from '../seed/classrooms'
import { courses, type Course } from '../seed/courses'
import { people } from '../seed/people'
import { accessEnd } from '../shared/archive'
import { tellClassroom } from '../shared/classroom'
import { tellCourse } from '../shared/course'
import { tellStudent, viewStudent } from '../shared/courseStudents'

const staff = ['ADMIN', 'OWNER', 'COURSE_MANAGER', 'BROADCASTER', 'ANALYST']
const attends = ({ role, archive }: Member) => role === 'FOLLOWER' && !archive

/** 0: no plan, 1: payment due, 2: plan ended, 3: paid. */
function feeState({ world }: Call, { plan }: Member): number {
  // The order of the checks matters: a plan that has ended gives 2 even if it was paid for longer.
  // With an end on day 8, paid until day 10, day 9 gives 2 and not 3. A plan without an end can
  // only be due or paid.
  const now = world.time()
  if (!plan) return 0
  if (plan.planEnd && plan.planEnd <= now) return 2
  return plan.planExpiry <= now ? 1 : 3
}

function listed(
  call: Call,
  { id, text = '', ...at }: { id: number; text?: string; index: number; size: number },
) {
  needRole(call, 'course', id, ...staff)
  const { world, query } = call
  const course = courses(world).need(id, 'Course not found')
  // Without `Filter` all students pass. `Filter=0` asks for those without a plan, and a value that
  // is no number fits nobody, since NaN equals nothing.
  const filter = query.get('Filter')
  const fits = (member: Member) => {
    const { firstName, lastName, regNo, username } = people(world).need(member.user, 'User not found')
    const isFound = !text || matches(text, firstName, lastName, regNo, username)
    return isFound && (filter === null || feeState(call, member) === Number(filter))
  }
  // Filtering comes before paging, so index and size count the students that fit.
  const students = members(world).in('course', id).filter(attends).filter(fits)
  return page(students, at, ({ user }) => viewStudent(world, course, user))
}

function find(call: Call, { id, student }: { id: number; student: number }): [Course, Member] {
  needRole(call, 'course', id, 'ADMIN', 'COURSE_MANAGER')
  const member = members(call.world).get('course', id, student)
  // An archived student gets the same 404 as a stranger, so nobody can be archived twice.
  return member && attends(member)
    ? [courses(call.world).need(id, 'Course not found'), member]
    : refuse(404, 'Student not found')
}

function leaveClassrooms({ world }: Call, { id }: Course, student: number) {
  for (const member of members(world).of('classroom', student)) {
    const classroom = classrooms(world).get(member.of)
    // Classrooms of other courses stay untouched, and so does a membership whose classroom is not
    // found.
    if (classroom?.courseID !== id) continue
    // This call names the student and runs while the membership is still there; the one after the
    // removal deals with the classroom as it is then.
    tellClassroom(world, classroom, [student], true)
    members(world).remove(member)
    tellClassroom(world, classroom)
  }
}

/** Nothing leaves the sandbox. */
function invite(call: Call, id: number, ...fields: string[]) {
  needRole(call, 'course', id, 'ADMIN', 'COURSE_MANAGER')
  fields.forEach((field) => call.text(field))
  return { message: 'Invitation sent' }
}

function leave(call: Call, at: { id: number; student: number }) {
  const [course, member] = find(call, at)
  // What is addressed to the student goes out before the membership is removed. The last
  // `tellCourse` comes after it, so that it works on the course without this student.
  tellCourse(call.world, course, [at.student], true)
  leaveClassrooms(call, course, at.student)
  tellStudent(call.world, course, at.student, true)
  members(call.world).remove(member)
  tellCourse(call.world, course)
}

service('classroom-service', {
  'GET /v1/course/:id/followers/:index/:size': listed,
  'GET /v1/course/:id/followers/{text}/:index/:size': listed,
  'GET /v1/course/:id/students/status': (call, { id }) => {
    needRole(call, 'course', id, 'ADMIN', 'COURSE_MANAGER')
    const students = members(call.world).in('course', id).filter(attends).length
    // A limit of 0 counts as no limit set and gives 1000 as well.
    return { maxStudents: courses(call.world).get(id)?.maxSubscribersAllowed || 1000, students }
  },
  'GET /v1/course/:id/remove/:student': (call, at) => {
    leave(call, at)
    return { message: 'Removed successfully' }
  },
  'POST /v1/course/:id/student/:student/archive': (call, at) => {
    const [course, member] = find(call, at)
    // With a time the row stays, and a set `archive` makes `attends` false from then on.
    if (call.note('archiveTime')) {
      member.archive = accessEnd(call)
      tellStudent(call.world, course, at.student, true)
      tellCourse(call.world, course)
    } else leave(call, at)
    return { message: 'Archived successfully' }
  },
  'POST /v1/course/:id/subscriber/invite/email': (call, { id }) => invite(call, id, 'email'),
  'POST /v2/course/:id/subscriber/invite/phone': (call, { id }) => invite(call, id, 'countryCode', 'phone'),
})

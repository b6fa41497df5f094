/*
 * Lists, adds, removes and archives the students of a classroom, and offers some of the same for a
 * course. A student is a membership with the role FOLLOWER: archiving sets a field on it and keeps
 * it, removing deletes it. The listings of students share one filter that hides archived members.
 * Routes that change a classroom's students send the staff an event about the student, then
 * refresh the classroom, while archiving the whole classroom tells students and staff different
 * things.
 */
import type { Call } from '../kernel/call'
import { members, needRole, type Member } from '../kernel/members'
import { matches, page } from '../kernel/paging'
import { tell } from '../kernel/realtime'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import type { Classroom } from '../seed/classrooms'
import { courses } from '../seed/courses'
import { participations } from '../seed/participations'
import { people } from '../seed/people'
import { accessEnd } from '../shared/archive'
import { enterClassroom, tellClassroom } from '../shared/classroom'
import { enrol } from '../shared/courseStudents'
import { viewContact } from '../shared/people'

type At = { index: number; size: number }
/**
 * Any archive value that isn't empty hides the student; it isn't compared with the current time.
 */
const attends = ({ role, archive }: Member) => role === 'FOLLOWER' && !archive

/**
 * Archived members drop out before their user is looked up, so a missing user is refused only for
 * active students. An empty text keeps everybody.
 */
function students({ world }: Call, scope: 'classroom' | 'course', id: number, text = ''): Member[] {
  const found = ({ user }: Member) => {
    const { firstName, lastName, regNo, username } = people(world).need(user, 'User not found')
    return !text || matches(text, firstName, lastName, regNo, username)
  }
  return members(world).in(scope, id).filter(attends).filter(found)
}

/**
 * Reads nothing but member.user, which lets callers pass an object with only that field. The regNo
 * goes out as registerNumber.
 */
const view = (call: Call) => (member: Member) => {
  const { regNo, ...person } = viewContact(call.world, member.user)
  return { ...person, registerNumber: regNo }
}

/**
 * Serves routes with and without {text}; without it, text is undefined and the default '' in
 * students applies. What is left after id and text is the paging.
 */
function listed(call: Call, { id, text, ...at }: At & { id: number; text?: string }) {
  enterClassroom(call, id, 'ADMIN', 'BROADCASTER', 'ANALYST')
  return page(students(call, 'classroom', id, text), at, view(call))
}

/** The students of the classroom's course, with a mark on those who are in the classroom already. */
function candidates(call: Call, { id, text, ...at }: At & { id: number; text?: string }) {
  const { courseID } = enterClassroom(call, id, 'ADMIN')
  return page(students(call, 'course', courseID, text), at, ({ user }) => {
    // This lookup doesn't filter, so a student archived in the classroom still gets student: true,
    // and archive then holds the stored value. Someone who was never in it gets false and ''.
    const member = members(call.world).get('classroom', id, user)
    return { ...viewContact(call.world, user), student: !!member, archive: member?.archive ?? '' }
  })
}

/**
 * Goes to every member who isn't a FOLLOWER, so the student doesn't get this event and has to be
 * told separately.
 */
function tellStudent(call: Call, classroom: Classroom, user: number, gone: boolean) {
  const staff = members(call.world)
    .in('classroom', classroom.id)
    .filter(({ role }) => role !== 'FOLLOWER')
  const student = view(call)({ user } as Member)
  tell(
    call.world,
    staff.map((member) => member.user),
    'classroom_subscriber',
    () => ({ channelID: classroom.id, user: student, delete: gone }),
  )
}

/** The ids of users that the app sends along; they have to exist. */
function chosen(call: Call): number[] {
  const ids = call.field('userIDs')
  if (!Array.isArray(ids) || !ids.length) return refuse(400, 'userIDs is required')
  // All ids are checked before the caller adds anybody, so one unknown id refuses the whole
  // request with nothing changed.
  return ids.map((id) => people(call.world).need(Number(id), 'User not found').id)
}

service('classroom-service', {
  'GET /v1/users/:me/channel/:id/followers/:index/:size': listed,
  'GET /v1/classroom/:id/followers/{text}/:index/:size': listed,
  'GET /v1/classroom/:id/followers': (call, { id }) => {
    enterClassroom(call, id, 'ADMIN', 'BROADCASTER', 'ANALYST')
    return students(call, 'classroom', id).map(view(call))
  },
  'GET /v1/users/:me/channel/:id/course/subscriber/:index/:size': candidates,
  'GET /v1/classroom/:id/course/subscriber/{text}/:index/:size': candidates,
  // In a college the classroom is the course.
  'GET /v1/clg_course/:id/students/:index/:size': candidates,
  'GET /v1/clg_course/:id/students/{text}/:index/:size': candidates,

  'POST /v1/users/:me/classroom/:id/subscriber/add': (call, { id }) => {
    const classroom = enterClassroom(call, id, 'ADMIN')
    const { world } = call
    // People who are members already, in any role or archived, are skipped: they keep their
    // membership as it is and are missing from the answer.
    const added = chosen(call).filter((user) => !members(world).get('classroom', id, user))
    for (const user of added) {
      members(world).add({ scope: 'classroom', of: id, user, role: 'FOLLOWER', time: world.time() })
      tellStudent(call, classroom, user, false)
    }
    tellClassroom(world, classroom)
    return added.map((user) => view(call)({ user } as Member))
  },
  'GET /v1/users/:me/channel/:id/remove/:student': (call, { id, student }) => {
    const classroom = enterClassroom(call, id, 'ADMIN')
    const member = members(call.world).get('classroom', id, student)
    // A missing member has the role undefined here, so strangers and staff both end in the same
    // 404, and staff can't be removed by this route.
    if (member?.role !== 'FOLLOWER') return refuse(404, 'Student not found')
    // The student's id is passed explicitly and before the removal, since afterwards the
    // classroom's memberships no longer name them.
    tellClassroom(call.world, classroom, [student], true)
    members(call.world).remove(member)
    tellStudent(call, classroom, student, true)
    tellClassroom(call.world, classroom)
    return { message: 'Removed successfully' }
  },

  'POST /classroom/:id/student/:student/archive': (call, { id, student }) => {
    const classroom = enterClassroom(call, id, 'ADMIN')
    const member = members(call.world).get('classroom', id, student)
    if (member?.role !== 'FOLLOWER') return refuse(404, 'Student not found')
    // The membership stays and only gets its end of access. For the staff it looks like a removal,
    // as their event says gone.
    member.archive = accessEnd(call)
    tellStudent(call, classroom, student, true)
    tellClassroom(call.world, classroom)
    return { message: 'Archived successfully' }
  },
  'POST /v1/classroom/:id/archive': (call, { id }) => {
    const classroom = enterClassroom(call, id, 'ADMIN')
    // Set before anybody is told, so the classroom handed to tellClassroom already carries its
    // archive value.
    classroom.archive = accessEnd(call)
    const isStudent = ({ role }: Member) => role === 'FOLLOWER'
    const all = members(call.world).in('classroom', id)
    // Students are told with gone false, because they keep an archived classroom in their list
    // until their access ends; everyone else is told that it is gone.
    for (const [told, gone] of [
      [all.filter(isStudent), false],
      [all.filter((member) => !isStudent(member)), true],
    ] as const)
      tellClassroom(
        call.world,
        classroom,
        told.map(({ user }) => user),
        gone,
      )
    return { message: 'Archived successfully' }
  },

  'GET /v1/course/:id/people/{text}/:index/:size': (call, { id, text, ...at }) => {
    needRole(call, 'course', id, 'ADMIN', 'COURSE_MANAGER')
    // Searches all people, not only those of the course; whoever isn't in the course shows up as
    // GUEST with an empty archive.
    const found = people(call.world).where(({ firstName, lastName, regNo, username }) =>
      matches(text, firstName, lastName, regNo, username),
    )
    return page(found, at, (person) => {
      const member = members(call.world).get('course', id, person.id)
      return {
        ...viewContact(call.world, person.id),
        role: member?.role ?? 'GUEST',
        archive: member?.archive ?? '',
      }
    })
  },
  'POST /v1/course/:id/subscriber/add': (call, { id }) => {
    needRole(call, 'course', id, 'ADMIN', 'COURSE_MANAGER')
    const { world } = call
    // The course is looked up before the ids are read, so an unknown course is refused first.
    const added = enrol(world, courses(world).need(id, 'Course not found'), chosen(call))
    return added.map((user) => viewContact(world, user))
  },

  'GET /v1/classroom/:id/class-participation/:index/:size': (call, { id, ...at }) => {
    const classroom = enterClassroom(call, id)
    // True for a student of this classroom; other roles get the scores of all participants below.
    const isOwn = members(call.world).get('classroom', id, call.user.id)?.role === 'FOLLOWER'
    const rows = participations(call.world).where(({ classroomID }) => classroomID === classroom.id)
    // Taking scores out of the row keeps the full list from travelling along in the spread. The
    // score is the caller's own and stays undefined if they have none.
    return page(rows, at, ({ scores, ...row }) => ({
      ...row,
      score: scores.find(({ user }) => user === call.user.id)?.score,
      // Students see only their own points.
      students: isOwn
        ? []
        : scores.map(({ user, score }) => ({ user: viewContact(call.world, user), score })),
    }))
  },
})

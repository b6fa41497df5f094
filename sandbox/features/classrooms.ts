/*
 * Finds the classrooms that a user can list and carries out actions on a single one: pinning,
 * joining, changing its icon and deleting it. The lists start from the user's memberships, from a
 * course or from a search over all classrooms, and go through the same view. Each action looks the
 * classroom up first, so an unknown id is refused before roles are checked. Changes are announced
 * after they are made, except for deletion, which is announced while the classroom is still
 * stored.
 */
import { keep } from '../kernel/files'
import { members, needRole } from '../kernel/members'
import { matches, page } from '../kernel/paging'
import { tell } from '../kernel/realtime'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import type { Call } from '../kernel/call'
import { classrooms, type Classroom } from '../seed/classrooms'
import { courses } from '../seed/courses'
import { tellClassroom, viewClassroom } from '../shared/classroom'
import { viewPerson } from '../shared/people'

const find = ({ world }: Call, id: number) => classrooms(world).need(id, 'Classroom not found')

/**
 * Compares the times as text with b first, which puts the newest on top as long as all times share
 * a format that sorts as text.
 */
const newest = (a: Classroom, b: Classroom) => b.time.localeCompare(a.time)

function joined({ world, query }: Call, user: number): Classroom[] {
  // A missing or empty parameter becomes 0, which the filter below reads as no restriction.
  const organization = Number(query.get('organizationID') ?? 0)
  return members(world)
    .of('classroom', user)
    .flatMap(({ of, role }) => {
      // A membership whose classroom isn't found gives undefined here and drops out through the
      // empty list.
      const classroom = classrooms(world).get(of)
      // Its students keep an archived classroom until their access ends.
      return classroom && (!classroom.archive || role === 'FOLLOWER') ? classroom : []
    })
    .filter(({ courseID }) => !organization || courses(world).get(courseID)?.organization === organization)
    .toSorted(newest)
}

/** Students see those that they belong to. */
function inCourse(call: Call, course: number): Classroom[] {
  // Any role in the course is enough to get in; the role found then decides how much of the course
  // is shown.
  const { role } = needRole(call, 'course', course)
  return classrooms(call.world)
    .where(({ id, courseID }) => {
      const isMember = !!members(call.world).get('classroom', id, call.user.id)
      // In a course with classrooms 1 and 2, a FOLLOWER who belongs to 2 gets only 2, while a
      // COURSE_MANAGER gets both even without belonging to either.
      return courseID === course && (role !== 'FOLLOWER' || isMember)
    })
    .toSorted(newest)
}

/**
 * Passes call.viewer instead of call.user, and serves the public route as well as the signed-in
 * lists.
 */
const view = (call: Call) => (classroom: Classroom) => viewClassroom(call.world, classroom, call.viewer)

const pin =
  (pinned: boolean) =>
  (call: Call, { id }: { id: number }) => {
    const classroom = find(call, id)
    // The pin lives on the caller's membership, so it is personal. The assignment needs needRole
    // to hand back the stored record rather than a copy.
    needRole(call, 'classroom', id).pinned = pinned
    // The user may have the app open on another device.
    tellClassroom(call.world, classroom, [call.user.id])
    return view(call)(classroom)
  }

const one = (call: Call, { id }: { id: number }) => view(call)(find(call, id))

service('classroom-service', {
  'GET /v1/classroom/:id': one,
  'GET /public/v1/classroom/:id': one,
  'GET /v1/enterprise/{enterprise}/classroom/:index/:size': (call, at) =>
    page(joined(call, call.user.id), at, view(call)),
  'GET /v1/enterprise/{enterprise}/student/:user/classroom/:index/:size': (call, { user, ...at }) =>
    page(joined(call, user), at, view(call)),
  'GET /v1/enterprise/{enterprise}/classroom/pin/:index/:size': (call, at) => {
    // A membership that was never pinned has no value here and counts as not pinned.
    const pinned = ({ id }: Classroom) => members(call.world).get('classroom', id, call.user.id)?.pinned
    return page(joined(call, call.user.id).filter(pinned), at, view(call))
  },
  'GET /v1/users/:me/course/:course/classroom/:index/:size': (call, { course, ...at }) =>
    page(inCourse(call, course), at, view(call)),
  'GET /v1/course/:course/classroom/{text}/:index/:size': (call, { course, text, ...at }) =>
    page(
      inCourse(call, course).filter(({ name }) => matches(text, name)),
      at,
      view(call),
    ),
  'GET /v1/course/:course/classrooms': (call, { course }) => {
    // Any member of the course gets all of its classrooms here, students included, unlike the
    // lists built on inCourse.
    needRole(call, 'course', course)
    return classrooms(call.world)
      .where(({ courseID }) => courseID === course)
      .map(view(call))
  },
  'POST /v1/users/classroom/:id/role/members': (call, { id }) => {
    needRole(call, 'classroom', id)
    // If roles isn't an array the filter matches nobody and the answer is an empty list rather
    // than a refusal.
    const roles = call.field('roles')
    return members(call.world)
      .in('classroom', id)
      .filter(({ role }) => Array.isArray(roles) && roles.includes(role))
      .map(({ user }) => user)
  },
  'GET /v1/classroom/:id/pin': pin(true),
  'GET /v1/classroom/:id/unpin': pin(false),

  // Strangers find the classrooms of courses that are advertised.
  'GET /v1/users/:me/enterprise/{enterprise}/channel/{text}/:index/:size': (call, { text, ...at }) => {
    const { world, user } = call
    // Gives a membership, a flag or undefined, hence the !! where it is used. The name is matched
    // first, so memberships are looked up only for rows that fit the text.
    const open = ({ id, courseID }: Classroom) =>
      members(world).get('classroom', id, user.id) || courses(world).get(courseID)?.marketPlace
    const found = classrooms(world).where((row) => matches(text, row.name) && !!open(row))
    return page(found.toSorted(newest), at, view(call))
  },

  'GET /v1/users/:me/channel/:id/join': (call, { id }) => {
    const { world, user } = call
    const classroom = find(call, id)
    if (members(world).get('classroom', id, user.id)) refuse(400, 'Already a member')
    // Joining is for students of the course: finding an advertised classroom through the search
    // isn't enough without the FOLLOWER role in its course.
    needRole(call, 'course', classroom.courseID, 'FOLLOWER')
    members(world).add({ scope: 'classroom', of: id, user: user.id, role: 'FOLLOWER', time: world.time() })
    // The new member was just added as a FOLLOWER and so isn't among the staff, which is why
    // tellClassroom below names them.
    const staff = members(world)
      .in('classroom', id)
      .filter(({ role }) => role !== 'FOLLOWER')
    tell(
      world,
      staff.map((member) => member.user),
      'classroom_subscriber',
      () => ({
        channelID: id,
        user: viewPerson(world, user.id),
        delete: false,
      }),
    )
    tellClassroom(world, classroom, [user.id])
    return { channel: view(call)(classroom) }
  },

  'POST /v1/users/:me/channel/:id/icon': (call, { id }) => {
    const classroom = find(call, id)
    needRole(call, 'classroom', id, 'ADMIN')
    const icon = call.file('channelIcon')
    // Goes by the declared type: 'image/png' passes and 'application/pdf' is refused, before
    // anything is kept.
    if (!icon.type.startsWith('image/')) refuse(400, 'File not supported')
    classroom.picture = keep(call.world, icon)
    tellClassroom(call.world, classroom)
    return view(call)(classroom)
  },
  'DELETE /v1/users/:me/channel/:id/icon': (call, { id }) => {
    const classroom = find(call, id)
    needRole(call, 'classroom', id, 'ADMIN')
    classroom.picture = undefined
    tellClassroom(call.world, classroom)
    return view(call)(classroom)
  },

  'DELETE /v2/classroom/:id': (call, { id }) => {
    const classroom = find(call, id)
    needRole(call, 'classroom', id, 'ADMIN')
    // Comes after the role check and before the announcement, so a deletion that isn't confirmed
    // is never announced.
    call.confirm()
    // Passing undefined leaves the choice of recipients to tellClassroom; true marks the classroom
    // as gone.
    tellClassroom(call.world, classroom, undefined, true)
    classrooms(call.world).delete(id)
    return { message: 'Channel deleted successfully' }
  },
})

/*
 * Runs a notice board on which managers post and delete notices and users read those that concern
 * them. A notice's privacy codes decide in concerns who is addressed, manages decides who
 * administers it, and tellNotice pushes a new or deleted notice to both groups. Whether a notice
 * was seen is not stored with it: view works that out from the one reading time that readUntil
 * keeps for a user. A notice therefore goes out through view, built for the user who gets it.
 */
import type { Call } from '../kernel/call'
import { day } from '../kernel/clock'
import { members } from '../kernel/members'
import { fileRef } from '../kernel/chat'
import { page } from '../kernel/paging'
import { tell } from '../kernel/realtime'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { perWorld, type World } from '../kernel/world'
import { classrooms } from '../seed/classrooms'
import { courses } from '../seed/courses'
import { notices, type Notice } from '../seed/notices'
import { people, type Person } from '../seed/people'
import { roleOf } from '../shared/people'

/** Until when each user has read the board; nobody has read the last week yet. */
const readUntil = perWorld((world) => {
  const lastWeek = world.time(-7 * day)
  const times = new Map<number, string>()
  return {
    get: (user: number) => times.get(user) ?? lastWeek,
    set: (user: number, time: string) => times.set(user, time),
  }
})

const runs = (world: World, person: Person) => ['OWNER', 'ADMIN'].includes(roleOf(world, person))
const needManager = ({ world, user }: Call) => runs(world, user) || refuse(403, 'Access denied')

/**
 * A notice without an organisation counts for that of its course. With neither, the result is
 * undefined, and just managers who have no organisation themselves can manage it.
 */
const organizationOf = (world: World, { organization, course = 0 }: Notice) =>
  organization ?? courses(world).get(course)?.organization

/** Who runs an organisation sees its notices only. */
const manages = (world: World, person: Person, notice: Notice) =>
  runs(world, person) && (!person.organizationID || organizationOf(world, notice) === person.organizationID)
const managed = ({ world, user }: Call) => notices(world).where((notice) => manages(world, user, notice))

/**
 * A place in one of the organisation's courses is enough, whatever the role there, so a student
 * without an organizationID still gets its notices.
 */
function belongsTo(world: World, organization: number, { id, organizationID }: Person): boolean {
  const joined = members(world).of('course', id)
  return (
    organizationID === organization ||
    joined.some(({ of }) => courses(world).get(of)?.organization === organization)
  )
}

/** The roles that the codes of a course and of a classroom stand for. */
const ofCourse: Record<number, string> = { 4: 'ADMIN', 5: 'ANALYST', 6: 'FOLLOWER', 7: 'COURSE_MANAGER' }
const ofClassroom: Record<number, string> = { 8: 'ADMIN', 9: 'ANALYST', 10: 'FOLLOWER', 11: 'BROADCASTER' }

/**
 * The organisation is a gate, while the privacy codes are alternatives: once past the gate, one
 * matching code is enough. With privacy [2, 5], a plain user without a tutor profile matches by 2,
 * and an analyst of the notice's course by 5. An empty list matches nobody.
 */
function concerns(world: World, notice: Notice, person: Person): boolean {
  const { privacy, course = 0, classroom = 0, organization } = notice
  if (organization && !belongsTo(world, organization, person)) return false
  const role = members(world).get('course', course, person.id)?.role
  const roleInClassroom = members(world).get('classroom', classroom, person.id)?.role
  // The position is the privacy code, 0 to 2, so the order must stay. Code 3 is tested separately
  // below, and an unknown code finds undefined here and matches nobody.
  const groups = [
    runs(world, person),
    person.role === 'ANALYST',
    person.role === 'USER' && !person.tutorProfile,
  ]
  return privacy.some((group) => {
    if (group === 3) return !!person.tutorProfile
    if (group in ofCourse) return role === ofCourse[group]
    if (group in ofClassroom) return roleInClassroom === ofClassroom[group]
    return !!groups[group]
  })
}

function view(world: World, notice: Notice, user: Person) {
  const named = (record?: { id: number; name: string }) => record && { id: record.id, name: record.name }
  // The spread comes first so that the records with names replace the plain ids. The times are
  // compared as texts, which works while both sides share the format of world.time.
  return {
    ...notice,
    course: named(courses(world).get(notice.course ?? 0)),
    classroom: named(classrooms(world).get(notice.classroom ?? 0)),
    seen: notice.time <= readUntil(world).get(user.id),
  }
}

const viewFor =
  ({ world, user }: Call) =>
  (notice: Notice) =>
    view(world, notice, user)

/**
 * Managers are told even when no privacy code covers them, as the notice is in their admin list.
 * The view is built for each viewer because seen differs between them.
 */
function tellNotice(world: World, notice: Notice, gone = false) {
  const readers = [...people(world).values()].filter(
    (one) => manages(world, one, notice) || concerns(world, notice, one),
  )
  tell(
    world,
    readers.map(({ id }) => id),
    'notice_board',
    (viewer) => ({ notice: view(world, notice, viewer), delete: gone }),
  )
}

/**
 * Being a manager does not put a notice here; the unseen count rests on this list and not on the
 * admin one.
 */
const board = ({ world, user }: Call) =>
  notices(world)
    .where((notice) => concerns(world, notice, user))
    .toSorted((a, b) => b.time.localeCompare(a.time))

service('settings-service', {
  'GET /v1/enterprise/{enterprise}/notice/:index/:size': (call, at) => page(board(call), at, viewFor(call)),
  'GET /v1/enterprise/{enterprise}/notice/admin/:index/:size': (call, at) => {
    needManager(call)
    return page(
      managed(call).toSorted((a, b) => b.time.localeCompare(a.time)),
      at,
      viewFor(call),
    )
  },
  'GET /v1/enterprise/{enterprise}/notice/unseen': (call) => ({
    count: board(call)
      .map(viewFor(call))
      .filter(({ seen }) => !seen).length,
  }),
  'GET /v1/enterprise/{enterprise}/notice/seen': ({ world, user }) => {
    // From now on, notices with a later time count as unseen.
    readUntil(world).set(user.id, world.time())
    return { message: 'Ok' }
  },
  'POST /v1/enterprise/{enterprise}/notice': (call) => {
    const { world, user } = call
    needManager(call)
    const privacy: number[] = []
    // The codes arrive as separate fields, privacy[0], privacy[1] and so on. Reading stops at the
    // first gap, so fields 0 and 2 without 1 yield just the first code.
    for (let at = 0; call.field(`privacy[${at}]`) !== undefined; at++)
      privacy.push(Number(call.text(`privacy[${at}]`)))
    const upload = call.files.get('file')
    // A file can stand in for the message, but not for the privacy codes.
    if (!upload && !call.note('msg')) refuse(400, 'msg is required')
    if (!privacy.length) refuse(400, 'privacy is required')
    // A courseID or classroomID that is absent, 0 or not a number becomes undefined, which means
    // the notice is tied to none. The organisation is the poster's own and is not read from the
    // form.
    const notice = notices(world).add({
      id: world.newId(),
      msg: call.note('msg'),
      privacy,
      course: Number(call.note('courseID')) || undefined,
      classroom: Number(call.note('classroomID')) || undefined,
      organization: user.organizationID,
      time: world.time(),
      ...(upload && { img: fileRef(world, upload), fileName: upload.name, contentType: upload.type }),
    })
    tellNotice(world, notice)
    return view(world, notice, user)
  },
  'DELETE /v1/notice/:id': (call, { id }) => {
    const { world } = call
    needManager(call)
    // The search covers just the notices this user manages, so one of another organisation gives
    // the same 404 as one that does not exist.
    const notice = managed(call).find((one) => one.id === id) ?? refuse(404, 'Notice not found')
    tellNotice(world, notice, true)
    notices(world).delete(id)
    return { message: 'Deleted successfully' }
  },
})

/*
 * Manages who holds which role in four places: the institution, an organisation, a course and a
 * classroom. The institution's role sits on the person itself, whereas the other three are
 * membership records, and joining an organisation also sets the person's organizationID. Requests
 * that assign a role read it and the person through asked, write the change and notify those
 * concerned. Courses and classrooms share the handlers that team builds, while the institution and
 * organisations have their own.
 */
import type { Call } from '../kernel/call'
import { members, needRole, type Scope } from '../kernel/members'
import { matches } from '../kernel/paging'
import { tell } from '../kernel/realtime'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import type { World } from '../kernel/world'
import { classrooms } from '../seed/classrooms'
import { courses } from '../seed/courses'
import { people, type Person } from '../seed/people'
import { tellClassroom } from '../shared/classroom'
import { tellCourse } from '../shared/course'
import { needManager } from '../shared/organization'
import { roleOf, viewContact } from '../shared/people'

/**
 * OWNER is missing here and in teams, so none of these requests can make somebody an owner. as
 * const keeps the literal names, which lets asked return a precise role type.
 */
const staffRoles = ['ADMIN', 'PRINCIPAL', 'COURSE_ADMIN', 'FINANCE_MANAGER', 'COUNCILOR', 'ANALYST'] as const

const view = (world: World, user: number, role: string) => ({ ...viewContact(world, user), role })

const find = (world: World, text: string) =>
  people(world).where(({ firstName, lastName, username, phone }) =>
    matches(text, firstName, lastName, username, phone),
  )

/** The role and the person that a body names. */
function asked<R extends string>(call: Call, roles: readonly R[]): { role: R; person: Person } {
  // The role is checked before the person is looked up, and must match exactly. The value returned
  // comes from the list, not from the body, which gives it the type R without a cast.
  const role = roles.find((one) => one === call.field('role')) ?? refuse(400, 'Invalid role')
  return { role, person: people(call.world).need(Number(call.field('userID')), 'User not found') }
}

/** Tells somebody what they are in the institution now. */
const tellMember = (world: World, person: Person) =>
  tell(world, [person.id], 'team_member', () => ({
    role: roleOf(world, person),
    organizationID: person.organizationID,
  }))

// The institution's own team

function manage({ user }: Call, person?: Person) {
  // Without a person this checks just the caller. With one, it also refuses changes to oneself and
  // to an OWNER, so an admin can't drop their own role by mistake.
  if (!['OWNER', 'ADMIN', 'PRINCIPAL'].includes(user.role)) refuse(403, 'Access denied')
  if (person && (person.id === user.id || person.role === 'OWNER')) refuse(403, 'Access denied')
}

function assign(call: Call) {
  // asked goes first because manage needs the person in order to protect owners and the caller.
  const { role, person } = asked(call, staffRoles)
  manage(call, person)
  person.role = role
  // Comes after the role is set, since the message reads the role from the person.
  tellMember(call.world, person)
  return view(call.world, person.id, role)
}

service('settings-service', {
  'GET /v1/enterprise/{enterprise}/team/member': (call) => {
    manage(call)
    // Somebody with an organizationID belongs to that organisation's team and is left out, even
    // with a staff role. toSorted returns a new array, so the order of the filtered rows is not
    // touched.
    return people(call.world)
      .where(({ role, organizationID }) => role !== 'USER' && !organizationID)
      .toSorted((a, b) => a.firstName.localeCompare(b.firstName))
      .map(({ id, role }) => view(call.world, id, role))
  },
  'GET /v2/enterprise/{enterprise}/team/member/search/{text}': ({ world }, { text }) => ({
    body: find(world, text).map((person) => view(world, person.id, roleOf(world, person))),
  }),
  'POST /v1/enterprise/{enterprise}/team/member': assign,
  'PUT /v1/enterprise/{enterprise}/team/member': assign,
  'DELETE /v1/enterprise/{enterprise}/team/member/:user': (call, { user }) => {
    const person = people(call.world).need(user, 'User not found')
    manage(call, person)
    // Leaving the team means falling back to USER; the person's account stays.
    person.role = 'USER'
    tellMember(call.world, person)
    return { message: 'Team member deleted successfully' }
  },

  // The team of an organisation
  'GET /v1/enterprise/organization/:id/team/member': (call, { id }) => {
    // An institution ANALYST can read the list without being a manager; other callers have to pass
    // needManager.
    if (call.user.role !== 'ANALYST') needManager(call, id)
    return members(call.world)
      .in('organization', id)
      .map(({ user, role }) => view(call.world, user, role))
  },
  'POST /v1/enterprise/organization/:id/team/member': (call, { id }) => join(call, id),
  'PUT /v1/enterprise/organization/:id/team/member': (call, { id }) => join(call, id),
  'DELETE /v1/enterprise/organization/:id/team/member/:user': (call, { id, user }) => {
    const { world } = call
    needManager(call, id)
    const person = people(world).need(user, 'User not found')
    if (user === call.user.id) refuse(403, 'Access denied')
    members(world).remove({ scope: 'organization', of: id, user })
    // A person holds one organizationID, and a later join overwrites it. Someone who joined 4 and
    // then 9 keeps 9 when removed from 4; clearing it regardless would cut the tie to 9.
    if (person.organizationID === id) person.organizationID = undefined
    tellMember(world, person)
    return { message: 'Team member deleted successfully' }
  },
})

/**
 * Serves both POST and PUT, so a new member and a changed role take the same path. The membership
 * and organizationID are written together and must stay in step, because the institution's own
 * list goes by the latter.
 */
function join(call: Call, id: number) {
  needManager(call, id)
  const { role, person } = asked(call, staffRoles)
  members(call.world).add({ scope: 'organization', of: id, user: person.id, role })
  person.organizationID = id
  tellMember(call.world, person)
  return view(call.world, person.id, role)
}

// The teams of courses and classrooms

const teams = {
  course: ['ADMIN', 'COURSE_MANAGER', 'ANALYST'],
  classroom: ['ADMIN', 'ANALYST'],
} satisfies { [S in Scope]?: string[] }

/**
 * Without a user the message is not narrowed to anybody, as after put. With one it goes to that
 * person alone and the last argument becomes true, which is how remove calls it.
 */
function tellTeam(world: World, scope: keyof typeof teams, id: number, user?: number) {
  const users = user === undefined ? undefined : [user]
  if (scope === 'course') tellCourse(world, courses(world).need(id, 'Course not found'), users, !!user)
  else tellClassroom(world, classrooms(world).need(id, 'Classroom not found'), users, !!user)
}

const team = (scope: keyof typeof teams) => {
  // One must be ADMIN or OWNER in this very course or classroom, even to list or search its team.
  const enter = (call: Call, id: number) => needRole(call, scope, id, 'ADMIN', 'OWNER')
  const put = (call: Call, { id }: { id: number }) => {
    enter(call, id)
    const { role, person } = asked(call, teams[scope])
    members(call.world).add({ scope, of: id, user: person.id, role })
    tellTeam(call.world, scope, id)
    return view(call.world, person.id, role)
  }
  return {
    list: (call: Call, { id }: { id: number }) => {
      enter(call, id)
      // The members of a scope include people outside its team, such as followers, so the roles
      // are filtered. OWNER is added because owners are shown although that role can't be
      // assigned.
      return members(call.world)
        .in(scope, id)
        .filter(({ role }) => [...teams[scope], 'OWNER'].includes(role))
        .map(({ user, role }) => view(call.world, user, role))
    },
    search: (call: Call, { id, text }: { id: number; text: string }) => {
      enter(call, id)
      // The search covers everybody, not just members; a person with no membership here is shown
      // as GUEST.
      const roleIn = (user: number) => members(call.world).get(scope, id, user)?.role ?? 'GUEST'
      return { body: find(call.world, text).map((person) => view(call.world, person.id, roleIn(person.id))) }
    },
    put,
    remove: (call: Call, { id, user }: { id: number; user: number }) => {
      enter(call, id)
      if (user === call.user.id) refuse(403, 'Access denied')
      // Sent while the membership still exists, the reverse of put. A course or classroom that
      // can't be found is thus refused before anything is removed.
      tellTeam(call.world, scope, id, user)
      members(call.world).remove({ scope, of: id, user })
      return { message: 'Team member deleted successfully' }
    },
  }
}
const ofCourse = team('course')
const ofClassroom = team('classroom')

service('classroom-service', {
  'GET /v1/course/:id/team/member': ofCourse.list,
  'GET /v1/course/:id/team/member/search/{text}': ofCourse.search,
  'POST /v1/course/:id/team/member': ofCourse.put,
  'PUT /v1/course/:id/team/member': ofCourse.put,
  'DELETE /v1/course/:id/team/member/:user': ofCourse.remove,
  'GET /v1/course/:id/draft/team/member': ofCourse.list,
  'GET /v1/course/:id/draft/team/member/search/{text}': ofCourse.search,
  'POST /v1/course/:id/draft/team/member': ofCourse.put,
  'PUT /v1/course/:id/draft/team/member': ofCourse.put,
  'DELETE /v1/course/:id/draft/team/member/:user': ofCourse.remove,
  'GET /v1/users/:me/classroom/:id/team/member': ofClassroom.list,
  'GET /v1/classroom/:id/team/member/search/{text}': ofClassroom.search,
  'POST /v1/users/:me/classroom/:id/team/member': ofClassroom.put,
  'PUT /v1/users/:me/classroom/:id/team/member': ofClassroom.put,
  'DELETE /v1/users/:me/classroom/:id/team/member/:user': ofClassroom.remove,
})

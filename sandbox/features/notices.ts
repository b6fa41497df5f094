import type { Call } from '../kernel/call'
import { day } from '../kernel/clock'
import { members } from '../kernel/members'
import { page } from '../kernel/paging'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { perWorld, type World } from '../kernel/world'
import { courses } from '../seed/courses'
import { notices, type Notice } from '../seed/notices'
import type { Person } from '../seed/people'

/** Until when each user has read the board; nobody has read the last week yet. */
const readUntil = perWorld((world) => {
  const lastWeek = world.time(-7 * day)
  const times = new Map<number, string>()
  return {
    get: (user: number) => times.get(user) ?? lastWeek,
    set: (user: number, time: string) => times.set(user, time),
  }
})

const runs = ({ role }: Person) => role === 'OWNER' || role === 'ADMIN'

function concerns(world: World, { privacy, course }: Notice, person: Person): boolean {
  const role = course && members(world).get('course', course, person.id)?.role
  const groups = [runs(person), person.role === 'ANALYST', person.role === 'USER' && !person.tutorProfile]
  return privacy.some((group) => {
    if (group === 3) return !!person.tutorProfile
    return group === 6 ? role === 'FOLLOWER' : !!groups[group]
  })
}

const view =
  ({ world, user }: Call) =>
  (notice: Notice) => {
    const course = notice.course && courses(world).get(notice.course)
    return {
      ...notice,
      course: course ? { id: course.id, name: course.name } : undefined,
      seen: notice.time <= readUntil(world).get(user.id),
    }
  }

const board = ({ world, user }: Call) =>
  notices(world)
    .where((notice) => concerns(world, notice, user))
    .toSorted((a, b) => b.time.localeCompare(a.time))

service('settings-service', {
  'GET /v1/enterprise/{enterprise}/notice/:index/:size': (call, at) => page(board(call), at, view(call)),
  'GET /v1/enterprise/{enterprise}/notice/admin/:index/:size': (call, at) => {
    if (!runs(call.user)) refuse(403, 'Access denied')
    const all = [...notices(call.world).values()]
    return page(
      all.toSorted((a, b) => b.time.localeCompare(a.time)),
      at,
      view(call),
    )
  },
  'GET /v1/enterprise/{enterprise}/notice/unseen': (call) => ({
    count: board(call)
      .map(view(call))
      .filter(({ seen }) => !seen).length,
  }),
  'GET /v1/enterprise/{enterprise}/notice/seen': ({ world, user }) => {
    readUntil(world).set(user.id, world.time())
    return { message: 'Ok' }
  },
  // Nobody can complain here yet.
  'GET /v1/enterprise/{enterprise}/complaints/unseen': () => ({ count: 0 }),
})

import type { Call } from '../kernel/call'
import { needRole } from '../kernel/members'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { perWorld } from '../kernel/world'
import { enterClassroom } from '../shared/classroom'

/** Who has taken what. */
const taken = perWorld(() => new Set<string>())

function participate({ world, user }: Call, id: number) {
  const key = `${user.id} ${id}`
  if (taken(world).has(key)) refuse(400, 'Already participated')
  taken(world).add(key)
  return { id, participated: true }
}

service('classroom-service', {
  'POST /v4/classroom/:classroom/questionaire/:id/participate': (call, { classroom, id }) => {
    enterClassroom(call, classroom, 'FOLLOWER')
    return participate(call, id)
  },
  'POST /v1/course/:course/lp/:path/assessment/:id/participate': (call, { course, id }) => {
    needRole(call, 'course', course, 'FOLLOWER')
    return participate(call, id)
  },
})

import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { issue, revoke } from '../kernel/tokens'
import type { World } from '../kernel/world'
import { people, type Person } from '../seed/people'
import { viewUser } from './views'

const session = (world: World, person: Person) => ({
  auth: { id: person.id, token: issue(person) },
  user: viewUser(world, person),
})

service('user-service', {
  'POST /public/v1/enterprise/{enterprise}/login/email': (call) => {
    const name = call.text('username').trim().toLowerCase()
    const person = people(call.world).find(({ username }) => username === name) ?? refuse(400, 'User Not Found')
    if (person.password !== call.text('password')) refuse(400, 'Incorrect Password')
    return session(call.world, person)
  },
  'GET /v1/users/:any/refreshToken': ({ user }) => ({ id: user.id, token: issue(user) }),
  'GET /v1/users/:me/enterprise/{enterprise}': ({ world, user }) => viewUser(world, user),
  'POST /v1/users/:me/currency': () => ({ message: 'Ok' }),
})

service('jwt-auth-service', {
  'GET /v1/users/:any/logout/{token}': ({ world }, { token }) => {
    revoke(world, token)
    return { message: 'Ok' }
  },
})

import { people } from '../seed/people'
import { codes } from './codes'
import { refuse } from './refusal'
import { revokeAll } from './tokens'
import { reset, type World } from './world'

/** A request as it came in, for tests to look at. */
export interface Seen {
  method: string
  path: string
  query: string
  headers: Record<string, string>
  body: unknown
  files: { part: string; name: string; type: string; size: number }[]
  status: number
}

/** What the next requests that match get in place of an answer. */
export interface Fault {
  /** A regular expression, held against "POST /classroom-service/v1/…". */
  match: string
  times: number
  status?: number
  body?: unknown
  /** Milliseconds to wait; without `status`, `html` or `cut` the real answer follows. */
  delay?: number
  /** Answers as the page of a network that wants its users to sign in. */
  html?: boolean
  /** Ends the connection without an answer. */
  cut?: boolean
}

export function faultFor(world: World, request: string): Fault | undefined {
  const fault = world.faults.find(({ match, times }) => times > 0 && new RegExp(match).test(request))
  if (fault) fault.times--
  return fault
}

type Asked = Record<string, unknown>

const controls: Record<string, (world: World, asked: Asked) => unknown> = {
  'GET /': (world) => ({
    institution: world.name,
    now: world.now(),
    healthy: world.healthy,
    connections: [...world.connections].map(({ user }) => user),
    notBuilt: [...world.notBuilt],
    leaks: world.leaks,
    codes: codes(world),
  }),
  'POST /reset': (world) => reset(world),
  'GET /requests': (world, { match }) =>
    world.seen.filter(({ method, path }) => !match || new RegExp(String(match)).test(`${method} ${path}`)),
  'POST /fail': (world, asked) => void world.faults.push({ times: 1, ...asked } as unknown as Fault),
  'POST /revoke': (world, { user }) => revokeAll(world, Number(user)),
  'GET /code': (world, { to }) =>
    codes(world).findLast((code) => code.to === to) ?? refuse(404, `No code was sent to ${String(to)}`),
  'POST /push': (world, { user, type, data }) => {
    for (const connection of world.connections) {
      if (connection.user === Number(user)) connection.send(String(type), data)
    }
  },
  'POST /drop': (world) => [...world.connections].forEach((connection) => connection.close()),
  'POST /health': (world, { up }) => void (world.healthy = up === true),
  'POST /clock': (world, { now, forward }) => {
    if (now) world.ahead = new Date(String(now)).getTime() - Date.now()
    world.ahead += Number(forward ?? 0)
  },
  'GET /people': (world) => [...people(world).values()].slice(0, 200),
}

/** Answers one address under /__test. */
export function control(world: World, request: string, asked: Asked): unknown {
  const run = controls[request.replace(/\/?$/, request.endsWith(' /') ? '/' : '')]
  return run ? run(world, asked) : refuse(404, `There are: ${Object.keys(controls).join(', ')}`)
}

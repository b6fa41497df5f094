import { accounts } from '../seed/people'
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
  /** Answers with the page of a network that wants its users to sign in. */
  html?: boolean
  /** Ends the connection without an answer, before anything has happened. */
  cut?: boolean
  /** The same after the request has done its work. */
  lose?: boolean
}

export function faultFor(world: World, request: string): Fault | undefined {
  const fault = world.faults.find(({ match, times }) => times > 0 && new RegExp(match).test(request))
  if (fault) fault.times--
  return fault
}

interface Asked extends Partial<Fault> {
  to?: string
  user?: number | string
  type?: string
  data?: unknown
  up?: boolean
  now?: string
  forward?: number
}

const need = <T>(value: T | undefined, name: string): T => value ?? refuse(400, `${name} is required`)

const controls: Record<string, (world: World, asked: Asked) => unknown> = {
  'GET /': (world) => ({
    institution: world.name,
    now: world.now(),
    healthy: world.healthy,
    connected: [...world.connections].map(({ user }) => user),
    notBuilt: [...world.notBuilt],
    leaks: world.leaks,
    codes: codes(world),
    accounts,
  }),
  'POST /reset': (world) => reset(world),
  'GET /requests': (world, { match = '' }) =>
    world.seen.filter(({ method, path }) => new RegExp(match).test(`${method} ${path}`)),
  'POST /fail': (world, { match, times = 1, status, body, delay, html, cut, lose }) => {
    world.faults.push({ match: need(match, 'match'), times, status, body, delay, html, cut, lose })
  },
  'POST /revoke': (world, { user }) => revokeAll(world, Number(need(user, 'user'))),
  'GET /code': (world, { to }) =>
    codes(world).findLast((code) => code.to === to) ?? refuse(404, `No code was sent to ${to}`),
  'POST /push': (world, { user, type = '', data }) => {
    for (const connection of world.connections) {
      if (connection.user === Number(need(user, 'user'))) connection.send(type, data)
    }
  },
  'POST /drop': (world) => [...world.connections].forEach((connection) => connection.close()),
  'POST /health': (world, { up }) => void (world.healthy = need(up, 'up')),
  'POST /clock': (world, { now, forward = 0 }) => {
    if (now) world.ahead = Date.parse(now) - Date.now()
    world.ahead += Number(forward)
  },
}

/** Answers one address under /__test: `control(world, 'POST /reset', {})`. */
export function control(world: World, request: string, asked: object): unknown {
  const run = controls[request]
  return run ? run(world, asked) : refuse(404, `There are: ${Object.keys(controls).join(', ')}`)
}

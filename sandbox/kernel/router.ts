import type { Call } from './call'

/**
 * `:id` stands for a number, `{text}` for any text. The name `:me` must be the signed-in user's own id and
 * `{enterprise}` this institution's.
 */
type Params<Path extends string> = Path extends `${infer First}/${infer Rest}`
  ? Params<First> & Params<Rest>
  : Path extends `:${infer Name}`
    ? { [N in Name]: number }
    : Path extends `{${infer Name}}`
      ? { [N in Name]: string }
      : unknown

export interface Route {
  method: string
  segments: string[]
  /** Nobody has to be signed in. */
  open: boolean
  handle: (call: Call, params: Record<string, string | number>) => unknown
}

export type Service =
  | 'user-service'
  | 'classroom-service'
  | 'settings-service'
  | 'jwt-auth-service'
  | 'notification-service'
  | 'websocket-service'

const routes: Route[] = []

/** A fixed word goes before a number, and a number before any text. */
const rank = (segment: string) => (segment.startsWith('{') ? 2 : segment.startsWith(':') ? 1 : 0)

function order(a: Route, b: Route): number {
  for (const [at, segment] of a.segments.entries()) {
    const difference = rank(segment) - rank(b.segments[at] ?? '')
    if (difference) return difference
  }
  return 0
}

/**
 * The routes of a feature: `service('classroom-service', { 'GET /v1/classroom/:id': (call, { id }) => … })`.
 * What a handler returns is the reply. Addresses that begin with /public need nobody to be signed in, nor does
 * somebody's profile, to which the reviews of a course lead.
 */
export function service<Key extends string>(
  name: Service,
  table: { [K in Key]: (call: Call, params: Params<K>) => unknown },
) {
  for (const [key, handle] of Object.entries(table)) {
    const [method = '', path = ''] = key.split(' ')
    const segments = [name, ...path.slice(1).split('/')]
    const open = path.startsWith('/public/') || path.endsWith('/people/:id')
    routes.push({ method, segments, open, handle: handle as Route['handle'] })
  }
  routes.sort(order)
}

function read(route: Route, segments: string[]): Record<string, string | number> | undefined {
  const params: Record<string, string | number> = {}
  for (const [at, segment] of route.segments.entries()) {
    const given = segments[at]!
    if (segment.startsWith('{')) params[segment.slice(1, -1)] = given
    else if (!segment.startsWith(':')) {
      if (segment !== given) return undefined
    } else if (/^\d+$/.test(given)) params[segment.slice(1)] = Number(given)
    else return undefined
  }
  return params
}

export function find(method: string, path: string) {
  const segments = path.slice(1).split('/').map(decodeURIComponent)
  for (const route of routes) {
    if (route.method !== method || route.segments.length !== segments.length) continue
    const params = read(route, segments)
    if (params) return { route, params }
  }
  return undefined
}

/*
 * Runs the sandbox's HTTP server: it loads the feature routes, then answers each request from the
 * world that its host or origin names. The path decides where a request goes: to the test
 * controls, to the app's own pages, or into a chain for files, outside services and feature
 * services, in which a fault set for the world may strike first. What that chain throws becomes a
 * JSON reply, and its requests, except those for files, are kept in world.seen.
 */
import { readdirSync } from 'node:fs'
import { createServer, type IncomingMessage, type Server } from 'node:http'
import { join } from 'node:path'
import { getRequestListener } from '@hono/node-server'
import { enterpriseIDs } from '../seed/enterprise'
import { Call, type Upload } from './call'
import { openConference } from './conference'
import { control, faultFor, type Fault } from './controls'
import { serveApp, serveFile, toJson } from './files'
import { outside } from './outside'
import { openRealtime } from './realtime'
import { Refusal, refuse } from './refusal'
import { find } from './router'
import { ownerOf } from './tokens'
import { worldOf, type World } from './world'

/** The app's page may come from another port; any header that isn't named here stops its request. */
const crossOrigin = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Methods': 'GET, POST, PUT, DELETE',
  'Access-Control-Allow-Headers': 'authorization, content-type, timezone, currency, secretkey, range',
  'Access-Control-Expose-Headers': 'content-length, content-range',
  'Access-Control-Max-Age': '7200',
}

interface Sent {
  body: unknown
  files: Map<string, Upload>
}

/**
 * Tells a form by its content type; any other body is parsed as JSON, whatever type it claims. An
 * empty one gives undefined, since JSON.parse('') would throw and turn a bare POST into a 400.
 */
async function read(request: Request): Promise<Sent> {
  const files = new Map<string, Upload>()
  if (!request.headers.get('content-type')?.startsWith('multipart/')) {
    const text = request.method === 'GET' ? '' : await request.text()
    return { body: text ? JSON.parse(text) : undefined, files }
  }
  const body: Record<string, string> = {}
  const sent = await request.formData().catch(() => refuse(400, 'Bad Request'))
  for (const [part, value] of sent as unknown as Iterable<[string, string | File]>) {
    if (typeof value === 'string') body[part] = value
    else
      files.set(part, { name: value.name, type: value.type, bytes: Buffer.from(await value.arrayBuffer()) })
  }
  return { body, files }
}

const json = (address: string, value: unknown, status = 200, indent = 0) =>
  new Response(toJson(value, address, indent), { status, headers: { 'Content-Type': 'application/json' } })

/**
 * The HTTP status comes from the error itself. The fields of more are spread last, so they can
 * replace those of the body but not that status.
 */
function refusal(address: string, error: unknown): Response {
  if (error instanceof Refusal) {
    const { status, message, more } = error
    return json(address, { status, message, ...more }, status)
  }
  // A body that isn't JSON, or an address that isn't encoded as one.
  if (error instanceof SyntaxError || error instanceof URIError)
    return json(address, { status: 400, message: 'Bad Request' }, 400)
  console.error(error)
  return json(address, { status: 500, message: String(error) }, 500)
}

/**
 * The checks go from the route to the viewer and then to the ids in the path. Since refuse throws,
 * the handler runs after all of them have passed.
 */
function service(world: World, request: Request, { pathname, searchParams }: URL, sent: Sent): unknown {
  const { method, headers } = request
  const found = find(method, pathname)
  if (!found) {
    const missing = `not built: ${method} ${pathname}`
    world.notBuilt.add(missing)
    console.warn(`[${world.name}] ${missing}`)
    return refuse(501, missing)
  }
  const { route, params } = found
  const viewer = route.open ? undefined : ownerOf(world, headers.get('authorization'))
  if (!route.open && !viewer) refuse(401, 'Unauthorized')
  // The comparison is strict: a path with 7 in the place of me passes when the viewer's id is the
  // number 7.
  if ('me' in params && params.me !== viewer?.id) refuse(403, 'Access denied')
  if ('enterprise' in params && !enterpriseIDs.includes(String(params.enterprise))) {
    refuse(404, 'Enterprise not found')
  }
  return route.handle(new Call(world, viewer, searchParams, headers, sent.body, sent.files), params)
}

async function strike({ delay, status, body, html, cut }: Fault, address: string, incoming: IncomingMessage) {
  if (delay) await new Promise((done) => setTimeout(done, delay))
  // A Response follows even on a cut connection: it makes struck truthy in answer, so the request
  // isn't carried out. A delay alone gives undefined, and the request goes on.
  if (cut) incoming.socket.destroy()
  if (html || cut) {
    return new Response('<html>Sign in to this network</html>', { headers: { 'Content-Type': 'text/html' } })
  }
  return status ? json(address, body ?? { status, message: 'Made to fail' }, status) : undefined
}

async function answer(request: Request, incoming: IncomingMessage): Promise<Response> {
  const url = new URL(request.url)
  const { pathname: path, origin: address } = url
  const world = worldOf(url.host, request.headers.get('origin'))
  const range = request.headers.get('range')
  if (path.startsWith('/__test')) {
    // Values in the body win over those of the same name in the query.
    const asked = { ...Object.fromEntries(url.searchParams), ...((await read(request)).body as object) }
    return json(address, control(world, `${request.method} ${path.slice(7) || '/'}`, asked), 200, 2)
  }
  const isFile = path.startsWith('/files/')
  if (!isFile && !/^\/(outside|actuator|[a-z-]+-service)\//.test(path)) return serveApp(path, range)

  // Read once, here, because a request's body can't be read a second time; service and note share
  // the result. A failure at this point skips the fault and the note and is answered by the catch
  // in start.
  const sent = await read(request)
  const reply = async () => {
    const fault = faultFor(world, `${request.method} ${path}`)
    const struck = fault && (await strike(fault, address, incoming))
    if (struck) return struck
    const done = await act()
    // Unlike cut, lose breaks the connection after the work is done: changes stay, but the sender
    // gets no reply.
    if (fault?.lose) incoming.socket.destroy()
    return done
  }
  const act = async () => {
    if (isFile) return serveFile(world, path.slice(7), range)
    if (path === '/actuator/health') return json(address, { status: world.healthy ? 'UP' : 'DOWN' })
    if (path.startsWith('/outside/')) return json(address, outside(world, path, request.headers))
    const answered = service(world, request, url, sent)
    return answered instanceof Response ? answered : json(address, answered)
  }
  const response = await reply().catch((error: unknown) => refusal(address, error))
  if (!isFile) note(world, request, url, sent, response.status)
  return response
}

function note(world: World, { method, headers }: Request, url: URL, { body, files }: Sent, status: number) {
  world.seen.push({
    method,
    path: url.pathname,
    query: url.search,
    headers: Object.fromEntries(headers),
    body,
    files: [...files].map(([part, { name, type, bytes }]) => ({ part, name, type, size: bytes.length })),
    status,
  })
  // The 2001st entry drops the oldest 1000 and leaves 1001, so a long run doesn't fill the memory.
  if (world.seen.length > 2000) world.seen.splice(0, 1000)
}

/** Each file in features/ adds its own routes. */
function loadFeatures() {
  const folder = join(__dirname, '../features')
  for (const file of readdirSync(folder)) if (!file.includes('.test.')) require(join(folder, file))
}

export function start(port: number): Promise<Server> {
  loadFeatures()
  const listener = getRequestListener(async (request, { incoming }) => {
    // A preflight is answered before a world is looked up, so it meets no fault and leaves no
    // note.
    const reply =
      request.method === 'OPTIONS'
        ? new Response(null, { status: 204 })
        : await answer(request, incoming as IncomingMessage).catch((error: unknown) => refusal('', error))
    // Refusals get them too; without them the browser would hide the error from a page on another
    // port.
    for (const [name, value] of Object.entries(crossOrigin)) reply.headers.set(name, value)
    return reply
  })
  const server = createServer((request, response) => void listener(request, response))
  openRealtime(server)
  openConference(server)
  return new Promise((done) => server.listen(port, () => done(server)))
}

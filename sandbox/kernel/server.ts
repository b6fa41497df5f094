import { createServer, type IncomingMessage } from 'node:http'
import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import { getRequestListener } from '@hono/node-server'
import { enterprise } from '../seed/enterprise'
import { Call, type Upload } from './call'
import { control, faultFor, type Fault } from './controls'
import { serveApp, serveFile, toJson } from './files'
import { outside } from './outside'
import { openRealtime } from './realtime'
import { Refusal, refuse } from './refusal'
import { find } from './router'
import { ownerOf } from './tokens'
import { worldOf, type World } from './world'

const allowed = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Methods': 'GET, POST, PUT, DELETE',
  'Access-Control-Allow-Headers': 'authorization, content-type, timezone, currency, secretkey, range',
  'Access-Control-Expose-Headers': 'content-length, content-range, content-disposition',
  'Access-Control-Max-Age': '7200',
}

interface Sent {
  body: unknown
  files: Map<string, Upload>
}

/** A form's texts become the fields of the body. */
async function read(request: Request): Promise<Sent> {
  const files = new Map<string, Upload>()
  if (request.method === 'GET' || request.method === 'HEAD') return { body: undefined, files }
  if (!request.headers.get('content-type')?.startsWith('multipart/')) {
    const text = await request.text()
    return { body: text ? JSON.parse(text) : undefined, files }
  }
  const body: Record<string, string> = {}
  const form = (await request.formData()) as unknown as Iterable<[string, string | File]>
  for (const [part, value] of form) {
    if (typeof value === 'string') body[part] = value
    else {
      const bytes = Buffer.from(await value.arrayBuffer())
      files.set(part, { name: value.name, type: value.type || 'application/octet-stream', bytes })
    }
  }
  return { body, files }
}

function serve(world: World, request: Request, url: URL, { body, files }: Sent): unknown {
  const { pathname: path } = url
  if (path === '/actuator/health') return { status: world.healthy ? 'UP' : 'DOWN' }
  if (path.startsWith('/outside/')) return outside(world, path, request.headers)
  const found = find(request.method, path)
  if (!found) {
    const what = `not built: ${request.method} ${path}`
    world.notBuilt.add(what)
    console.warn(`[${world.name}] ${what}`)
    return refuse(501, what)
  }
  const { route, params } = found
  const open = route.segments[1] === 'public'
  const viewer = open ? undefined : ownerOf(world, request.headers.get('authorization'))
  if (!open && !viewer) refuse(401, 'Unauthorized')
  if ('me' in params && params.me !== viewer?.id) refuse(403, 'Access denied')
  if ('enterprise' in params && params.enterprise !== enterprise.enterpriseID) refuse(404, 'Enterprise not found')
  return route.handle(new Call(world, viewer, url.searchParams, body, files, request.headers), params)
}

const json = (address: string, value: unknown, status = 200) =>
  new Response(value === undefined ? null : toJson(value, address), {
    status,
    headers: { 'Content-Type': 'application/json' },
  })

function refusal(address: string, error: unknown): Response {
  const known = error instanceof Refusal ? error : undefined
  if (!known && !(error instanceof SyntaxError)) console.error(error)
  const status = known?.status ?? (error instanceof SyntaxError ? 400 : 500)
  const message = known?.message ?? (status === 400 ? 'Bad Request' : String(error))
  return json(address, { status, message, ...known?.more }, status)
}

async function strike({ delay, status, body, html, cut }: Fault, address: string, incoming: IncomingMessage) {
  if (delay) await new Promise((done) => setTimeout(done, delay))
  if (cut) incoming.socket.destroy()
  if (html) {
    return new Response('<html><body>Sign in to this network</body></html>', {
      headers: { 'Content-Type': 'text/html' },
    })
  }
  return status ? json(address, body ?? { status, message: 'Made to fail' }, status) : undefined
}

async function answer(request: Request, incoming: IncomingMessage): Promise<Response> {
  const url = new URL(request.url)
  const { pathname: path } = url
  const address = url.origin
  const world = worldOf(url.host, request.headers.get('origin'))
  const line = `${request.method} ${path}`
  if (path.startsWith('/__test')) {
    const { body } = await read(request)
    const asked = { ...Object.fromEntries(url.searchParams), ...(body as object) }
    return json(address, control(world, line.replace('/__test', ''), asked) ?? null)
  }
  const range = request.headers.get('range')
  const isFile = path.startsWith('/files/')
  if (!isFile && !/^\/(outside|actuator|[a-z-]+-service)\//.test(path)) return serveApp(path, range)

  const sent = await read(request)
  const fault = faultFor(world, line)
  let reply = fault && (await strike(fault, address, incoming))
  try {
    reply ??= isFile ? serveFile(world, path.slice(7), range) : json(address, serve(world, request, url, sent))
  } catch (error) {
    reply = refusal(address, error)
  }
  if (!isFile) {
    world.seen.push({
      method: request.method,
      path,
      query: url.search,
      headers: Object.fromEntries(request.headers),
      body: sent.body,
      files: [...sent.files].map(([part, { name, type, bytes }]) => ({ part, name, type, size: bytes.length })),
      status: reply.status,
    })
    if (world.seen.length > 2000) world.seen.splice(0, 1000)
  }
  return reply
}

/** Each file in features/ adds its own routes. */
function loadFeatures() {
  const folder = join(__dirname, '../features')
  for (const file of readdirSync(folder)) if (!file.includes('.test.')) require(join(folder, file))
}

export function start(port: number) {
  loadFeatures()
  const listener = getRequestListener(async (request, { incoming }) => {
    const reply =
      request.method === 'OPTIONS'
        ? new Response(null, { status: 204 })
        : await answer(request, incoming as IncomingMessage).catch((error: unknown) =>
            refusal('', error),
          )
    for (const [name, value] of Object.entries(allowed)) reply.headers.set(name, value)
    return reply
  })
  const server = createServer((request, response) => void listener(request, response))
  openRealtime(server)
  return new Promise<typeof server>((done) => server.listen(port, () => done(server)))
}

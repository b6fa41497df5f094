import { createReadStream, existsSync, readFileSync, statSync } from 'node:fs'
import { extname, join, normalize } from 'node:path'
import { Readable } from 'node:stream'
import type { Upload } from './call'
import { perWorld, type World } from './world'

const types: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.mp3': 'audio/mpeg',
  '.mp4': 'video/mp4',
  '.pdf': 'application/pdf',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.xlsx': 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
}

/** Stands for this server in records; `toJson` puts in the address under which the reader knows it. */
const here = 'sandbox:/'
/** What a record lacks is null. */
export const toJson = (value: unknown, address: string, indent = 0) =>
  JSON.stringify(value, (_name, part) => part ?? null, indent).replaceAll(`"${here}`, `"${address}`)

const seedFolder = join(__dirname, '../seed/files')
/** The address of a file under seed/files. */
export const seedFile = (name: string) => `${here}/files/${name}`
export const seedFileSize = (name: string) => statSync(join(seedFolder, name)).size

const uploads = perWorld(() => new Map<string, Upload>())

/** Keeps an uploaded file; the last part of its address is unique, because apps name their copies after it. */
export function keep(world: World, upload: Upload): string {
  const name = `${world.newId()}-${upload.name.replace(/[^\w.-]+/g, '_')}`
  uploads(world).set(name, upload)
  return `${here}/files/${name}`
}

interface Content {
  type: string
  size: number
  read: (start: number, end: number) => BodyInit
}

const inMemory = ({ bytes, type }: Upload): Content => ({
  type,
  size: bytes.length,
  read: (start, end) => new Uint8Array(bytes.subarray(start, end + 1)),
})

function onDisk(folder: string, name: string): Content | undefined {
  const path = join(folder, normalize(`/${name}`))
  if (!existsSync(path) || !statSync(path).isFile()) return undefined
  return {
    type: types[extname(path)] ?? 'application/octet-stream',
    size: statSync(path).size,
    read: (start, end) => Readable.toWeb(createReadStream(path, { start, end })) as ReadableStream,
  }
}

/** Players ask for parts of a file: "bytes=0-", "bytes=100-199" or, for its end, "bytes=-100". */
export function rangeOf(header: string | null, size: number): [number, number] | 'none' | 'wrong' {
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(header ?? '') ?? []
  if (from === undefined || (!from && !to)) return 'none'
  const start = from ? Number(from) : Math.max(0, size - Number(to))
  const end = from && to ? Math.min(Number(to), size - 1) : size - 1
  return start > end ? 'wrong' : [start, end]
}

function answer({ type, size, read }: Content, range: string | null, headers = {}): Response {
  const part = rangeOf(range, size)
  const common = { 'Content-Type': type, 'Accept-Ranges': 'bytes', ...headers }
  if (part === 'wrong') {
    return new Response(null, { status: 416, headers: { ...common, 'Content-Range': `bytes */${size}` } })
  }
  const [start, end] = part === 'none' ? [0, size - 1] : part
  return new Response(size ? read(start, end) : null, {
    status: part === 'none' ? 200 : 206,
    headers: {
      ...common,
      'Content-Length': String(end - start + 1),
      ...(part === 'none' ? {} : { 'Content-Range': `bytes ${start}-${end}/${size}` }),
    },
  })
}

export function serveFile(world: World, name: string, range: string | null): Response {
  const upload = uploads(world).get(name)
  const content = upload ? inMemory(upload) : onDisk(seedFolder, name)
  return content ? answer(content, range) : new Response('No such file', { status: 404 })
}

const app = process.env.APP_DIR ?? join(__dirname, '../../dist/web')

/** The built app; it finds its own way from any address that is no file. */
export function serveApp(path: string, range: string | null): Response {
  const content = path === '/' ? undefined : onDisk(app, path)
  // The build gives most of its files names that change with their contents.
  const isLasting = /^\/(_expo|assets)\//.test(path)
  if (content) return answer(content, range, { 'Cache-Control': isLasting ? 'max-age=31536000' : 'no-cache' })
  if (extname(path)) return new Response('No such file', { status: 404 })
  const start = join(app, 'index.html')
  if (!existsSync(start)) return new Response('The app is not built: npm run build', { status: 404 })
  return new Response(readFileSync(start), {
    headers: { 'Content-Type': types['.html']!, 'Cache-Control': 'no-cache' },
  })
}

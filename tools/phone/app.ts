import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import vm from 'node:vm'
import { buildSync } from 'esbuild'
import { WebSocket } from 'ws'

export type Os = 'android' | 'ios'

export const root = join(__dirname, '../..')
/** What build.mjs has made. */
export const bundleOf = (os: Os) => join(root, 'dist', `${os}.js`)

/** What the native side takes from outside of the engine. The app was built for the sandbox's usual port. */
export type Host = ReturnType<typeof hostOf>
const hostOf = (os: Os, port: number) => ({
  os,
  node: globalThis,
  /** What the app has stored on the phone. */
  plain: new Map<string, string>(),
  secret: new Map<string, string>(),
  fetch: (url: string, options: RequestInit) => fetch(url.replace(':4000', `:${port}`), options),
  connect: (url: string): WebSocket => new WebSocket(url.replace(':4000', `:${port}`)),
  sourceOf: (file: string) => readFileSync(join(root, 'node_modules', file), 'utf8'),
})

// By the reference a story opens any page.
const readApp = (os: Os) =>
  readFileSync(bundleOf(os), 'utf8').replace('var navigationRef =', '$& globalThis.navigationRef =')
function readNative() {
  const entryPoints = [join(__dirname, 'native/index.ts')]
  return buildSync({ entryPoints, bundle: true, write: false, globalName: 'native' }).outputFiles[0]!.text
}
const files = new Map<string, string>()
const once = (name: string, make: () => string) => files.get(name) ?? files.set(name, make()).get(name)!

/** Starts the app that was built for a phone in an engine of its own, beside its native side. */
export function startApp(os: Os, port: number, account?: { auth: object; user: object }) {
  const context = vm.createContext(vm.constants?.DONT_CONTEXTIFY)
  const run = (code: string, filename?: string) => vm.runInContext(code, context, { filename })
  const host = hostOf(os, port)
  if (account) {
    host.plain.set('user', JSON.stringify(account.user)).set('secret_auth', 'held')
    host.secret.set('auth', JSON.stringify(account.auth))
  }
  run('globalThis').host = host
  run(once('native', readNative), 'native.js')
  run(
    once(os, () => readApp(os)),
    'app.js',
  )
  run(`native.soon(() => RN$AppRegistry.runApplication('main', { rootTag: 1, initialProps: {} }))`)
  return { run, native: run('native') as typeof import('./native') }
}

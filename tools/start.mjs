// `npm start`: the sandbox and the app in the browser, also on a machine where nothing was installed yet.
import { spawn } from 'node:child_process'
import { createServer } from 'node:net'
import { fail, packages, quiet, root, say } from './ready.mjs'

packages()
const port = Number(process.env.PORT ?? 4000)
const isFree = await new Promise((tell) => {
  const server = createServer().once('error', () => tell(false))
  server.listen(port, () => server.close(() => tell(true)))
})
if (!isFree)
  fail(`Something runs at port ${port} already, where the sandbox belongs. End it and start again.`)
say('Starting the sandbox and the app; the first page takes some ten seconds.')
const bin = `${root}node_modules/.bin/`
const headless = process.platform === 'linux' && !process.env.DISPLAY && !process.env.WAYLAND_DISPLAY
const children = [
  spawn(`${bin}tsx`, ['watch', '--clear-screen=false', '--include=sandbox/**/*.ts', 'sandbox/main.ts'], {
    cwd: root,
    stdio: 'inherit',
  }),
  spawn(`${bin}expo`, ['start', '--web', ...process.argv.slice(2)], {
    cwd: root,
    stdio: 'inherit',
    env: { ...process.env, ...quiet, ...(headless ? { BROWSER: 'none' } : {}) },
  }),
]
const end = (code) => {
  for (const child of children) child.kill()
  process.exit(code ?? 0)
}
for (const child of children) child.on('exit', end)
process.on('SIGINT', () => end(0))
process.on('SIGTERM', () => end(0))

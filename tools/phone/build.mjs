import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { mkdirSync, openSync, readdirSync, readFileSync, renameSync, rmSync } from 'node:fs'
import { fail, quiet, root } from '../ready.mjs'

/** Builds the app for each of these systems as its phones get it, but as a text that Node can run: dist/ios.js. */
export function buildFor(systems) {
  // Or Ctrl-C would leave what isn't done yet.
  process.on('SIGINT', () => process.exit(1))
  return Promise.all(systems.map(build))
}

async function build(os) {
  const out = `${root}dist/${os}-${process.pid}`
  mkdirSync(out, { recursive: true })
  const log = openSync(`${root}dist/${os}.log`, 'w')
  const args = ['export', '-p', os, '--no-bytecode', '--no-minify', '--output-dir', out]
  const env = { ...process.env, ...quiet, CI: '1' }
  const child = spawn(`${root}node_modules/.bin/expo`, args, { cwd: root, env, stdio: ['ignore', log, log] })
  process.on('exit', () => {
    child.kill()
    rmSync(out, { recursive: true, force: true })
  })
  const [code] = await once(child, 'exit')
  if (code !== 0) fail(`${readFileSync(`${root}dist/${os}.log`, 'utf8')}\nBuilding the app for ${os} failed.`)
  const folder = `${out}/_expo/static/js/${os}`
  renameSync(`${folder}/${readdirSync(folder)[0]}`, `${root}dist/${os}.js`)
}

// Brings a fresh machine to the point where the app's own commands work. Needs nothing but Node 20 and Debian's packages.
import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { findBrowser } from './browser.js'

export const root = fileURLToPath(new URL('..', import.meta.url))
const stamp = `${root}node_modules/.installed`

export function say(text) {
  console.log(`\n\u001b[1m${text}\u001b[0m`)
}

export function fail(text) {
  console.error(`\n${text}\n`)
  process.exit(1)
}

/** Runs one step with its output; ends everything with a plain word when it fails. */
export function step(what, command, args, env = {}) {
  say(what)
  const began = Date.now()
  const { status, error } = spawnSync(command, args, {
    cwd: root,
    stdio: 'inherit',
    env: { ...process.env, ...quiet, ...env },
  })
  if (error?.code === 'ENOENT') fail(`${what}: "${command}" is not on this machine.`)
  if (status !== 0) fail(`${what}: failed.`)
  console.log(`${what}: done in ${Math.round((Date.now() - began) / 1000)} s`)
}

/** The toolchain asks nobody outside. */
export const quiet = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_UPDATE_CHECK: '1' }

export function packages() {
  if (Number(process.versions.node.split('.')[0]) < 20)
    fail(`Node 20 or newer is needed; this is ${process.version}.`)
  const wanted = ['package-lock.json', 'tools/patches.mjs']
    .map((name) => readFileSync(root + name, 'utf8'))
    .join('')
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return
  step('Installing the packages (about half a minute)', 'npm', ['ci', '--no-audit', '--no-fund'])
  writeFileSync(stamp, wanted)
}

export function browser() {
  const found = findBrowser()
  if (found) return found
  if (!existsSync('/usr/bin/apt-get') || process.getuid?.() !== 0) {
    fail('The tests need Chromium: install it, or name it in the variable CHROMIUM.')
  }
  step('Looking up Debian packages', 'apt-get', ['update', '-q'])
  step('Installing Chromium', 'apt-get', ['install', '-yq', 'chromium-headless-shell'], {
    DEBIAN_FRONTEND: 'noninteractive',
  })
  return findBrowser()
}

import { execFileSync } from 'node:child_process'
import { devNull } from 'node:os'
import { join } from 'node:path'
import { bundleOf, root } from './app'
import { test } from './story'

const folders: Partial<Record<NodeJS.Platform, string>> = { darwin: 'osx-bin', win32: 'win64-bin' }

test('the phones’ own compiler knows all of the language that the app uses', ({ os }) => {
  const folder = folders[process.platform] ?? 'linux64-bin'
  const compiler = join(root, 'node_modules/hermes-compiler/hermesc', folder, 'hermesc')
  execFileSync(compiler, ['-w', '-O0', '-emit-binary', '-out', devNull, bundleOf(os)], { stdio: 'pipe' })
})

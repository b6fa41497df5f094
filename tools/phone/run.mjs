// `npm run phone ios receipt`: one story on one system. Without a name it is all of them, without a system both.
import { packages, root, say, step } from '../ready.mjs'
import { buildFor } from './build.mjs'

const given = process.argv.slice(2)
const isSystem = (word) => /^(android|ios)$/.test(word)
const systems = given.some(isSystem) ? given.filter(isSystem) : ['android', 'ios']
const stories = given.filter((word) => !isSystem(word))

packages()
say(`Building the app for ${systems.join(' and ')} (a minute at first)`)
await buildFor(systems)
const projects = systems.map((os) => `--project=${os}`)
step('Using the app on phones', `${root}node_modules/.bin/playwright`, [
  'test',
  '-c',
  'tools/phone',
  ...projects,
  ...stories,
])

// `npm test`: everything that is tested, also on a machine where nothing was installed yet.
import { buildFor } from './phone/build.mjs'
import { browser, packages, root, step } from './ready.mjs'

packages()
const CHROMIUM = browser()
const bin = `${root}node_modules/.bin/`
// It takes as long as the steps that go on beside it.
const phones = buildFor(['android', 'ios'])
step('Testing rules, hooks and components', `${bin}jest`, [])
step('Building the app for the browser', `${bin}expo`, ['export', '-p', 'web', '--output-dir', 'dist/web'])
step('Using the app as people do', `${bin}playwright`, ['test'], { CHROMIUM })
await phones
step('Using the app on phones', `${bin}playwright`, ['test', '-c', 'tools/phone'])

// Takes a picture of the running app as a phone shows it:
//   node tools/look.mjs ADDRESS picture.png [steps.mjs] [--landscape] [--large]
// steps.mjs may export default async (page) => { … } to use the app first. Errors of the console are printed.
import { resolve } from 'node:path'
import { pathToFileURL } from 'node:url'
import { chromium } from '@playwright/test'
import { findBrowser } from './browser.js'

const [address, picture, ...rest] = process.argv.slice(2)
const steps = rest.find((word) => !word.startsWith('--'))
const size = { width: 390, height: 844 }
const viewport = rest.includes('--landscape') ? { width: size.height, height: size.width } : size
const browser = await chromium.launch({
  executablePath: findBrowser(),
  args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
})
const context = await browser.newContext({
  viewport,
  isMobile: true,
  hasTouch: true,
  permissions: ['camera', 'microphone', 'clipboard-read', 'clipboard-write'],
})
const page = await context.newPage()
page.on('console', (message) => message.type() === 'error' && console.log('console:', message.text()))
page.on('pageerror', (error) => console.log('page error:', error.message))
if (rest.includes('--large'))
  // As the phone's own setting does: texts grow, and nothing else.
  await page.addInitScript(() => {
    const { insertRule } = CSSStyleSheet.prototype
    CSSStyleSheet.prototype.insertRule = function (rule, ...place) {
      const larger = rule.replace(
        /(font-size|line-height):([\d.]+)px/g,
        (_, name, px) => `${name}:${px * 1.3}px`,
      )
      return insertRule.call(this, larger, ...place)
    }
  })
await page.goto(address)
await page.waitForLoadState('networkidle').catch(() => undefined)
if (steps) await (await import(pathToFileURL(resolve(steps)).href)).default(page, context)
await page.screenshot({ path: picture })
await browser.close()

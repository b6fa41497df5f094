// `npm run bench`: how heavy and how fast the app is, each figure beside a floor that the same tools reach here.
import { execFileSync } from 'node:child_process'
import { readFileSync, existsSync } from 'node:fs'
import { createServer } from 'node:http'
import { extname, join } from 'node:path'
import { gzipSync } from 'node:zlib'
import { chromium, type Browser, type Page } from '@playwright/test'
import { worldOf } from '../sandbox/kernel/world'
import { start } from '../sandbox/main'
import { assessments } from '../sandbox/seed/assessments'
import { classrooms } from '../sandbox/seed/classrooms'
import { findBrowser } from './browser'

const root = join(__dirname, '..')
const [appPort, emptyPort] = [4200, 4201]
const app = `http://localhost:${appPort}`
const empty = `http://localhost:${emptyPort}`
const frames = 5000

/**
 * Expo runs inside `folder`, but `output` is taken from the root, so both builds land under the
 * same `dist`. A failed export throws and ends the run before anything is measured.
 */
function build(folder: string, output: string) {
  const args = ['export', '-p', 'web', '--output-dir', join(root, output)]
  const env = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' }
  execFileSync(join(root, 'node_modules/.bin/expo'), args, { cwd: join(root, folder), env, stdio: 'pipe' })
}

const types: Record<string, string> = { '.html': 'text/html', '.js': 'text/javascript', '.css': 'text/css' }

/**
 * Resolves only once the port listens, so the caller may open the page at once. Taking the
 * `pathname` drops a query from the address before the file is looked up.
 */
function serveEmpty() {
  const folder = join(root, 'dist/empty')
  const server = createServer(({ url = '/' }, reply) => {
    const file = join(folder, url === '/' ? 'index.html' : new URL(url, empty).pathname)
    if (!existsSync(file)) return reply.writeHead(404).end()
    reply.writeHead(200, { 'Content-Type': types[extname(file)] ?? 'application/octet-stream' })
    reply.end(readFileSync(file))
  })
  return new Promise<typeof server>((done) => server.listen(emptyPort, () => done(server)))
}

const phone = { viewport: { width: 390, height: 844 }, isMobile: true, hasTouch: true }

/**
 * The whole reply is later written to local storage to open pages signed in; its `auth` entry
 * holds the id and token for direct requests.
 */
async function signIn(name: string): Promise<Record<string, { id: number; token: string }>> {
  const reply = await fetch(`${app}/user-service/public/v1/enterprise/GREENRIDGE/login/email`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ username: `${name}@greenridge.example`, password: 'sandbox1' }),
  })
  return reply.json() as Promise<Record<string, { id: number; token: string }>>
}

/**
 * Every call makes a new context, so no page finds the cache or storage of an earlier one. The
 * caller must close the context, not just the page.
 */
async function open(browser: Browser, address: string, stored: object = {}): Promise<Page> {
  const context = await browser.newContext(phone)
  // What runs in the page was compiled to call this.
  await context.addInitScript('globalThis.__name = (named) => named')
  await context.addInitScript((values) => {
    for (const [key, value] of Object.entries(values)) localStorage.setItem(key, JSON.stringify(value))
  }, stored)
  return context.newPage()
}

/** The compressed size of the page, its scripts, styles and fonts, in kB. */
async function firstDownload(browser: Browser, address: string): Promise<number> {
  const page = await open(browser, address)
  const sizes: Promise<number>[] = []
  page.on('response', (response) => {
    if (!/document|script|stylesheet|font/.test(response.request().resourceType())) return
    // `body()` gives the decoded content, so compressing it here measures both servers alike,
    // whether or not they compress their replies.
    sizes.push(response.body().then((body) => gzipSync(body, { level: 9 }).length))
  })
  await page.goto(address, { waitUntil: 'networkidle' })
  // The bodies are awaited before the context closes, because they are read through the open page.
  const total = (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0)
  await page.context().close()
  return total / 1000
}

/** The median of nine openings until some text, or anything at all, is drawn, in ms. */
async function opening(browser: Browser, address: string, stored: object, text = '') {
  const times: number[] = []
  for (let run = 0; run < 9; run++) {
    const page = await open(browser, address, stored)
    const began = performance.now()
    await page.goto(address)
    // Looked for at each frame: waiting for a locator would look ever more rarely.
    const isDrawn = (part: string) => {
      // In XPath an empty string counts as false, so with no text `not("")` holds and any element
      // under the root matches. With "Staff room" that half is false and `contains` alone decides.
      const path = `//*[@id="root"]//*[contains(text(), "${part}") or not("${part}")]`
      const found = document.evaluate(path, document, null, XPathResult.FIRST_ORDERED_NODE_TYPE)
      return !!(found.singleNodeValue as Element | null)?.getClientRects().length
    }
    await page.waitForFunction(isDrawn, text, { polling: 'raf' })
    times.push(performance.now() - began)
    await page.context().close()
  }
  // Of nine sorted times, index 4 has four before it and four after it.
  return times.sort((a, b) => a - b)[4]!
}

/** Watches for the longest time in which the page drew nothing. */
const watchPauses = (page: Page) =>
  page.evaluate(() => {
    // The figure is kept on `window` because `longestPause` reads it in a separate call into the
    // page.
    const watched = window as unknown as { longest: number }
    let last = performance.now()
    watched.longest = 0
    const next = (now: number) => {
      // Frames are asked for without end, so a gap between two of them shows a busy page: if
      // scripts block it for 300 ms, the next frame comes at least that late.
      watched.longest = Math.max(watched.longest, now - last)
      last = now
      requestAnimationFrame(next)
    }
    requestAnimationFrame(next)
  })
const longestPause = (page: Page) => page.evaluate(() => (window as unknown as { longest: number }).longest)

interface Channel {
  id: number
  name: string
}

/** Sends the frames to a signed-in user, the last one with a name that can be waited for. */
async function burst(user: number, channels: readonly Channel[], type: string, last: string) {
  // The sandbox runs in this same process, so its open connections can be reached directly. The
  // page must have connected before, or there is nobody to send to.
  const [connection] = [...worldOf(`localhost:${appPort}`).connections].filter((one) => one.user === user)
  if (!connection) throw new Error('Nobody listens')
  for (let sent = 0; sent < frames; sent++) {
    // The channels take turns: with 1000 of them, frame 1003 renames the one at index 3 and puts
    // 1003 after its name.
    const channel = channels[sent % channels.length]!
    connection.send(type, { channel: { ...channel, name: `${channel.name} ${sent}` } })
    // After every hundredth frame the event loop gets a turn, so that sockets can be served;
    // otherwise all the frames would be queued in one go.
    if (sent % 100 === 99) await new Promise((done) => setImmediate(done))
  }
  // This one is of type `classrooms` whatever `type` was, so its name also shows up after a burst
  // that the page ignores.
  connection.send('classrooms', { channel: { ...channels[0]!, name: last } })
}

async function list(browser: Browser) {
  const reply = await signIn('devika.rao')
  const { id, token } = reply.auth!
  const answer = await fetch(`${app}/classroom-service/v1/enterprise/GREENRIDGE/classroom/0/1000`, {
    headers: { Authorization: token },
  })
  const { body: channels, length } = (await answer.json()) as { body: Channel[]; length: number }

  const page = await open(browser, app, reply)
  await page.goto(app)
  const rows = page.locator('[role=button][aria-label*=", "]')
  await rows.first().waitFor()
  let shown = ''
  // Scrolls until the last row's text has stayed the same for 20 looks in a row, at least a second
  // of waiting. Any change sets the count back to 0, so a slow load of further rows doesn't end
  // the loop early.
  for (let still = 0; still < 20;) {
    await page.mouse.move(195, 600)
    await page.mouse.wheel(0, 20_000)
    await page.waitForTimeout(50)
    const now = (await rows.last().textContent()) ?? ''
    still = now === shown ? still + 1 : 0
    shown = now
  }
  // Sets every element back to the top without having to know which one scrolls. The last frame
  // renames the first channel, whose row should be drawn for the wait to see it.
  await page.evaluate(() => {
    for (const element of document.querySelectorAll('*')) element.scrollTop = 0
  })
  await rows.first().waitFor()
  // Watching starts before the burst and is read after the last name is visible, so the pause
  // covers the same span as the time.
  const receive = async (type: string, last: string) => {
    await watchPauses(page)
    const began = performance.now()
    await burst(id, channels, type, last)
    await page.getByText(last).first().waitFor()
    return { time: performance.now() - began, pause: await longestPause(page) }
  }
  const figures = { length, ...(await receive('classrooms', 'The last frame')), rows: await rows.count() }
  // What the channel's own libraries take: nobody follows frames of this type.
  const floor = await receive('nothing', 'The very last frame')
  await page.context().close()
  return { ...figures, floor }
}

const sandbox = () => worldOf(`localhost:${appPort}`)

/** How long the page works while something happens, in ms. */
async function work(page: Page, what: 'ScriptDuration' | 'TaskDuration', happen: () => Promise<unknown>) {
  const session = await page.context().newCDPSession(page)
  await session.send('Performance.enable')
  const read = async () => {
    const { metrics } = await session.send('Performance.getMetrics')
    // The browser counts this metric up in seconds, so `work` subtracts two readings: 1.25 s
    // before and 1.40 s after give 150 ms.
    return metrics.find(({ name }) => name === what)!.value * 1000
  }
  const before = await read()
  await happen()
  return (await read()) - before
}

/** A note of ten keys under the first of so many written answers. */
async function scoring(browser: Browser, tutor: object, count: number) {
  const test = assessments(sandbox()).find(({ title }) => title === 'Quadratic equations')!
  const written = test.questions.find(({ questionType }) => questionType === 'descriptive')!
  // Changes the sandbox's own test in place, so it must happen before the page loads it. The
  // copies differ only in their ids: a count of 10 gives 9000000 to 9000009.
  test.questions = Array.from({ length: count }, (_, at) => ({ ...written, questionID: 9_000_000 + at }))
  const answers = test.questions.map(({ questionID }) => ({
    questionID,
    descriptiveAnswer: { strAns: 'I halved the middle term and squared it.', files: [] },
    score: null,
  }))
  test.participants = [{ user: 201, score: 0, evaluated: false, answers }]
  const page = await open(browser, app, tutor)
  await page.goto(app)
  await page
    .getByRole('button', { name: /^10-A Mathematics/ })
    .first()
    .click()
  await page.getByRole('tab', { name: 'Assessments' }).click()
  await page.getByRole('button', { name: 'Participants : 1', exact: true }).click()
  await page.getByRole('button', { name: 'Evaluate' }).click()
  const note = page.getByPlaceholder('Note..').first()
  await note.click()
  // Focus and drawing get a second to settle, so that the figure holds little but the typing.
  await page.waitForTimeout(1000)
  // The 50 ms between keys don't count, since only time spent in scripts is added up.
  const time = await work(page, 'ScriptDuration', () => note.pressSequentially('Well done.', { delay: 50 }))
  await page.context().close()
  return time
}

/** The home for 5 seconds in which nobody touches it. */
async function resting(browser: Browser, tutor: object, isLive: boolean) {
  // Clears every classroom first, because the sandbox keeps its state between runs and an earlier
  // live class would otherwise still be there.
  for (const classroom of classrooms(sandbox()).values()) classroom.broadcast = undefined
  if (isLive)
    classrooms(sandbox()).get(501)!.broadcast = {
      broadcastID: 1,
      broadcastingAdminID: 101,
      jitsiBroadcasterID: '',
      liveClassHosts: [],
    }
  const page = await open(browser, app, tutor)
  await page.goto(app)
  await page.getByText('Staff room').first().waitFor()
  await page.waitForTimeout(3000)
  // Task time also holds layout and other work of the main thread. A result of 50 ms over these 5
  // seconds means that it was busy for 1% of them.
  const time = await work(page, 'TaskDuration', () => page.waitForTimeout(5000))
  await page.context().close()
  return time
}

/**
 * The builds come first because the servers need their files. The measurements then run one after
 * another, so they don't compete for the processor, and `scoring` changes the sandbox only after
 * `list` is done.
 */
async function run() {
  console.log('Building the app and an empty page')
  build('.', 'dist/web')
  build('tools/emptyPage', 'dist/empty')
  const servers = [await start(appPort), await serveEmpty()]
  const browser = await chromium.launch({ executablePath: findBrowser() })

  // Each pair holds the figure and then its floor, in the order in which `line` takes them when
  // the pair is spread.
  const download = [await firstDownload(browser, app), await firstDownload(browser, empty)] as const
  const arjun = await signIn('arjun.menon')
  const home = [await opening(browser, app, arjun, 'Staff room'), await opening(browser, empty, {})] as const
  const { length, time, pause, rows, floor } = await list(browser)
  const keys = [await scoring(browser, arjun, 100), await scoring(browser, arjun, 10)] as const
  const rest = [await resting(browser, arjun, true), await resting(browser, arjun, false)] as const

  // With 300 and a floor of 120, the row says 300, 120 and 2.5 times. The ratio comes from the
  // unrounded values; without a floor both columns stay empty.
  const line = (what: string, unit: string, value: number, least?: number) => ({
    '': what,
    here: `${Math.round(value)} ${unit}`,
    ...(least === undefined
      ? {}
      : { floor: `${Math.round(least)} ${unit}`, times: Number((value / least).toFixed(1)) }),
  })
  console.table([
    line('First download, compressed', 'kB', ...download),
    line('Opening to a usable home', 'ms', ...home),
    line(`${frames} frames into ${length} rows`, 'ms', time, floor.time),
    line('Longest pause meanwhile', 'ms', pause, floor.pause),
    line('Rows in the document', '', rows),
    line('10 keys while 100 answers are scored, or 10', 'ms', ...keys),
    line('5 s of rest while a class is live, or none', 'ms', ...rest),
  ])
  await browser.close()
  for (const server of servers) server.close()
  process.exit()
}
void run()

/*
 * Starts the sandbox server and lets two signed-in users write in one classroom chat, then
 * compares the messages that each page shows with those that the server returns. Both write at
 * once first; then one is cut off while the other writes and deletes; last, forty messages arrive
 * during a gap. The steps build on the messages left by those before them, so their order matters.
 * Results are printed, not asserted, and have to be read.
 */
import { chromium } from '@playwright/test'
import { execFileSync, spawn } from 'node:child_process'
const port = 4178
/**
 * `detached` gives the child a process group of its own, so killing the negative pid at the end
 * also reaches what npx has started.
 */
const server = spawn('npx', ['tsx', 'sandbox/main.ts'], { env: { ...process.env, PORT: String(port) }, stdio: 'ignore', detached: true })
await new Promise((r) => setTimeout(r, 3500))
const base = `http://localhost:${port}`
const browser = await chromium.launch({ executablePath: execFileSync('which', ['chromium'], { encoding: 'utf8' }).trim() })
const login = async (n) => (await fetch(`${base}/user-service/public/v1/enterprise/GREENRIDGE/login/email`, { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify({ username: `${n}@greenridge.example`, password: 'sandbox1' }) })).json()
const control = (what, body = {}) => fetch(`${base}/__test/${what}`, { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(body) })
try {
  const open = async (name) => {
    const stored = await login(name)
    const context = await browser.newContext({ viewport: { width: 390, height: 2400 } })
    // Each top-level key of the sign-in reply becomes a JSON entry in local storage before the
    // app's scripts run, so the app opens signed in.
    await context.addInitScript((v) => { for (const [k, x] of Object.entries(v)) localStorage.setItem(k, JSON.stringify(x)) }, stored)
    const page = await context.newPage()
    page.on('pageerror', (e) => console.log('error', e.message))
    page.on('console', (m) => m.type() === 'error' && console.log('console', m.text().slice(0, 200)))
    await page.goto(base)
    await page.getByRole('tab').first().waitFor()
    await page.evaluate(() => window.dispatchEvent(new CustomEvent('push-tapped', { detail: { data: { type: 'classroom_chat', classroom_id: '516', id: '1' } } })))
    await page.getByText('For the music. Naturally.').waitFor()
    return page
  }
  const [a, b] = [await open('arjun.menon'), await open('lakshmi.iyer')]
  const write = async (page, text) => { await page.getByPlaceholder('Type a message').fill(text); await page.getByRole('button', { name: 'Send' }).click() }
  const many = async (page, who) => { for (let i = 0; i < 15; i++) await write(page, `m-${who}${i}`) }
  await Promise.all([many(a, 'a'), many(b, 'b')])
  await a.waitForTimeout(800)
  // Nested elements can give the same text twice in a row, so repeated neighbours are dropped:
  // m-a1, m-a1, m-b1 becomes m-a1, m-b1.
  const shown = (page) => page.evaluate(() => [...document.querySelectorAll('div')].filter((e) => !e.children.length || e.querySelector('span')).map((e) => e.innerText).filter((t) => /^m-[ab]\d+$/.test(t)).filter((t, i, all) => all[i - 1] !== t))
  const me = await login('arjun.menon')
  const truth = async () => (await (await fetch(`${base}/classroom-service/v1/classroom/516/message/0/60`, { headers: { Authorization: me.auth.token } })).json()).body.map((m) => m.body.message).filter((t) => /^m-/.test(t))
  // The joined lists must be equal, so a wrong order counts as a difference just as a lost message
  // does.
  const compare = async (what) => { const t = (await truth()).join(); for (const [n, p] of [['a', a], ['b', b]]) { const s = (await shown(p)).join(); console.log(what, n, s === t ? 'same as server' : `DIFFERENT\n  ${s}\n  ${t}`) } }
  await compare('30 at once:')
  // the channel of b is down while things happen
  await b.context().setOffline(true)
  await control('drop')
  await b.waitForTimeout(300)
  await a.waitForTimeout(3500)
  await write(a, 'm-a100'); await write(a, 'm-a101')
  // Holding for 700 ms makes this a long press; the first Delete then acts on the message, and the
  // last one in the document confirms it.
  await a.getByText('m-a14', { exact: true }).first().click({ delay: 700 })
  await a.getByRole('button', { name: 'Delete' }).click()
  await a.getByRole('button', { name: 'Delete', exact: true }).last().click()
  await a.waitForTimeout(600)
  await write(b, 'm-b200')
  await b.waitForTimeout(600)
  console.log('offline text back:', await b.getByPlaceholder('Type a message').inputValue())
  await b.screenshot({ path: '/tmp/chat/offline.png' })
  await b.context().setOffline(false)
  await b.waitForTimeout(7000)
  await compare('after a gap:')
  // 40 missed: more than a page
  await b.context().setOffline(true); await control('drop'); await a.waitForTimeout(3500)
  // Each request is awaited, so x0 to x39 are sent in order. Their names lack the `m-` that
  // `compare` looks for.
  for (let i = 0; i < 40; i++) await fetch(`${base}/classroom-service/v1/classroom/516/message`, { method: 'POST', headers: { Authorization: me.auth.token, 'Content-Type': 'application/json' }, body: JSON.stringify({ message: `x${i}`, replyTo: '' }) })
  await b.context().setOffline(false)
  await b.waitForTimeout(7000)
  console.log('newest at b', await b.getByText('x39', { exact: true }).count(), 'older', await b.getByText('x5', { exact: true }).count())
  await b.screenshot({ path: '/tmp/chat/gap.png' })
} finally { await browser.close(); process.kill(-server.pid) }

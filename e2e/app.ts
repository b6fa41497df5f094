import { randomUUID } from 'node:crypto'
import { test as base, expect, type BrowserContext, type Page } from '@playwright/test'

export { expect }

// Another port lets two runs go side by side.
const port = Number(process.env.E2E_PORT ?? 4100)
const password = 'sandbox1'

/** One test's own institution, and the people who use the app in it. */
export interface World {
  address: string
  /** Opens the app as a visitor. */
  visitor(path?: string): Promise<Page>
  /** Opens the app signed in: `await world.person('arjun.menon')`. */
  person(name: string, path?: string): Promise<Page>
  /** Reads a service address as somebody: `ask('arjun.menon', 'classroom-service/v2/course/401')`. */
  ask<T = unknown>(name: string, path: string): Promise<T>
  /** Speaks to the sandbox's test controls: `control('POST', 'fail', { match: 'GET .*course', status: 500 })`. */
  control<T = unknown>(method: 'GET' | 'POST', what: string, body?: Record<string, unknown>): Promise<T>
  /** Errors of the console that this test expects. */
  expectErrors(pattern: RegExp): void
}

/** Opens a classroom from a list that shows it, at one of its tabs when one is named. */
export async function openClassroom(page: Page, classroom: RegExp, tab?: string) {
  // Students are asked at times how the last class was.
  const asked = page.getByRole('button', { name: 'I am satisfied' })
  await page.addLocatorHandler(asked, () => asked.click())
  await page.getByRole('button', { name: classroom }).first().click()
  if (tab) await page.getByRole('tab', { name: tab }).click()
}

/** The same for a student, whose classrooms lie behind the first page. */
export async function openAsStudent(page: Page, classroom: RegExp, tab?: string) {
  await page.getByRole('button', { name: 'Courses and Classrooms' }).click()
  await page.getByRole('tab', { name: 'Classrooms' }).click()
  await openClassroom(page, classroom, tab)
}

/** The classroom chat of the staff, which ends with a song. */
export async function openStaffRoom(page: Page) {
  await openClassroom(page, /^Staff room/, 'Messages')
  await expect(page.getByText('For the music. Naturally.')).toBeVisible()
}

export async function writeMessage(page: Page, message: string) {
  await page.getByPlaceholder('Type a message').fill(message)
  await page.getByRole('button', { name: 'Send' }).click()
}

// What a browser itself writes when a request is refused or cut.
const browserNoise = /Failed to load resource|WebSocket connection|net::ERR_/

export const test = base.extend<{ world: World }>({
  world: async ({ browser, contextOptions }, provide) => {
    const address = `http://t${randomUUID().slice(0, 8)}.localhost:${port}`
    // Node doesn't resolve names below localhost by itself.
    const direct = (path: string, init: RequestInit = {}) =>
      fetch(`http://127.0.0.1:${port}${path}`, {
        ...init,
        headers: {
          Origin: address,
          'Content-Type': 'application/json',
          ...(init.headers as Record<string, string>),
        },
      })
    const contexts: BrowserContext[] = []
    const problems: string[] = []
    const expected: RegExp[] = [browserNoise]
    const open = async (stored: Record<string, unknown> = {}, path = '/') => {
      const context = await browser.newContext(contextOptions)
      contexts.push(context)
      await context.addInitScript((values) => {
        if (localStorage.length) return
        for (const [key, value] of Object.entries(values)) localStorage.setItem(key, JSON.stringify(value))
      }, stored)
      const page = await context.newPage()
      page.on('console', (message) => message.type() === 'error' && problems.push(message.text()))
      page.on('pageerror', (error) => problems.push(String(error.stack ?? error)))
      await page.goto(address + path)
      return page
    }
    const control: World['control'] = async (method, what, body) => {
      const query = method === 'GET' && body ? `?${new URLSearchParams(body as Record<string, string>)}` : ''
      const reply = await direct(`/__test/${what}${query}`, {
        method,
        ...(method === 'POST' ? { body: JSON.stringify(body ?? {}) } : {}),
      })
      const text = await reply.text()
      return text ? JSON.parse(text) : undefined
    }
    const signIn = async (name: string) => {
      const reply = await direct('/user-service/public/v1/enterprise/GREENRIDGE/login/email', {
        method: 'POST',
        body: JSON.stringify({ username: `${name}@greenridge.example`, password }),
      })
      expect(reply.ok, `${name} signs in`).toBe(true)
      return (await reply.json()) as { auth: { token: string } }
    }
    await provide({
      address,
      control,
      visitor: (path) => open({}, path),
      person: async (name, path) => open({ ...(await signIn(name)) }, path),
      async ask<T>(name: string, path: string) {
        const { token } = (await signIn(name)).auth
        return (await (await direct(`/${path}`, { headers: { Authorization: token } })).json()) as T
      },
      expectErrors: (pattern) => void expected.push(pattern),
    })
    const { notBuilt } = await control<{ notBuilt: string[] }>('GET', '')
    await Promise.all(contexts.map((context) => context.close()))
    expect(notBuilt, 'requests that the sandbox does not know').toEqual([])
    expect(problems.filter((text) => !expected.some((pattern) => pattern.test(text)))).toEqual([])
  },
})

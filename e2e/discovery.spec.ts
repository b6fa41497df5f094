/*
 * Checks how courses, pins and live classes turn up in the list, in one window or in two at once.
 * Where something has to be heard by another window, the test first waits until both are
 * connected, because an event sent earlier could miss one of them.
 */
import { expect, test, type World } from './app'

/** Two windows hear of what happens from now on. */
const bothListen = (world: World) =>
  expect.poll(async () => (await world.control<{ connected: number[] }>('GET', '')).connected.length).toBe(2)

test('a course is found, joined by its link and in the list from then on', async ({ world }) => {
  const page = await world.person('arjun.menon')
  await page.getByRole('button', { name: 'Search' }).click()
  // Key by key: the field keeps the keyboard while results appear.
  await page.getByPlaceholder('Search').pressSequentially('watercol')
  await expect(page.getByRole('button', { name: /Watercolour at Home/ })).toBeVisible()
  await page.getByRole('button', { name: 'Back' }).click()

  await page.getByRole('tab', { name: 'Courses' }).click()
  await expect(page.getByText('You have 4 courses')).toBeVisible()
  await page.getByRole('button', { name: 'Join Course' }).click()
  const field = page.getByPlaceholder('Enter course link or code here')
  // The path is the same as in the link that is accepted below; only the host differs, and that is
  // enough to be refused.
  await field.fill('https://other.example/courses/watercolour-at-home')
  await page.getByRole('button', { name: 'Join', exact: true }).click()
  await expect(page.getByText('Enter a valid url or course id')).toBeVisible()
  await field.fill('https://greenridge.example/courses/watercolour-at-home')
  await page.getByRole('button', { name: 'Join', exact: true }).click()
  await expect(page).toHaveURL(/\/Course$/)

  // The form is gone: back leads to where it was opened.
  await page.keyboard.press('Escape')
  await expect(page.getByText('You have 5 courses')).toBeVisible()
  await expect(page.getByRole('button', { name: /Watercolour at Home/ }).first()).toBeVisible()
})

test('a pin shows in the other window, and goes there too', async ({ world }) => {
  // Two windows of one person, so the pin has to follow the person and not the device.
  const [phone, tablet] = await Promise.all(['arjun.menon', 'arjun.menon'].map((name) => world.person(name)))
  await bothListen(world)
  // The exact name matters, because the buttons that pin and unpin contain it too.
  const pinned = { name: 'Parents of 10-A', exact: true }
  await phone!.getByRole('button', { name: 'Pin Parents of 10-A' }).click()
  await expect(phone!.getByRole('button', pinned)).toHaveCount(1)
  // One second at most: the pin has to come through the open connection.
  await expect(tablet!.getByRole('button', pinned)).toHaveCount(1, { timeout: 1000 })

  await tablet!.getByRole('button', { name: 'View All (7)' }).click()
  // The list beneath can offer the same button, so the last one is taken.
  await tablet!.getByRole('button', { name: 'Unpin Parents of 10-A' }).last().click()
  await expect(phone!.getByRole('button', pinned)).toHaveCount(0)
})

test('a live class that starts comes first and lights its badge', async ({ world }) => {
  const [host, colleague] = await Promise.all(
    ['arjun.menon', 'lakshmi.iyer'].map((name) => world.person(name)),
  )
  await bothListen(world)
  // Matches only the beginning of the name, so the same card is still found when the end of it
  // changes.
  const card = colleague!.getByRole('button', { name: /^10-A Physics,/ })
  // Records the state before the class starts, which gives the later change its meaning.
  await expect(card).toHaveAccessibleName(/of 5$/)
  // Starts the class by a request from within the host's page, which lends its origin and its
  // stored token. The colleague's page is not touched and has to learn of it by itself.
  await host!.evaluate(() =>
    fetch('/classroom-service/v1/channel/502/broadcast', {
      method: 'POST',
      headers: {
        Authorization: JSON.parse(localStorage.getItem('auth')!).token,
        'Content-Type': 'application/json',
      },
      body: JSON.stringify({ broadcasterID: 'host' }),
    }),
  )
  await expect(card).toHaveAccessibleName(/live now$/)
  await expect(card.getByText('Live')).toBeVisible()
})

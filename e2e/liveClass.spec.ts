import type { Page } from '@playwright/test'
import { expect, test } from './app'

async function openClassroom(page: Page) {
  await page
    .getByRole('button', { name: /^10-A Homeroom/ })
    .first()
    .click()
}
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

/** Pictures that move. */
const films = (page: Page) =>
  page.evaluate(
    () =>
      [...document.querySelectorAll('video')].filter((video) => !video.paused && video.videoWidth > 0).length,
  )

test('a tutor and a student meet in a live class until the tutor ends it', async ({ world }) => {
  const [arjun, aarav] = await Promise.all([world.person('arjun.menon'), world.person('aarav.kapoor')])
  await press(aarav, 'Courses and Classrooms')
  await aarav.getByRole('tab', { name: 'Classrooms' }).click()
  await Promise.all([arjun, aarav].map(openClassroom))
  await press(arjun, 'Go Live')
  await press(arjun, 'Start')
  await expect(arjun.getByRole('button', { name: 'End call' })).toBeVisible()

  const closePrompt = aarav.getByRole('button', { name: 'Close' })
  await aarav.addLocatorHandler(closePrompt, () => closePrompt.first().click())
  await press(aarav, 'Join')
  for (const page of [arjun, aarav]) await expect(page.getByLabel('2 participants')).toBeVisible()
  for (const page of [arjun, aarav]) await press(page, 'Turn the camera on')
  // Each sees the other and, small, themselves.
  for (const page of [arjun, aarav]) await expect.poll(() => films(page)).toBe(2)

  await press(arjun, 'End call')
  await press(arjun, 'Stop')
  await expect(arjun.getByRole('button', { name: 'Go Live' })).toBeVisible()
  await expect(aarav.getByText('This classroom is not live now.')).toBeVisible()
  await expect(aarav.getByRole('button', { name: 'End call' })).toBeHidden()
})

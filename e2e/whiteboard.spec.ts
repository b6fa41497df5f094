import type { Page } from '@playwright/test'
import { expect, test } from './app'

const ink = (page: Page) => page.getByTestId('whiteboard').locator('path')

async function draw(page: Page, from: number, to: number) {
  const { x, y, width, height } = (await page.getByTestId('whiteboard').boundingBox())!
  await page.mouse.move(x + width * from, y + height * 0.3)
  await page.mouse.down()
  await page.mouse.move(x + width * to, y + height * 0.6, { steps: 8 })
  await page.mouse.up()
}

const openClassroom = (page: Page) =>
  page
    .getByRole('button', { name: /^10-A Homeroom/ })
    .first()
    .click()

async function join(page: Page) {
  const closePrompt = page.getByRole('button', { name: 'Close' })
  await page.addLocatorHandler(closePrompt, () => closePrompt.first().click())
  await openClassroom(page)
  await page.getByRole('button', { name: 'Join' }).click()
}

test('a class draws on one board: the tutor, whoever comes late, and whom the tutor lets', async ({
  world,
}) => {
  const [tutor, student, late] = await Promise.all(
    ['arjun.menon', 'aarav.kapoor', 'meera.krishnan'].map((name) => world.person(name)),
  )
  await student!.getByRole('button', { name: 'Courses and Classrooms' }).click()
  await student!.getByRole('tab', { name: 'Classrooms' }).click()
  await openClassroom(tutor!)
  await tutor!.getByRole('button', { name: 'Go Live' }).click()
  await tutor!.getByRole('button', { name: 'Start', exact: true }).click()
  await join(student!)
  await tutor!.getByRole('button', { name: 'Open the whiteboard' }).click()
  await draw(tutor!, 0.1, 0.4)
  await expect(ink(student!)).toHaveCount(1)

  await tutor!.getByRole('button', { name: 'Toolbar access' }).click()
  await tutor!.getByRole('button', { name: 'Grant All' }).click()
  await expect(student!.getByRole('button', { name: 'Pen', exact: true })).toBeVisible()
  await draw(student!, 0.5, 0.9)
  await expect(ink(tutor!)).toHaveCount(2)
  await join(late!)
  await expect(ink(late!)).toHaveCount(2)

  await tutor!.getByRole('button', { name: 'Clear all' }).click()
  await expect(ink(late!)).toHaveCount(0)
  await tutor!.getByRole('button', { name: 'Undo' }).click()
  for (const page of [tutor!, student!, late!]) await expect(ink(page)).toHaveCount(2)
})

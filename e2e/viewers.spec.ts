import { expect, test } from './app'

test('a document of a chat opens, turns its pages and closes', async ({ world }) => {
  const page = await world.person('arjun.menon')
  await page
    .getByRole('button', { name: /^Staff room/ })
    .first()
    .click()
  await page.getByText('Timetable.pdf').last().click()

  await page.getByRole('button', { name: 'Next page' }).click()
  await expect(page.getByRole('button', { name: 'Page 2 of 2' })).toBeVisible()
  // The pages are drawn by a worker of its own, which only the finished build has in its place.
  await expect(page.locator('canvas').first()).toBeVisible()
  await page.getByRole('button', { name: 'Back' }).last().click()
  await expect(page.getByPlaceholder('Type a message')).toBeVisible()
})

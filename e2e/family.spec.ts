import { expect, test } from './app'

test('a parent goes over to a child and on to another, and stays put when the server fails', async ({ world }) => {
  const page = await world.person('rohan.kapoor')
  const menu = async (of: string) => {
    await page.getByRole('button', { name: 'Menu' }).click()
    await page.getByRole('button', { name: of }).last().click()
  }
  await menu('Rohan Kapoor')
  await page.getByRole('button', { name: 'Aarav Kapoor' }).click()
  await expect(page.getByText('aarav.kapoor@greenridge.example')).toBeVisible()
  await expect(page.getByText('rohan.kapoor@greenridge.example')).toHaveCount(0)

  await world.control('fail', { path: '/token', status: 403, times: 1 })
  await menu('Aarav Kapoor')
  await page.getByRole('button', { name: 'Anaya Kapoor' }).click()
  await expect(page.getByText('Something went wrong, Try again later')).toBeVisible()
  await page.getByRole('button', { name: 'Anaya Kapoor' }).click()
  await expect(page.getByText('anaya.kapoor@greenridge.example').last()).toBeVisible()
})

import type { Page } from '@playwright/test'
import { expect, openClassroom, test } from './app'

const act = async (page: Page, resource: string, action: string) => {
  await page.getByRole('button', { name: `Actions for ${resource}` }).click()
  await page.getByRole('button', { name: action }).click()
}

async function openDownloads(page: Page) {
  await page.getByRole('button', { name: 'Menu' }).click()
  await page.getByRole('button', { name: 'Downloads' }).click()
}

test('a tutor fills a folder, and the others see every change', async ({ world }) => {
  const [tutor, office] = await Promise.all([world.person('arjun.menon'), world.person('meera.krishnan')])
  for (const page of [tutor, office]) await openClassroom(page, /^Olympiad circle/, 'Resources')

  await tutor.getByRole('button', { name: 'New', exact: true }).click()
  await tutor.getByRole('button', { name: 'New Folder' }).click()
  await tutor.getByPlaceholder('Type here').fill('Round')
  // The browser's own back button closes the sheet, not the page beneath.
  await tutor.goBack()
  await tutor.getByRole('button', { name: 'New', exact: true }).click()
  await tutor.getByRole('button', { name: 'New Folder' }).click()
  await tutor.getByPlaceholder('Type here').fill('Round two')
  await tutor.getByRole('button', { name: 'Create' }).click()
  for (const page of [tutor, office]) await page.getByRole('button', { name: /^Round two/ }).click()

  await tutor.getByRole('button', { name: 'New', exact: true }).click()
  const [chooser] = await Promise.all([
    tutor.waitForEvent('filechooser'),
    tutor.getByRole('button', { name: 'Upload File' }).click(),
  ])
  await chooser.setFiles('sandbox/seed/files/lesson.mp4')
  await tutor.getByRole('textbox', { name: /^Title/ }).fill('The pendulum')
  await tutor.getByRole('button', { name: 'Upload', exact: true }).click()
  for (const page of [tutor, office]) {
    await expect(page.getByText('The pendulum')).toBeVisible()
    await expect(page.getByText('00:12')).toBeVisible()
  }

  await act(tutor, 'The pendulum', 'Move To')
  await tutor.getByRole('button', { name: 'Move Here' }).click()
  await expect(tutor.getByRole('button', { name: /^Problems, round one/ })).toBeVisible()
  await expect(tutor.getByText('The pendulum')).toBeVisible()

  await act(tutor, 'Round two', 'Delete Folder')
  await tutor.getByRole('button', { name: 'Delete', exact: true }).click()
  await expect(tutor.getByRole('button', { name: /^Round two/ })).toHaveCount(0)
  // The folder in which this one still stood is gone.
  await expect(office.getByRole('button', { name: /^Problems, round one/ })).toBeVisible()
})

test('what was downloaded opens without a connection, until it is deleted', async ({ world }) => {
  const page = await world.person('arjun.menon')
  await openClassroom(page, /^Olympiad circle/, 'Resources')
  await world.control('POST', 'fail', { match: 'GET /files/worksheet', delay: 3000, times: 2 })
  await page.getByRole('button', { name: 'Download Problems, round one' }).click()
  await expect(page.getByRole('button', { name: 'Stop Problems, round one' })).toBeVisible()
  // Whoever closes the app has the file all the same.
  await page.reload()
  await openDownloads(page)
  const classroom = page.getByRole('button', { name: /^Olympiad circle.*Resources : 1/ })
  await expect(classroom).toBeVisible()
  await expect(page.getByText('Problems, round one downloaded!')).toBeVisible({ timeout: 20_000 })
  // The browser keeps the app's own files, too.
  await page.evaluate(async () => void (await navigator.serviceWorker.ready))

  await page.context().setOffline(true)
  await page.reload()
  await openDownloads(page)
  await classroom.click()
  await page.getByRole('button', { name: /^Problems, round one/ }).click()
  await expect(page.getByRole('button', { name: 'Page 1 of 2' })).toBeVisible()
  await page.goBack()

  await page.getByRole('button', { name: 'Delete Problems, round one' }).click()
  await page.getByRole('button', { name: 'Delete', exact: true }).click()
  await expect(page.getByText('Deleted from storage')).toBeVisible()
  await expect(page.getByText('No Downloads')).toBeVisible()
})

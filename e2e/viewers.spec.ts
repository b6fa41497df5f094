import { expect, openClassroom, test } from './app'

test('a document of a chat opens, turns its pages and closes', async ({ world }) => {
  const page = await world.person('arjun.menon')
  await openClassroom(page, /^Staff room/, 'Messages')
  await world.control('POST', 'fail', { match: 'GET .*worksheet.pdf', delay: 1000 })
  await page.getByText('Timetable.pdf').last().click()
  // Left while it loads, it opens again.
  await expect(page.getByLabel('Loading').last()).toBeVisible()
  await page.getByRole('button', { name: 'Back' }).last().click()
  await page.getByText('Timetable.pdf').last().click()

  await page.getByRole('button', { name: 'Next page' }).click()
  await expect(page.getByRole('button', { name: 'Page 2 of 2' })).toBeVisible()
  // The pages are drawn by a worker of its own, which only the finished build has in its place.
  await expect(page.locator('canvas').first()).toBeVisible()
  await page.getByRole('button', { name: 'Back' }).last().click()
  await expect(page.getByPlaceholder('Type a message')).toBeVisible()
})

test('a photo of a chat zooms by a double tap, and a swipe closes it', async ({ world }) => {
  const page = await world.person('arjun.menon')
  await openClassroom(page, /^Staff room/, 'Messages')
  await page.getByRole('button', { name: 'Photo' }).last().click()

  const photo = page.getByRole('img', { name: 'Picture' })
  const width = async () => Math.round((await photo.boundingBox())?.width ?? 0)
  const doubleTap = async () => {
    await page.touchscreen.tap(200, 420)
    await page.touchscreen.tap(200, 420)
  }
  await expect.poll(width).toBe(390)
  await doubleTap()
  await expect.poll(width).toBe(3 * 390)
  await doubleTap()
  await expect.poll(width).toBe(390)

  await page.mouse.move(200, 300)
  await page.mouse.down()
  await page.mouse.move(200, 700, { steps: 10 })
  await page.mouse.up()
  await expect(photo).toBeHidden()
  await expect(page.getByPlaceholder('Type a message')).toBeVisible()
})

test('a film of a chat plays, goes where the slider is tapped, and plays again after its end', async ({
  world,
}) => {
  const page = await world.person('arjun.menon')
  await openClassroom(page, /^10-A Mathematics/, 'Messages')
  const film = page.getByRole('button', { name: 'Play video' })
  await expect(async () => {
    await page.mouse.move(200, 400)
    await page.mouse.wheel(0, -800)
    await expect(film).toBeVisible({ timeout: 500 })
  }).toPass()
  await film.click()

  const time = (text: string) => expect(page.getByText(text, { exact: true })).toBeVisible()
  await time('0:01')
  await page.getByRole('button', { name: 'Pause' }).click()
  const slider = (await page.getByRole('slider').boundingBox())!
  await page.touchscreen.tap(slider.x + slider.width * 0.9, slider.y + slider.height / 2)
  await time('0:11')
  const play = page.getByRole('button', { name: 'Play', exact: true })
  await play.click()
  await time('0:12')
  await play.click()
  await time('0:01')
  await page.getByRole('button', { name: 'Back' }).last().click()
  await expect(page.locator('video')).toHaveCount(0)
})

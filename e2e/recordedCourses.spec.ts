import type { Page } from '@playwright/test'
import { expect, test } from './app'

const film = (page: Page) => page.locator('video')
/** Waits until the film runs, and jumps to its last second. */
async function watchToTheEnd(page: Page) {
  await expect
    .poll(() => film(page).evaluate((video: HTMLVideoElement) => video.currentTime))
    .toBeGreaterThan(0)
  await film(page).evaluate((video: HTMLVideoElement) => void (video.currentTime = video.duration - 1))
}

test('a student goes on where the last evening ended, and gets a certificate at the end', async ({
  world,
}) => {
  const student = await world.person('aarav.kapoor')
  await student.getByRole('button', { name: 'Courses and Classrooms' }).click()
  await student
    .getByRole('button', { name: /^Chemistry in 30 Evenings/ })
    .first()
    .click()
  const next = student.getByRole('button', { name: /^Acids, bases and lemons/ })
  await expect(next).toBeDisabled()
  await student.getByRole('button', { name: 'Play Moles without tears' }).click()
  await expect
    .poll(() => film(student).evaluate((video: HTMLVideoElement) => video.currentTime))
    .toBeGreaterThan(244)
  await watchToTheEnd(student)
  await expect(student.getByRole('heading', { name: 'Acids, bases and lemons' })).toBeVisible()
  await watchToTheEnd(student)

  await expect(student.getByText('without attending this assessment!')).toBeVisible()
  await student.getByRole('button', { name: 'Start' }).click()
  await student.getByRole('radio').nth(2).click()
  await student.getByRole('button', { name: 'Submit' }).click()
  await student.getByRole('button', { name: 'OK' }).click()
  await student.getByRole('button', { name: 'Start' }).click()
  await student.getByRole('radio').first().click()
  await student.getByRole('button', { name: 'Next' }).click()
  await student.getByRole('radio').first().click()
  await student.getByRole('button', { name: 'Submit' }).click()
  await student.getByRole('button', { name: 'OK' }).click()
  await expect(student.getByText('Course Completed Successfully!')).toBeVisible()
  await student.getByRole('button', { name: 'View Certificate' }).click()
  await expect(student.getByRole('button', { name: 'View Certificates' })).toBeVisible()

  await student.getByRole('button', { name: 'Back' }).click()
  await expect(student.getByText('Tell us how helpful is this course for you.')).toBeVisible()
  await student.getByRole('button', { name: 'Rate course', exact: true }).click()
  await student.getByRole('radio').nth(4).click()
  await student.getByRole('button', { name: 'Submit' }).click()
  await student
    .getByRole('button', { name: /^Chemistry in 30 Evenings/ })
    .first()
    .click()
  await student.getByRole('button', { name: 'Back', exact: true }).click()
  await expect(student.getByRole('button', { name: /^Chemistry in 30 Evenings/ }).first()).toBeVisible()
})

test('a film watched to its end counts, also when the service is down at that moment', async ({ world }) => {
  const student = await world.person('aarav.kapoor')
  await student.getByRole('button', { name: 'Courses and Classrooms' }).click()
  await student
    .getByRole('button', { name: /^Chemistry in 30 Evenings/ })
    .first()
    .click()
  await student.getByRole('button', { name: 'Play Moles without tears' }).click()
  await world.control('POST', 'fail', { match: 'PUT .*/duration', times: 1, status: 503 })
  await watchToTheEnd(student)
  await expect(student.getByRole('heading', { name: 'Acids, bases and lemons' })).toBeVisible()
  const known = () => world.ask('aarav.kapoor', 'classroom-service/v1/course/407')
  await expect.poll(async () => JSON.stringify(await known())).toContain('"watchDuration":528')
})

test('what the staff add to a course reaches its students once it is published', async ({ world }) => {
  const [office, student] = await Promise.all([
    world.person('daniel.fernandes'),
    world.person('aarav.kapoor'),
  ])
  await student.getByRole('button', { name: 'Courses and Classrooms' }).click()
  await student
    .getByRole('button', { name: /^Chemistry in 30 Evenings/ })
    .first()
    .click()
  await expect(student.getByRole('button', { name: 'Play Moles without tears' })).toBeVisible()

  await office.getByRole('tab', { name: 'Courses' }).click()
  await office
    .getByRole('button', { name: /^Chemistry in 30 Evenings/ })
    .first()
    .click()
  await office.getByRole('tab', { name: 'Contents' }).click()
  await office.getByRole('button', { name: 'Edit', exact: true }).click()
  await office.getByRole('button', { name: 'Add Module' }).click()
  await office.getByPlaceholder('Enter module name').fill('Experiments')
  await office.getByRole('button', { name: 'Create', exact: true }).click()
  await office.getByRole('button', { name: 'Open Experiments' }).click()
  const publish = office.getByRole('button', { name: 'Publish Changes' })
  await expect(publish).toBeHidden()
  const addVideo = office.getByRole('button', { name: 'Add Video', exact: true })
  await addVideo.click()
  // The back key leaves the choice, not the page.
  await office.keyboard.press('Escape')
  await expect(office.getByRole('button', { name: 'Video File' })).toBeHidden()
  await addVideo.click()
  await office.getByRole('button', { name: 'Video File' }).click()
  await publish.click()
  await expect(office.getByText(/^Please add video to every video item/)).toBeVisible()
  await office.getByRole('button', { name: 'OK' }).click()

  const chooser = office.waitForEvent('filechooser')
  await office.getByRole('button', { name: 'Add Video File' }).click()
  await (await chooser).setFiles('sandbox/seed/files/lesson.mp4')
  await office.getByPlaceholder('Video title').fill('Lemon battery')
  await office.getByRole('button', { name: 'Upload Video' }).click()
  await expect(office.getByText('Lemon battery')).toBeVisible()
  await expect(student.getByRole('button', { name: /^Experiments/ })).toBeHidden()

  await publish.click()
  await office.getByRole('button', { name: 'Submit' }).click()
  await office.getByRole('button', { name: 'Publish', exact: true }).click()
  await expect(publish).toBeHidden()
  await student.getByRole('button', { name: /^Experiments/ }).click()
  await expect(student.getByRole('button', { name: /^Lemon battery/ })).toBeDisabled()
})

test('a finger that has held a lesson puts it in another place', async ({ world }) => {
  const office = await world.person('daniel.fernandes')
  await office.getByRole('tab', { name: 'Courses' }).click()
  await office
    .getByRole('button', { name: /^Chemistry in 30 Evenings/ })
    .first()
    .click()
  await office.getByRole('tab', { name: 'Contents' }).click()
  await office.getByRole('button', { name: 'Edit', exact: true }).click()
  const lessons = office.getByRole('button', { name: /^Open / })
  const [first, second] = ['Open Atoms and why they bond', 'Open Moles without tears']
  await expect(lessons.first()).toHaveAccessibleName(first!)
  const row = (await lessons.first().boundingBox())!
  const browser = await office.context().newCDPSession(office)
  const touch = (type: 'touchStart' | 'touchMove', y: number) =>
    browser.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x: 100, y }] })
  const from = row.y + 20
  await touch('touchStart', from)
  await office.waitForTimeout(600)
  for (let way = 10; way <= 260; way += 10) await touch('touchMove', from + way)
  await browser.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  await expect(lessons.first()).toHaveAccessibleName(second!)
})

test('questions of a course can be exported, and copied ones are there once, also after a failure', async ({
  world,
}) => {
  const office = await world.person('daniel.fernandes')
  await office.getByRole('tab', { name: 'Courses' }).click()
  await office
    .getByRole('button', { name: /^Chemistry in 30 Evenings/ })
    .first()
    .click()
  await office.getByRole('tab', { name: 'Contents' }).click()
  await office.getByText('Reading a graph').first().click()
  const download = office.waitForEvent('download')
  await office.getByRole('button', { name: 'Export' }).click()
  expect((await download).suggestedFilename()).toMatch(/^Reading_a graph_\d+\.xlsx$/)
  await office.goBack()

  await office.getByRole('button', { name: 'Edit', exact: true }).click()
  await office.getByRole('button', { name: 'Add Module' }).click()
  await office.getByPlaceholder('Enter module name').fill('Experiments')
  await office.getByRole('button', { name: 'Create', exact: true }).click()
  await office.getByRole('button', { name: 'Open Experiments' }).click()
  await office.getByRole('button', { name: 'Add Assessment' }).click()
  await office.getByPlaceholder('Assessment Title').fill('Repetition')
  await office.getByRole('checkbox').first().click()
  await office.getByRole('button', { name: 'Select', exact: true }).click()
  // Its row, not the title of the page beneath.
  await office.getByRole('button', { name: /^Chemistry in 30 Evenings Subscribers:/ }).click()
  await office.getByRole('button', { name: /^Reading a graph .*Created on/ }).click()

  await world.control('POST', 'fail', { match: 'POST .*/question', times: 1, status: 500 })
  const create = office.getByRole('button', { name: 'Create Assessment' })
  await create.click()
  await expect(office.getByText('Error in saving previous questions')).toBeVisible()
  await create.click()
  await expect(office.getByText('Repetition')).toHaveCount(1)
})

async function editDraft(page: Page) {
  await page.getByRole('tab', { name: 'Drafts' }).click()
  await page.getByRole('button', { name: 'Edit Course' }).last().click()
  await page.getByRole('button', { name: 'Save and Continue' }).click()
  await page.getByRole('button', { name: 'Open What you see without a telescope' }).click()
}

test('what somebody writes in a draft stays when a colleague publishes it', async ({ world }) => {
  const [author, colleague] = await Promise.all([
    world.person('meera.krishnan'),
    world.person('daniel.fernandes'),
  ])
  await editDraft(author)
  await author.getByRole('button', { name: 'Edit', exact: true }).first().click()
  await author.getByPlaceholder('Video title').fill('The moon, every night')
  await colleague.evaluate(() =>
    fetch('/classroom-service/v1/course/451/publish', {
      method: 'POST',
      headers: { Authorization: JSON.parse(localStorage.getItem('auth')!).token },
    }),
  )
  await expect(author.getByText('Course is already published')).toBeVisible()
  await expect(author.getByPlaceholder('Video title')).toHaveValue('The moon, every night')
  await author.goBack()
  await author.getByRole('button', { name: 'Exit' }).click()
  await expect(author.getByRole('button', { name: 'Edit Course' })).toHaveCount(2)
})

test('the editor of a draft that was published while the device slept closes and says so', async ({
  world,
}) => {
  const author = await world.person('meera.krishnan')
  await editDraft(author)
  const body = { message: 'Course not found' }
  const asked = async () =>
    (await world.control<unknown[]>('GET', 'requests', { match: 'GET .*/451/draft' })).length
  const before = await asked()
  // Refused once, it stays.
  await world.control('POST', 'fail', { match: 'GET .*/451/draft', status: 404, body })
  await world.control('POST', 'drop')
  await expect.poll(asked).toBeGreaterThan(before + 2)
  await expect(author.getByRole('button', { name: 'Edit', exact: true }).first()).toBeVisible()
  await world.control('POST', 'fail', { match: 'GET .*/451/draft', times: 9, status: 404, body })
  await world.control('POST', 'drop')
  await expect(author.getByText('Course is already published')).toBeVisible()
  await expect(author.getByRole('tab', { name: 'Drafts' })).toBeVisible()
})

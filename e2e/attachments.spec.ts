/*
 * Sends photos, films, documents and voice messages from one window and looks for them in another,
 * with uploads that are refused or held up on the way. The sandbox's controls plant a failure
 * before the step that meets it, and its log of requests tells how often something was really
 * sent. Drafts are the thread through the tests: a caption or a recording that hasn't gone out has
 * to survive a failure, a way back, or a page that opens above it.
 */
import type { Page } from '@playwright/test'
import { expect, openClassroom, test } from './app'

/**
 * Playwright resolves a relative path against the working directory, so the tests have to be
 * started from the folder that holds `sandbox`.
 */
const file = (name: string) => `sandbox/seed/files/${name}`

async function openStaffRoom(page: Page) {
  await openClassroom(page, /^Staff room/, 'Messages')
  await expect(page.getByPlaceholder('Type a message')).toBeVisible()
}

/**
 * `kind` is the label of the entry in the attachment menu. All names go to the chooser in one
 * call, as a second call would replace the first choice.
 */
async function attach(page: Page, kind: string, ...names: string[]) {
  await page.getByRole('button', { name: 'Attach' }).click()
  const [chooser] = await Promise.all([
    page.waitForEvent('filechooser'),
    page.getByRole('button', { name: kind }).click(),
  ])
  await chooser.setFiles(names.map(file))
}

test('photos, films, documents and voice messages reach the others once, also after a failure', async ({
  world,
}) => {
  const [arjun, lakshmi] = await Promise.all([world.person('arjun.menon'), world.person('lakshmi.iyer')])
  await Promise.all([openStaffRoom(arjun), openStaffRoom(lakshmi)])
  const send = () => arjun.getByRole('button', { name: 'Send' }).last().click()

  await world.control('POST', 'fail', { match: 'POST .*/file/image', html: true })
  await attach(arjun, 'Photos', 'board.jpg', 'painting.jpg')
  await arjun.getByRole('textbox', { name: 'Caption' }).fill('What we did today')
  await send()
  await expect(arjun.getByText('Network request failed')).toBeVisible()
  // The draft stays open with its caption, so the second 'Send' needs nothing typed again.
  await expect(arjun.getByRole('textbox', { name: 'Caption' })).toHaveValue('What we did today')
  await send()
  await expect(arjun.getByRole('textbox', { name: 'Caption' })).toBeHidden()
  // Two photos and two attempts, yet the caption arrives a single time.
  await expect(lakshmi.getByText('What we did today')).toHaveCount(1)
  // One that was lost, and each photo once.
  expect(await world.control('GET', 'requests', { match: 'POST .*/file/image' })).toHaveLength(3)

  await attach(arjun, 'Document', 'worksheet.pdf')
  await send()
  await expect(lakshmi.getByText('worksheet.pdf').last()).toBeVisible()

  await attach(arjun, 'Video', 'lesson.mp4')
  await arjun.getByRole('textbox', { name: 'Caption' }).fill('The pendulum')
  await send()
  await expect(lakshmi.getByText('The pendulum')).toBeVisible()

  // A voice message has no text to look for, so the play buttons are counted, and only now that
  // the film has arrived.
  const before = await lakshmi.getByRole('button', { name: 'Play', exact: true }).count()
  // The delay is the time between press and release: the button is held for 1.5 seconds to record.
  await arjun.getByRole('button', { name: 'Record a voice message' }).click({ delay: 1500 })
  await expect(arjun.getByRole('button', { name: 'Delete the recording' })).toBeVisible()
  await send()
  await expect(lakshmi.getByRole('button', { name: 'Play', exact: true })).toHaveCount(before + 1)
})

test('what fails or goes on after its sender has left is neither lost nor in the way', async ({ world }) => {
  const [arjun, lakshmi] = await Promise.all([world.person('arjun.menon'), world.person('lakshmi.iyer')])
  await Promise.all([openStaffRoom(arjun), openStaffRoom(lakshmi)])
  // Screens lie above each other and share names such as 'Send' and 'Back'; `last()` takes the
  // uppermost. A locator is looked up anew at each use, so `recording` below can stand for one
  // recording after the other.
  const button = (name: string) => arjun.getByRole('button', { name }).last()

  // Only a delay: the upload is held for two seconds and then goes through, which leaves time to
  // walk away from it.
  await world.control('POST', 'fail', { match: 'POST .*/file/image', delay: 2000 })
  await attach(arjun, 'Photos', 'board.jpg', 'lesson.jpg')
  await arjun.getByRole('textbox', { name: 'Caption' }).fill('Only this one')
  await button('Send').click()
  await button('Back').click()
  await attach(arjun, 'Photos', 'notebook.jpg')
  await expect(lakshmi.getByText('Only this one')).toBeVisible()
  await arjun.getByRole('textbox', { name: 'Caption' }).fill('The next one')
  // Two photos were picked, but 'Back' came while the first was on its way. That one arrives, the
  // second isn't sent any more, and the new draft hasn't gone out either: one request.
  expect(await world.control('GET', 'requests', { match: 'POST .*/file/image' })).toHaveLength(1)
  await button('Back').click()

  // Both recordings are refused, each after a second. The next steps go on meanwhile, so the
  // refusals come while the sender is busy with something else.
  await world.control('POST', 'fail', { match: 'POST .*/voice', times: 2, status: 503, delay: 1000 })
  const recording = button('Delete the recording')
  for (const _ of ['first', 'second']) {
    await button('Record a voice message').click({ delay: 1500 })
    await expect(recording).toBeVisible()
    await button('Send').click()
  }
  const field = arjun.getByPlaceholder('Type a message')
  // 40 letters at 80 ms take about 3.2 seconds, long enough for a refusal to come in the middle.
  // No letter may be lost by it.
  await field.pressSequentially('Please bring your notebook and a red pen', { delay: 80 })
  await expect(arjun.getByText('Something went wrong, Try again later')).toBeVisible()
  await expect(field).toHaveValue('Please bring your notebook and a red pen')
  await button('Send').click()
  await button('Back').click()
  await openClassroom(arjun, /^Staff room/, 'Messages')
  const voices = lakshmi.getByRole('button', { name: 'Play', exact: true })
  // Counted after the room was left and opened again, with both recordings still unsent. They come
  // back one at a time: sending the first gives `before + 1` and brings up the second, which gives
  // `before + 2`.
  const before = await voices.count()
  for (const arrived of [1, 2]) {
    await expect(recording).toBeVisible()
    await button('Send').click()
    await expect(voices).toHaveCount(before + arrived)
  }
  await expect(recording).toBeHidden()
})

test('a notification opens above what is about to be sent', async ({ world }) => {
  const page = await world.person('arjun.menon')
  await openStaffRoom(page)
  const caption = page.getByRole('textbox', { name: 'Caption' })
  await attach(page, 'Photos', 'board.jpg', 'lesson.jpg')
  await caption.fill('Only this one')
  // Stands in for the tap on a notification: the app listens for this event on the window.
  await page.evaluate((detail) => window.dispatchEvent(new CustomEvent('push-tapped', { detail })), {
    data: { type: 'notice_board' },
  })
  await expect(page.getByRole('heading', { name: 'Announcements' })).toBeVisible()
  await expect(caption).toBeHidden()
  await page.getByRole('link', { name: 'Go back' }).click()
  // The page above hid the draft without ending it, so the caption is still there.
  await expect(caption).toHaveValue('Only this one')
})

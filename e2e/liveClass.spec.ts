import type { Locator, Page } from '@playwright/test'
import { expect, openAsStudent, openClassroom, test, type World } from './app'

const room = /^10-A Homeroom/
const press = (place: Page | Locator, name: string) =>
  place.getByRole('button', { name, exact: true }).click()
/** The class itself, which lies above the classroom's page. */
const inside = (page: Page) => page.getByRole('dialog', { name: 'Live class' })

/** A tutor and a student, each in the classroom. */
async function openBoth(world: World) {
  const [arjun, aarav] = await Promise.all([world.person('arjun.menon'), world.person('aarav.kapoor')])
  await Promise.all([openClassroom(arjun, room), openAsStudent(aarav, room)])
  const closePrompt = aarav.getByRole('button', { name: 'Close' })
  await aarav.addLocatorHandler(closePrompt, () => closePrompt.first().click())
  return [arjun, aarav] as const
}
async function start(page: Page) {
  await press(page, 'Go Live')
  await press(page, 'Start')
}
async function stop(page: Page) {
  await press(page, 'End call')
  await press(page, 'Stop')
}

async function draw(page: Page) {
  const { x, y } = (await page.getByTestId('whiteboard').boundingBox())!
  await page.mouse.move(x + 40, y + 40)
  await page.mouse.down()
  await page.mouse.move(x + 90, y + 60, { steps: 5 })
  await page.mouse.up()
}

/** Pictures that move. */
const films = (page: Page) =>
  page.evaluate(
    () =>
      [...document.querySelectorAll('video')].filter((video) => !video.paused && video.videoWidth > 0).length,
  )

test('a tutor and a student meet in a live class until the tutor ends it', async ({ world }) => {
  const [arjun, aarav] = await openBoth(world)
  await start(arjun)
  await expect(arjun.getByRole('button', { name: 'End call' })).toBeVisible()
  await press(aarav, 'Join')
  for (const page of [arjun, aarav]) await expect(page.getByLabel('2 participants')).toBeVisible()
  for (const page of [arjun, aarav]) await press(page, 'Turn the camera on')
  // Each sees the other and, small, themselves.
  for (const page of [arjun, aarav]) await expect.poll(() => films(page)).toBe(2)

  await stop(arjun)
  await expect(arjun.getByRole('button', { name: 'Go Live' })).toBeVisible()
  await expect(aarav.getByText('This classroom is not live now.')).toBeVisible()
  await expect(aarav.getByRole('button', { name: 'End call' })).toBeHidden()
})

test('nobody is heard unasked, and a class that begins again takes its students back', async ({ world }) => {
  const [arjun, aarav] = await openBoth(world)
  await start(arjun)
  await press(aarav, 'Join')
  await expect(arjun.getByLabel('2 participants')).toBeVisible()
  await press(inside(arjun), 'More')
  await press(arjun, 'Unmute All')
  await expect(aarav.getByText('Turn on your microphone?')).toBeVisible()
  await press(aarav, 'Turn on')
  await expect(aarav.getByRole('button', { name: 'Turn the microphone off' })).toBeVisible()

  await stop(arjun)
  await expect(aarav.getByText('This classroom is not live now.')).toBeVisible()
  await start(arjun)
  for (const page of [arjun, aarav]) await expect(page.getByLabel('2 participants')).toBeVisible()
})

test('a class doesn’t stay live without its tutor, whatever gets lost on the way', async ({ world }) => {
  const [arjun, aarav] = await openBoth(world)
  const notLive = aarav.getByText('This classroom is not live now.')
  const isLive = aarav.getByText('Classroom is live now')
  // The end fails at first.
  await start(arjun)
  await expect(isLive).toBeVisible()
  await world.control('POST', 'fail', { match: 'DELETE .*broadcast', status: 500 })
  await stop(arjun)
  await expect(notLive).toBeVisible()
  // The answer to the start is lost: the tutor is told, and is out. Browsers send it again by themselves.
  // Its end fails at first, too, so that the class runs long enough to be seen.
  await world.control('POST', 'fail', { match: 'DELETE .*broadcast', status: 500 })
  await world.control('POST', 'fail', { match: 'POST .*channel/.*/broadcast$', lose: true, times: 4 })
  await start(arjun)
  await expect(isLive).toBeVisible()
  await expect(arjun.getByText('Something went wrong, Try again later')).toBeVisible()
  await expect(notLive).toBeVisible()
})

test('three see each other, one in the small box, and whoever is allowed draws for all', async ({
  world,
}) => {
  const [arjun, aarav] = await openBoth(world)
  const meera = await world.person('meera.krishnan')
  await openClassroom(meera, room)
  await start(arjun)
  for (const page of [aarav, meera]) await press(page, 'Join')
  await expect(arjun.getByLabel('3 participants')).toBeVisible()
  await press(arjun, 'Make the class small')
  await expect(arjun.getByTestId('large-video')).toBeVisible()
  await press(arjun, 'Show the class in full screen')

  await press(arjun, 'Open the whiteboard')
  await expect(aarav.getByTestId('whiteboard')).toBeVisible()
  // Whoever has made the class small still finds the way back while it waits for its host.
  await meera.keyboard.press('Escape')
  const away = { channelID: 512, broadcastingAdminID: 104, delete: true, waitForHost: true }
  await world.control('POST', 'push', { user: 101, type: 'live_class', data: away })
  await expect(meera.getByText('Waiting for the host to rejoin...')).toBeVisible()
  await press(meera, 'Show the class in full screen')
  await press(arjun, 'Toolbar access')
  await press(arjun, 'Grant All')
  const pen = aarav.getByRole('button', { name: 'Pen', exact: true })
  await expect(pen).toBeVisible()
  await draw(aarav)
  for (const page of [arjun, meera])
    await expect(page.getByTestId('whiteboard').locator('path')).toHaveCount(1)
  // The right outlives a look at everybody.
  await press(arjun, 'Show everybody')
  await press(arjun, 'Back to the whiteboard')
  await press(arjun, 'Toolbar access')
  await press(arjun, 'Revoke All')
  await expect(pen).toBeHidden()
})

test('a shared screen leaves everybody’s sight, also when the browser ends the sharing', async ({
  world,
}) => {
  const [arjun, aarav] = await openBoth(world)
  await arjun.evaluate(() => {
    navigator.mediaDevices.getDisplayMedia = async () => {
      const canvas = document.createElement('canvas')
      canvas.getContext('2d')
      const stream = canvas.captureStream(5)
      window.addEventListener('end sharing', () => {
        const [screen] = stream.getTracks()
        screen!.stop()
        screen!.dispatchEvent(new Event('ended'))
      })
      return stream
    }
  })
  await start(arjun)
  await press(aarav, 'Join')
  await expect(arjun.getByLabel('2 participants')).toBeVisible()
  const share = async () => {
    await press(inside(arjun), 'More')
    await press(arjun, 'Start Screen Sharing')
    await expect(aarav.getByText("Arjun's Screen")).toBeVisible()
  }
  await share()
  await press(inside(arjun), 'More')
  await press(arjun, 'Stop Screen Sharing')
  await expect(aarav.getByText("Arjun's Screen")).toBeHidden()
  await share()
  await arjun.evaluate(() => window.dispatchEvent(new Event('end sharing')))
  await expect(aarav.getByText("Arjun's Screen")).toBeHidden()
})

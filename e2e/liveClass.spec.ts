/*
 * Runs live classes with two or three people in separate sessions and checks what each sees of the
 * others: cameras, shared screens, the whiteboard and the end of the class. The helpers at the top
 * open the classroom, start and stop a class and draw, and the tests build on them in that order,
 * since a class can be joined only once it runs. Failures are brought about through
 * `world.control` on the server's side, or by replacing browser functions and routes within one
 * page. The last two tests need a single tutor and look at the layout and at an outdated tab.
 */
import type { Locator, Page } from '@playwright/test'
import { expect, openAsStudent, openClassroom, test, type World } from './app'

const room = /^10-A Homeroom/
/**
 * `exact` matters because short names are parts of longer ones: "Start" would also match "Start
 * Screen Sharing", and a click on two matches throws.
 */
const press = (place: Page | Locator, name: string) =>
  place.getByRole('button', { name, exact: true }).click()
/** The class itself, which lies above the classroom's page. */
const inside = (page: Page) => page.getByRole('dialog', { name: 'Live class' })

/** A tutor and a student, each in the classroom. */
async function openBoth(world: World) {
  const [arjun, aarav] = await Promise.all([world.person('arjun.menon'), world.person('aarav.kapoor')])
  await Promise.all([openClassroom(arjun, room), openAsStudent(aarav, room)])
  const closePrompt = aarav.getByRole('button', { name: 'Close' })
  // The prompt can appear at any moment and would cover what a test wants to press. Playwright
  // runs this handler whenever the button is in the way of an action or a check on this page, so
  // no test has to wait for it.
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
  // The box is null unless the whiteboard is visible, so a test waits for the board or its pen
  // first. With the board's corner at (100, 200) the stroke runs from (140, 240) to (190, 260).
  const { x, y } = (await page.getByTestId('whiteboard').boundingBox())!
  await page.mouse.move(x + 40, y + 40)
  await page.mouse.down()
  // `steps` sends five moves in place of one jump, so that the board receives a stroke with points
  // along the way.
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
  // A camera that was on and off before somebody came is seen when it is on again.
  await press(arjun, 'Turn the camera on')
  await press(arjun, 'Turn the camera off')
  await expect(arjun.getByRole('button', { name: 'Turn the camera on' })).toBeVisible()
  await press(aarav, 'Join')
  // Both have to count two before the cameras go on, so that the pictures are sent to somebody who
  // is already there.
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
  // The tutor's request to unmute goes to those present. Sent before the student counts as a
  // participant, it might reach nobody.
  await expect(arjun.getByLabel('2 participants')).toBeVisible()
  // Looks for "More" within the class only, because the classroom's page lies beneath it and stays
  // in the document.
  await press(inside(arjun), 'More')
  await press(arjun, 'Unmute All')
  await expect(aarav.getByText('Turn on your microphone?')).toBeVisible()
  await press(aarav, 'Turn on')
  await expect(aarav.getByRole('button', { name: 'Turn the microphone off' })).toBeVisible()

  await stop(arjun)
  await expect(aarav.getByText('This classroom is not live now.')).toBeVisible()
  await start(arjun)
  // The student has pressed "Join" only once, before the first end. A count of two here means that
  // the second start took them back without a press.
  for (const page of [arjun, aarav]) await expect(page.getByLabel('2 participants')).toBeVisible()
})

test('a class doesn’t stay live without its tutor, whatever gets lost on the way', async ({ world }) => {
  const [arjun, aarav] = await openBoth(world)
  const notLive = aarav.getByText('This classroom is not live now.')
  const isLive = aarav.getByText('Classroom is live now')
  // The end fails at first.
  await start(arjun)
  await expect(isLive).toBeVisible()
  // Refuses one request to end the class. The student must see it end nevertheless, so a single
  // failed attempt may not be the last word.
  await world.control('POST', 'fail', { match: 'DELETE .*broadcast', status: 500 })
  await stop(arjun)
  await expect(notLive).toBeVisible()
  // The answer to the start is lost: the tutor is told, and is out. Browsers send it again by themselves.
  // Its end fails at first, too, so that the class runs long enough to be seen.
  await world.control('POST', 'fail', { match: 'DELETE .*broadcast', status: 500 })
  // With `lose` the start still takes effect, as the student sees the class go live, but the tutor
  // never learns of it. Four times leaves room for the repeats, and the `$` keeps the rule to the
  // start itself.
  await world.control('POST', 'fail', { match: 'POST .*channel/.*/broadcast$', lose: true, times: 4 })
  await start(arjun)
  await expect(isLive).toBeVisible()
  await expect(arjun.getByText('Something went wrong, Try again later')).toBeVisible()
  // Nobody presses "End call" in this round, so the class can only end because the tutor's side
  // cleans up after the start it takes for failed.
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
  // Goes through the small box and back before the whiteboard opens, because "Open the whiteboard"
  // is pressed in the full view.
  await press(arjun, 'Make the class small')
  await expect(arjun.getByTestId('large-video')).toBeVisible()
  await press(arjun, 'Show the class in full screen')

  await press(arjun, 'Open the whiteboard')
  await expect(aarav.getByTestId('whiteboard')).toBeVisible()
  // Whoever has made the class small still finds the way back while it waits for its host.
  await meera.keyboard.press('Escape')
  const away = { channelID: 512, broadcastingAdminID: 104, delete: true, waitForHost: true }
  // The message is pushed to one user by hand. That window waits for a host while the tutor is in
  // fact still there and can go on to grant access below.
  await world.control('POST', 'push', { user: 101, type: 'live_class', data: away })
  await expect(meera.getByText('Waiting for the host to rejoin...')).toBeVisible()
  await press(meera, 'Show the class in full screen')
  await press(arjun, 'Toolbar access')
  await press(arjun, 'Grant All')
  const pen = aarav.getByRole('button', { name: 'Pen', exact: true })
  // The pen appears once the right has arrived. Drawing before that would leave no stroke and fail
  // only at the count further down.
  await expect(pen).toBeVisible()
  await draw(aarav)
  // One stroke is one path. A count of exactly one at both others shows that it arrived, and that
  // it didn't arrive twice.
  for (const page of [arjun, meera])
    await expect(page.getByTestId('whiteboard').locator('path')).toHaveCount(1)
  // The right outlives a look at everybody.
  await press(arjun, 'Show everybody')
  await press(arjun, 'Back to the whiteboard')
  await press(arjun, 'Toolbar access')
  await press(arjun, 'Revoke All')
  // The pen was there until now, so its going shows that the revocation reached the student after
  // the tutor had left the board and come back.
  await expect(pen).toBeHidden()
})

test('a shared screen leaves everybody’s sight, also when the browser ends the sharing', async ({
  world,
}) => {
  const [arjun, aarav] = await openBoth(world)
  await arjun.evaluate(() => {
    // Replaces the browser's own screen picker, which a test can't operate, with the stream of an
    // empty canvas. It has to be in place before the first sharing starts.
    navigator.mediaDevices.getDisplayMedia = async () => {
      const canvas = document.createElement('canvas')
      // The context is asked for though nothing is drawn, since not every browser can capture a
      // canvas that has none.
      canvas.getContext('2d')
      const stream = canvas.captureStream(5)
      window.addEventListener('end sharing', () => {
        const [screen] = stream.getTracks()
        screen!.stop()
        // A track that a script stops doesn't fire `ended` by itself; the browser fires it only
        // when the sharing ends from outside. Dispatching it by hand imitates the browser's own
        // button for that.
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
  // Shares a second time, so the ordinary stop must have left everything ready for another start.
  // This time the end comes from the track and not from the menu.
  await share()
  await arjun.evaluate(() => window.dispatchEvent(new Event('end sharing')))
  await expect(aarav.getByText("Arjun's Screen")).toBeHidden()
})

test('hosts take turns at the whiteboard, and who comes back after a lost line presents at once', async ({
  world,
}) => {
  const [arjun, meera] = await Promise.all([world.person('arjun.menon'), world.person('meera.krishnan')])
  await Promise.all([openClassroom(arjun, room), openClassroom(meera, room)])
  await arjun.evaluate(() => {
    const Own = window.WebSocket
    // Has to happen before the class starts, as only sockets made afterwards are of this class.
    // Those to the conference close on "cut", while the page's other connections stay up, so just
    // the class loses its line.
    window.WebSocket = class extends Own {
      constructor(...args: ConstructorParameters<typeof Own>) {
        super(...args)
        if (String(args[0]).includes('/conference/')) window.addEventListener('cut', () => this.close())
      }
    }
  })
  await start(arjun)
  await press(meera, 'Join')
  await expect(arjun.getByLabel('2 participants')).toBeVisible()
  // Refuses the tutor's next request to leave as host, so that coming back has to work although
  // the exit didn't go through.
  await world.control('POST', 'fail', { match: 'POST .*host/exit', status: 500 })
  await arjun.evaluate(() => window.dispatchEvent(new Event('cut')))
  await press(arjun, 'OK')
  // It is "Join" and not "Go Live", because the class has gone on with the other host in it.
  await press(arjun, 'Join')
  for (const page of [arjun, meera]) await expect(page.getByLabel('2 participants')).toBeVisible()
  await press(inside(arjun), 'More')
  // The entry for sharing a screen stands for the right to present, which the returning tutor must
  // have without being made host again.
  await expect(arjun.getByText('Start Screen Sharing')).toBeVisible()
  await press(arjun, 'Mute All')

  await press(arjun, 'Show everybody')
  await arjun.getByTestId('tile-Meera').click()
  await press(arjun, 'Make Host')
  await press(arjun, 'Open the whiteboard')
  await expect(meera.getByTestId('whiteboard')).toBeVisible()
  // The board is closed by one host before the other opens it. The stroke at the end then belongs
  // to the second host's board, and the first sees it as a viewer.
  await press(arjun, 'Close the whiteboard')
  await press(meera, 'Open the whiteboard')
  await draw(meera)
  await expect(arjun.getByTestId('whiteboard').locator('path')).toHaveCount(1)
})

test('every button of a class keeps clear of the phone’s own edges', async ({ world }) => {
  const arjun = await world.person('arjun.menon')
  await openClassroom(arjun, room)
  await start(arjun)
  // Safe-area insets can be set only through the DevTools protocol, which ties this test to
  // Chromium.
  const screen = await arjun.context().newCDPSession(arjun)
  const outside = () =>
    arjun.evaluate(() => {
      // `env()` has a value only within CSS, so a fixed element is stretched over the safe area
      // and measured. On a screen 844 high with 47 kept free above and 48 below it spans 47 to
      // 796, and a button that ends at 800 is reported.
      const ruler = document.createElement('div')
      const edges = ['top', 'right', 'bottom', 'left'].map((edge) => `env(safe-area-inset-${edge})`)
      ruler.style.cssText = `position: fixed; inset: ${edges.join(' ')}`
      document.body.append(ruler)
      const safe = ruler.getBoundingClientRect()
      // Removed at once, since the function is polled and would otherwise leave one more element
      // behind with each try.
      ruler.remove()
      const buttons = [...document.querySelectorAll('[aria-label="Live class"] button')]
      return buttons.flatMap((button) => {
        const { top, right, bottom, left } = button.getBoundingClientRect()
        // An edge that just touches the safe area still counts as inside. A button that isn't
        // rendered measures as zeros and so counts as outside when there is an inset at the top or
        // the left.
        const isIn = top >= safe.top && right <= safe.right && bottom <= safe.bottom && left >= safe.left
        return isIn ? [] : [button.ariaLabel]
      })
    })
  // Each pair leads into a view and back out of it, so that the next pair starts from the same
  // view again.
  const views = [
    ['Show everybody', 'Show one participant large'],
    ['Open the whiteboard', 'Close the whiteboard'],
    ['Make the class small', 'Show the class in full screen'],
  ] as const
  for (const [size, insets] of [
    [
      { width: 390, height: 844 },
      { top: 47, bottom: 48 },
    ],
    [
      { width: 844, height: 390 },
      { left: 47, right: 47, bottom: 21 },
    ],
    [
      { width: 844, height: 390 },
      { top: 24, right: 48 },
    ],
  ] as const) {
    await arjun.setViewportSize(size)
    await screen.send('Emulation.setSafeAreaInsetsOverride', { insets })
    // Polled because the layout may settle only some time after the new size and insets. On
    // failure the labels of the buttons outside are printed.
    await expect.poll(outside).toEqual([])
    for (const [there, back] of views) {
      await press(arjun, there)
      await expect(arjun.getByRole('button', { name: back })).toBeVisible()
      await expect.poll(outside, `${there}, ${size.width} wide`).toEqual([])
      await press(arjun, back)
    }
  }
})

test('a tab that is older than the newest version finds its way to it, and keeps what was typed', async ({
  world,
}) => {
  const arjun = await world.person('arjun.menon')
  await openClassroom(arjun, room, 'Messages')
  await arjun.getByPlaceholder('Type a message').fill('Bring your')
  // Answers 404 for the code that the class needs, as happens to an old tab once its files are no
  // longer on the server.
  await arjun.route(/FloatingClass/, (route) => route.fulfill({ status: 404 }))
  const newer = '<script src="/_expo/static/js/web/newer.js" defer></script>'
  await arjun.route(
    ({ pathname }) => !pathname.includes('.') && !pathname.includes('-service'),
    (route) => route.fulfill({ contentType: 'text/html', body: newer }),
  )
  await start(arjun)
  // The handler must be there before the press, since the question about leaving comes up during
  // it. Dismissing it keeps the page, and with it the typed text.
  arjun.once('dialog', (question) => void question.dismiss())
  await press(arjun, 'Reload')
  await expect(arjun.getByPlaceholder('Type a message')).toHaveValue('Bring your')

  await start(arjun)
  await expect(arjun.getByText('The app has been updated.')).toBeVisible()
  // The false answers have to go before the reload is accepted, or the tab would load the empty
  // document instead of the app.
  await arjun.unrouteAll()
  arjun.once('dialog', (question) => void question.accept())
  await press(arjun, 'Reload')
  await openClassroom(arjun, room)
  await start(arjun)
  await expect(arjun.getByRole('button', { name: 'End call' })).toBeVisible()
})

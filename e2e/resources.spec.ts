/*
 * Follows a classroom's resources through folders, uploads, links, imports and downloads. Several
 * tests open the same list for two people and change it on one page, so that the other has to
 * learn of it without a reload. Others cut the channel or the network at a chosen moment, and
 * there the order of the steps is what makes the case. Locators are evaluated anew at each use,
 * which is why one made early still serves after a change or a reload.
 */
import type { Page } from '@playwright/test'
import { expect, openClassroom, test } from './app'

/**
 * The menu's button carries the title of its resource, so a resource that was renamed has to be
 * asked for by its new title.
 */
const act = async (page: Page, resource: string, action: string) => {
  await page.getByRole('button', { name: `Actions for ${resource}` }).click()
  await page.getByRole('button', { name: action }).click()
}

/**
 * `exact` is needed because a plain name also matches as part of a longer one: "New" would find
 * "New Folder", too.
 */
const add = async (page: Page, what: string) => {
  await page.getByRole('button', { name: 'New', exact: true }).click()
  await page.getByRole('button', { name: what }).click()
}

async function openDownloads(page: Page) {
  await page.getByRole('button', { name: 'Menu' }).click()
  await page.getByRole('button', { name: 'Downloads' }).click()
}

test('a tutor fills a folder, and the others see every change', async ({ world }) => {
  const [tutor, office] = await Promise.all([world.person('arjun.menon'), world.person('meera.krishnan')])
  // Both lists are open before anything changes, so what the office sees later has to come to it
  // while it looks on.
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
  // Each page enters the folder by itself. For the office this also shows that the new folder
  // arrived.
  for (const page of [tutor, office]) await page.getByRole('button', { name: /^Round two/ }).click()

  await tutor.getByRole('button', { name: 'New', exact: true }).click()
  // The wait for the file chooser has to be running when the button is pressed, or the event could
  // be missed.
  const [chooser] = await Promise.all([
    tutor.waitForEvent('filechooser'),
    tutor.getByRole('button', { name: 'Upload File' }).click(),
  ])
  await chooser.setFiles('sandbox/seed/files/lesson.mp4')
  await tutor.getByRole('textbox', { name: /^Title/ }).fill('The pendulum')
  await tutor.getByRole('button', { name: 'Upload', exact: true }).click()
  for (const page of [tutor, office]) {
    await expect(page.getByText('The pendulum')).toBeVisible()
    // The length is not typed by the tutor. Both pages have to show 12 seconds for the uploaded
    // video.
    await expect(page.getByText('00:12')).toBeVisible()
  }

  await act(tutor, 'The pendulum', 'Move To')
  // No folder is picked on the way, and the video lands beside "Problems, round one", outside the
  // new folder. So it is not in there when the folder is deleted.
  await tutor.getByRole('button', { name: 'Move Here' }).click()
  await expect(tutor.getByRole('button', { name: /^Problems, round one/ })).toBeVisible()
  await expect(tutor.getByText('The pendulum')).toBeVisible()

  // The office has not moved and still stands in this folder.
  await act(tutor, 'Round two', 'Delete Folder')
  await tutor.getByRole('button', { name: 'Delete', exact: true }).click()
  await expect(tutor.getByRole('button', { name: /^Round two/ })).toHaveCount(0)
  // The folder in which this one still stood is gone.
  await expect(office.getByRole('button', { name: /^Problems, round one/ })).toBeVisible()
})

test('what is typed for a folder finds a place when nobody hears that the folder is deleted', async ({
  world,
}) => {
  const [tutor, office] = await Promise.all([world.person('arjun.menon'), world.person('meera.krishnan')])
  for (const page of [tutor, office]) await openClassroom(page, /^Olympiad circle/, 'Resources')
  await add(tutor, 'New Folder')
  await tutor.getByPlaceholder('Type here').fill('Round two')
  await tutor.getByRole('button', { name: 'Create' }).click()
  // The office enters the folder and fills in a link, but does not send it before the folder is
  // gone.
  await office.getByRole('button', { name: /^Round two/ }).click()
  await add(office, 'Add Website Link')
  await office.getByRole('textbox', { name: 'Website URL' }).fill('https://maths.example.org/curves')
  await office.getByRole('textbox', { name: 'Description' }).fill('For the second round')

  await act(tutor, 'Round two', 'Delete Folder')
  // Cut after the menu was opened and just before the deletion is confirmed. Done earlier, the
  // steps in between would give the office time to connect again and hear of it.
  await world.control('POST', 'drop')
  await tutor.getByRole('button', { name: 'Delete', exact: true }).click()
  await expect(tutor.getByRole('button', { name: /^Round two/ })).toHaveCount(0)
  // It is refused until the channel is back.
  await expect(async () => {
    // It goes with the press that succeeds.
    const add = office.getByRole('button', { name: 'Add To Resource' })
    // Once a press has succeeded the button is gone and another click runs into its limit. That
    // error is swallowed, because the next line decides whether the round counts.
    await add.click({ timeout: 2000 }).catch(() => undefined)
    // The top folder shows that the link found a place there. The limits of 2 seconds let a failed
    // round end soon, so that `toPass` can begin another.
    await expect(office.getByRole('button', { name: /^Problems, round one/ })).toBeVisible({ timeout: 2000 })
  }).toPass()
  // Nobody typed this title: it comes from the address of the link.
  await expect(office.getByRole('button', { name: 'Actions for Play with a parabola' })).toBeVisible()
})

test('what a colleague deletes is no longer ticked', async ({ world }) => {
  const [admin, office] = await Promise.all([
    world.person('daniel.fernandes'),
    world.person('meera.krishnan'),
  ])
  await openClassroom(admin, /^Olympiad circle/, 'Resources')
  await add(admin, 'Add From Course')
  const welcome = admin.getByRole('checkbox', { name: 'Welcome to the course' })
  for (const tick of [welcome, admin.getByRole('checkbox', { name: /^Syllabus/ })]) await tick.click()

  // The office reaches the same file through the course it belongs to, not through the classroom
  // into which it is being imported.
  await office.getByRole('tab', { name: 'Courses' }).click()
  await office
    .getByRole('button', { name: /^10th Grade Mathematics/ })
    .first()
    .click()
  await office.getByRole('tab', { name: 'Resources' }).click()
  await act(office, 'Welcome to the course', 'Delete File')
  await office.getByRole('button', { name: 'Delete', exact: true }).click()
  // The import waits until the deleted file has left the list, and then has to work with the one
  // tick that remains.
  await expect(welcome).toHaveCount(0)
  await admin.getByRole('button', { name: 'Import', exact: true }).click()
  await expect(admin.getByRole('button', { name: 'Actions for Syllabus' })).toBeVisible()
})

test('each video brings its own words, and what is typed stays', async ({ world }) => {
  const page = await world.person('arjun.menon')
  await openClassroom(page, /^Olympiad circle/, 'Resources')
  const field = (name: string) => page.getByRole('textbox', { name })
  await add(page, 'Add Website Link')
  // Typed before there is any link, so that both lookups below meet a description that is already
  // there.
  await field('Description').fill('Count the turns')
  await field('Website URL').fill('https://videos.example.org/watch?v=topSpin0001')
  await page.getByText('Click here...').click()
  await expect(field('Title')).toHaveValue('Why does a spinning top not fall?')
  await field('Title').fill('The top, lesson 3')
  const other = { title: 'The pendulum', description: 'It swings.', image: '/files/lesson.jpg' }
  // Arranged before the second link is typed. Its description, "It swings.", must not replace the
  // typed one, while its title takes the place of the first video's.
  await world.control('POST', 'fail', { match: 'url-info', status: 200, body: other })
  await field('Youtube Video URL').fill('https://videos.example.org/watch?v=pendulum001')
  await expect(field('Title')).toHaveValue('The pendulum')
  await expect(field('Description')).toHaveValue('Count the turns')
  await page.getByRole('button', { name: 'Add To Resource' }).click()

  await act(page, 'The pendulum', 'Edit')
  await field('Title').focus()
  // For longer than it takes a typed link to settle.
  await page.keyboard.press('End')
  // Fourteen characters at 100 ms each take about 1.4 seconds. A title looked up again in that
  // time would overwrite what is being typed.
  await page.keyboard.type(', for Thursday', { delay: 100 })
  await expect(field('Title')).toHaveValue('The pendulum, for Thursday')
})

test('what was downloaded opens without a connection, until it is deleted', async ({ world }) => {
  const page = await world.person('arjun.menon')
  await openClassroom(page, /^Olympiad circle/, 'Resources')
  // Three seconds leave time to see the running download and to reload in the middle of it. Twice,
  // because the reload can make the app ask for the file again.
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

  // From here on the page, the list and the file have to come from what the browser has stored.
  // The deletion at the end is made without a network as well.
  await page.context().setOffline(true)
  await page.reload()
  await openDownloads(page)
  await classroom.click()
  await page.getByRole('button', { name: /^Problems, round one/ }).click()
  // The page count shows that the file itself was opened, not just its entry in the list.
  await expect(page.getByRole('button', { name: 'Page 1 of 2' })).toBeVisible()
  await page.goBack()

  await page.getByRole('button', { name: 'Delete Problems, round one' }).click()
  await page.getByRole('button', { name: 'Delete', exact: true }).click()
  await expect(page.getByText('Deleted from storage')).toBeVisible()
  await expect(page.getByText('No Downloads')).toBeVisible()
})

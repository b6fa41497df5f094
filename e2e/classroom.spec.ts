/*
 * Plays each story with two pages side by side, held by two people or by one person twice, and
 * checks that what is done in one shows in the other. The world fixture gives a page for each
 * person and takes control requests that change how the server answers. No page is reloaded in
 * between, so a change has to arrive while the page is open. That is why both sides first wait for
 * something they can see: a count of zero also passes on a page that has not been drawn yet.
 */
import type { Page } from '@playwright/test'
import { expect, openAsStudent, test } from './app'

const openOlympiad = (page: Page) =>
  page
    .getByRole('button', { name: /^Olympiad circle/ })
    .first()
    .click()

test('an administrator adds and removes students and makes a tutor', async ({ world }) => {
  const [office, tutor] = await Promise.all([world.person('meera.krishnan'), world.person('arjun.menon')])
  // The opening parenthesis ties the match to the text that follows the name in a list. A click
  // through this locator needs exactly one match, as Playwright refuses to act on several.
  const gauri = (page: Page) => page.getByText('Gauri Mehta (')
  for (const page of [office, tutor]) {
    await openOlympiad(page)
    await page.getByRole('tab', { name: 'Students' }).click()
    await expect(page.getByText('Aarav Kapoor (')).toBeVisible()
  }
  // Means something only because the loop above has waited for a student in the list. Asked
  // earlier, it would pass on an empty page.
  await expect(tutor.getByLabel('Add Students')).toHaveCount(0)

  await office.getByLabel('Add Students').click()
  await office.getByLabel('Search').last().fill('gauri')
  await gauri(office).click()
  // Going back with a student chosen brings up a question. Cancel has to keep the choice, because
  // Continue is then pressed without choosing again and Gauri must still be added.
  await office.goBack()
  await office.getByRole('button', { name: 'Cancel' }).click()
  await office.getByRole('button', { name: 'Continue' }).click()
  // Once more in the page that closes.
  for (const page of [office, tutor]) await expect(gauri(page)).toHaveCount(1)
  await expect(office.getByText('Subscribers : 9')).toBeVisible()

  await tutor.getByRole('button', { name: 'More' }).click()
  await tutor.getByRole('button', { name: 'Info' }).click()
  // This button shows that the info page is drawn, which gives weight to the missing "Edit Info"
  // on the next line.
  await expect(tutor.getByRole('button', { name: 'Time Table' })).toBeVisible()
  await expect(tutor.getByRole('button', { name: 'Edit Info' })).toHaveCount(0)
  await tutor.goBack()

  await gauri(office).click()
  await office.getByRole('button', { name: 'Remove Student' }).click()
  await office.getByRole('button', { name: 'Continue' }).click()
  for (const page of [office, tutor]) await expect(gauri(page)).toHaveCount(0)

  await office.getByRole('button', { name: 'More' }).click()
  await office.getByRole('button', { name: 'Tutors' }).click()
  await office.getByLabel('Add Tutor').click()
  await office.getByLabel('Search').last().fill('grace')
  // Names match by substring unless exact is set, so a plain "Add" would also find "Add Tutor".
  await office.getByRole('button', { name: 'Add', exact: true }).click()
  // Waits until the tutor has been added before going back; leaving at once could overtake the
  // request.
  await expect(office.getByRole('button', { name: 'Remove' })).toHaveCount(1)
  await office.goBack()
  await expect(office.getByRole('button', { name: /^Grace Lobo grace/ })).toBeVisible()
})

test('a review of a tutor begins with the one before, also on a slow line', async ({ world }) => {
  // The same person twice: the review is written in one page and looked for in the other, which
  // has already seen the list of tutors without it.
  const [student, elsewhere] = await Promise.all([world.person('aarav.kapoor'), world.person('aarav.kapoor')])
  const arjun = (page: Page) => page.getByRole('button', { name: /^Arjun Menon/ })
  for (const page of [student, elsewhere]) {
    await openAsStudent(page, /^10-A Physics/)
    await page.getByRole('button', { name: 'More' }).click()
    await page.getByRole('button', { name: 'Info' }).click()
    await page.getByRole('button', { name: 'Rate Your Tutor' }).click()
    await expect(arjun(page)).toBeVisible()
  }
  await student.goBack()
  await arjun(elsewhere).click()
  // nth counts from zero, so this is the fourth radio.
  await elsewhere.getByRole('radio').nth(3).click()
  await elsewhere.getByPlaceholder('Type a message...').fill('He asks before he answers')
  await elsewhere.getByRole('button', { name: 'Submit' }).click()
  // The list is back once the review has been submitted. Only then may the other page open it
  // again, or it could rightly find nothing.
  await expect(arjun(elsewhere)).toBeVisible()

  // Set after both pages have had their first list, so that it slows only the later request. The
  // answer comes 1500 ms late, and the form that is opened meanwhile must still end up with the
  // earlier text.
  await world.control('POST', 'fail', { match: 'GET .*tutors/all', delay: 1500 })
  await student.getByRole('button', { name: 'Rate Your Tutor' }).click()
  await arjun(student).click()
  await expect(student.getByPlaceholder('Type a message...')).toHaveValue('He asks before he answers')
})

test('an archived classroom is gone for its staff and stays for its students until the day', async ({
  world,
}) => {
  const [office, student] = await Promise.all([world.person('meera.krishnan'), world.person('aarav.kapoor')])
  await openAsStudent(student, /^Olympiad circle/, 'Messages')
  // The field has to be seen here first, so that its absence at the end tells of a change and not
  // of a page still loading.
  await expect(student.getByPlaceholder('Type a message')).toBeVisible()
  await openOlympiad(office)
  await office.getByRole('button', { name: 'More' }).click()
  await office.getByRole('button', { name: 'Info' }).click()
  await office.getByRole('button', { name: 'Archive' }).click()
  await office.getByText('select a date.').click()
  const done = office.getByRole('button', { name: 'Done' })
  // A trial tap runs the checks for visible, stable and enabled without tapping. The box measured
  // next is therefore that of a button at rest.
  await done.tap({ trial: true })
  // Bare coordinates are used because the second tap must hit the same spot even when the button
  // has gone. With a box at x 100 and y 600 the taps land at 120, 620 and 125, 620.
  const { x, y } = (await done.boundingBox())!
  // "Archive" lies at the same place, and takes no second tap of a double tap.
  for (const at of [x + 20, x + 25]) await office.touchscreen.tap(at, y + 20)
  await office.getByRole('button', { name: 'Archive' }).last().click()
  await expect(office.getByText('You have 15 classrooms')).toBeVisible()
  await expect(student.getByText('This Classroom is Archived')).toBeVisible()
  await expect(student.getByPlaceholder('Type a message')).toHaveCount(0)
})

test('a student whose access is given back enters at the next press', async ({ world }) => {
  const [student, office] = await Promise.all([
    world.person('neha.pillai'),
    world.person('meera.krishnan', '/#/course/401'),
  ])
  await openAsStudent(student, /^10-A Mathematics/)
  await expect(student.getByText('Pay now to get access in this classroom again')).toBeVisible()
  await student.keyboard.press('Escape')

  await office.getByRole('button', { name: /Neha Pillai/ }).click()
  await office.getByRole('button', { name: 'Change Plan' }).click()
  await office.getByRole('button', { name: /^Plan End Date/ }).click()
  // 86,400,000 is the number of milliseconds in a day. The first ten characters of the ISO string
  // are year, month and day, the form in which a date input can be filled.
  const nextYear = new Date(Date.now() + 365 * 86_400_000).toISOString().slice(0, 10)
  await office.locator('input[type=date]').fill(nextYear)
  await office.getByRole('button', { name: 'Done' }).click()
  await office.getByRole('checkbox', { name: /^Disable Access/ }).click()
  await office.getByRole('button', { name: 'Update Plan' }).click()
  // The student may press only after the office sees the change, otherwise the press could still
  // meet the old state.
  await expect(office.getByText('Access Disabled')).toHaveCount(0)

  // Neither a reload nor a second try: this one press has to lead in, although the same page was
  // refused before.
  await student
    .getByRole('button', { name: /^10-A Mathematics/ })
    .last()
    .click()
  await expect(student.getByRole('tab', { name: 'Messages' })).toBeVisible()
})

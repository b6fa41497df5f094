/*
 * Checks leave, timetables and lesson plans, most of them with a second page open that has to
 * follow what is done on the first. `open` leads through a classroom's menus to the view in
 * question, and both pages have to be there before the change is made. The leave test needs a
 * school day that exists whenever it is run, so its date is worked out from today.
 */
import type { Page } from '@playwright/test'
import { expect, test } from './app'

/** The first Tuesday after the 1st of next month: no holiday, and Arjun teaches. */
function someTuesday() {
  const day = new Date()
  // Set back to the 1st before the month changes: from 31 January, one month on would be 31
  // February, which rolls over into March.
  day.setDate(1)
  // Sets the month and the 2nd together. In December the month becomes 12, which JavaScript takes
  // as January of the next year.
  day.setMonth(day.getMonth() + 1, 2)
  // Takes at most six steps, so the result lies between 2 and 8. If the 2nd is a Wednesday, it is
  // the 8th.
  while (day.getDay() !== 2) day.setDate(day.getDate() + 1)
  return day.getDate()
}

test('a tutor announces leave for half a day, with somebody who stands in, and cancels it', async ({
  world,
}) => {
  const tutor = await world.person('arjun.menon')
  await tutor.getByRole('button', { name: 'Menu' }).click()
  await tutor.getByRole('button', { name: 'Calendar' }).click()
  await tutor.getByRole('button', { name: 'Next month' }).click()
  // The calendar has been moved on by one month to fit the date. `^` and the comma keep 2 from
  // matching 12 or 20.
  const day = tutor.getByRole('button', { name: new RegExp(`^${someTuesday()}, live classes`) })
  await day.click()
  await tutor.getByRole('button', { name: 'Announce Leave' }).click()
  await tutor.getByRole('radio', { name: 'Half Day' }).click()
  await tutor.getByRole('checkbox', { name: 'Select All' }).click()
  await tutor.getByRole('checkbox', { name: /^7-B Mathematics/ }).click()
  await tutor.getByRole('checkbox', { name: /^10-A Homeroom/ }).click()
  await tutor.getByRole('button', { name: 'Select', exact: true }).last().click()
  await tutor.getByLabel('Search').last().fill('kabir')
  await tutor.getByRole('button', { name: /^Kabir Bose/ }).click()
  await tutor.getByRole('button', { name: 'Submit Leave' }).click()

  await tutor.getByRole('tab', { name: 'Timetable' }).click()
  // Exactly one class is suspended. The name of whoever stands in is looked for separately.
  await expect(tutor.getByText('Schedule Suspended!')).toHaveCount(1)
  await expect(tutor.getByText('Kabir Bose')).toBeVisible()
  await tutor.getByRole('button', { name: 'View Leave Details' }).click()
  await tutor.getByRole('button', { name: 'Cancel Leave' }).click()
  await tutor.getByRole('button', { name: 'Yes' }).click()
  // Cancelling has to restore both: leave can be announced again, and no class is left suspended.
  await expect(tutor.getByRole('button', { name: 'Announce Leave' })).toBeVisible()
  await expect(tutor.getByText('Schedule Suspended!')).toHaveCount(0)
})

/**
 * The entries are pressed in the order given, after "More", each by its exact name.
 */
async function open(page: Page, classroom: RegExp, ...entries: string[]) {
  await page.getByRole('button', { name: classroom }).first().click()
  for (const name of ['More', ...entries]) await page.getByRole('button', { name, exact: true }).click()
}

test('a class planned by the office appears in the timetable that its tutor has open', async ({ world }) => {
  const [office, tutor] = await Promise.all([world.person('meera.krishnan'), world.person('arjun.menon')])
  for (const page of [office, tutor]) await open(page, /^Olympiad circle/, 'Info', 'Time Table')
  const optics = tutor.getByRole('button', { name: /^Optics/ })
  // Waits for a class that is already planned, so the tutor's timetable has loaded before the
  // office adds another.
  await expect(tutor.getByRole('button', { name: /^Olympiad problems/ })).toHaveCount(1)

  await office.getByRole('button', { name: 'Create Schedule' }).click()
  await office.getByRole('checkbox', { name: 'Saturday' }).click()
  await office.getByPlaceholder('Enter subject').fill('Optics')
  await office.getByRole('button', { name: 'Create', exact: true }).click()
  // Being in the page is enough: the class may be there without being visible.
  await expect(optics.first()).toBeAttached()

  await office.getByRole('tab', { name: 'All' }).click()
  // The last one in the list is deleted. The check below fails if that was any other than the new
  // class.
  await office.getByRole('button', { name: 'Delete Schedule' }).last().click()
  await office.getByRole('button', { name: 'Delete', exact: true }).click()
  await expect(optics).toHaveCount(0)
})

test('what is asked about a form goes with the form', async ({ world }) => {
  const office = await world.person('meera.krishnan')
  await open(office, /^Olympiad circle/, 'Info', 'Time Table')
  await office.getByRole('button', { name: 'Create Schedule' }).click()
  await office.getByPlaceholder('Enter subject').fill('Optics')
  // With a subject typed, going back does not close the form but asks first.
  await office.goBack()
  const exit = office.getByRole('button', { name: 'Exit' })
  await expect(exit).toBeVisible()
  const { connected } = await world.control<{ connected: number[] }>('GET', '')
  const data = { channel: { id: 513 }, delete: true }
  // Tells this user's page that classroom 513 is deleted while the question is showing. The form
  // goes with the classroom, and the question must not stay behind. The id comes from the list of
  // those connected, where this test's one person is expected first.
  await world.control('POST', 'push', { user: connected[0], type: 'classrooms', data })
  await expect(exit).toHaveCount(0)
})

test('a topic that the tutor marks as covered is covered for whoever looks at the plan', async ({
  world,
}) => {
  const [tutor, office] = await Promise.all([world.person('arjun.menon'), world.person('meera.krishnan')])
  for (const page of [tutor, office]) await open(page, /^Olympiad circle/, 'Lesson Plan')
  // "Pythagoras, not completed" does not contain this name, so the locator finds nothing until the
  // topic is covered.
  const covered = office.getByRole('button', { name: 'Pythagoras, completed' })
  await tutor.getByRole('button', { name: 'Pythagoras, not completed' }).click()
  await tutor.getByRole('button', { name: 'Mark as Completed' }).click()
  await tutor.getByRole('button', { name: 'Submit' }).click()
  await expect(tutor.getByText(/^Completed On \d/)).toBeVisible()
  await expect(covered).toBeVisible()

  // The new plan lacks the topic. It has to vanish from the office's list, and the tutor, who
  // still has it open, has to be told.
  await office.getByRole('button', { name: 'Change Lesson Plan' }).click()
  await office.getByRole('radio', { name: 'Algebra first' }).click()
  await office.getByRole('button', { name: 'Submit' }).click()
  await expect(covered).toHaveCount(0)
  await expect(tutor.getByText('This topic is no longer in the lesson plan.')).toBeVisible()
})

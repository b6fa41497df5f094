/*
 * Lets a student and the office look at the complaints at the same time and follows a complaint
 * between them. Both tests begin with the same helper, which leaves each page at the list. The
 * first takes a complaint from a faulty form to its reply and closing, the second checks that a
 * hidden page catches up when it is shown again.
 */
import { expect, test, type World } from './app'

/** A student and the office, each at the complaints. */
async function openBoth(world: World) {
  const [student, office] = await Promise.all([
    world.person('aarav.kapoor'),
    world.person('daniel.fernandes'),
  ])
  for (const page of [student, office]) {
    await page.getByRole('button', { name: 'Menu' }).click()
    await page.getByRole('button', { name: /^Complaints/ }).click()
  }
  // Keeps a pair of two pages instead of an array of unknown length, so callers can take both
  // apart without assertions.
  return [student, office] as const
}

test('a complaint is answered and closed', async ({ world }) => {
  const [student, office] = await openBoth(world)
  await student.getByRole('button', { name: 'Register Complaint' }).click()
  await student.getByRole('button', { name: 'Submit' }).click()
  await expect(student.getByText('Enter subject')).toBeVisible()
  await student.getByPlaceholder('Subject').fill('The clock in room 12')
  // Leaving a half-filled form asks first, and Cancel must keep what was typed: the subject is not
  // filled again, yet the complaint is listed under it.
  await student.goBack()
  await student.getByRole('button', { name: 'Cancel' }).click()
  await student.getByPlaceholder('Write something here..').fill('It is always ten past ten.')
  await student.getByRole('button', { name: 'Submit' }).click()
  await expect(student.getByText('The clock in room 12')).toBeVisible()

  await office.getByRole('tab', { name: 'Resloved' }).click()
  await office.getByRole('tab', { name: 'New' }).click()
  // What the page held in memory is lost here, so the complaint has to be found again from a fresh
  // start through the menu.
  await office.reload()
  await office.getByRole('button', { name: 'Menu' }).click()
  await office.getByRole('button', { name: /^Complaints/ }).click()
  await office.getByText('The clock in room 12').click()
  await office.getByRole('button', { name: 'Reply' }).click()
  await office.getByPlaceholder('Write something here..').fill('A new battery is on its way.')
  await office.getByRole('button', { name: 'Submit' }).click()
  await expect(office.getByText('A new battery is on its way.')).toBeVisible()
  await office.getByRole('button', { name: 'Mark as Resloved' }).click()
  await office.getByRole('button', { name: 'Continue' }).click()
  await office.getByRole('tab', { name: 'Resloved' }).click()
  await expect(office.getByText('The clock in room 12')).toBeVisible()

  await student.getByText('The clock in room 12').click()
  await expect(student.getByText('A new battery is on its way.')).toBeVisible()
})

test('whoever comes back to the app sees the complaints that came meanwhile', async ({ world }) => {
  const [student, office] = await openBoth(world)
  const show = (state: string) =>
    office.evaluate((now) => {
      // Must be configurable, since the property is defined twice in one test and the second call
      // would otherwise throw. It comes before the event because listeners read the state when
      // they are called.
      Object.defineProperty(document, 'visibilityState', { configurable: true, value: now })
      document.dispatchEvent(new Event('visibilitychange'))
    }, state)
  await show('hidden')
  await student.getByRole('button', { name: 'Register Complaint' }).click()
  await student.getByPlaceholder('Subject').fill('The bell')
  await student.getByPlaceholder('Write something here..').fill('It rings at night.')
  await student.getByRole('button', { name: 'Submit' }).click()
  // Once the student sees the complaint it has been taken in, so the office's lack of it on the
  // next line is due to the page being hidden.
  await expect(student.getByText('The bell')).toBeVisible()
  await expect(office.getByText('The bell')).toHaveCount(0)
  await show('visible')
  await expect(office.getByText('The bell')).toBeVisible()
})

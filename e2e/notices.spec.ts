/*
 * Puts up a notice for one classroom, sees it arrive on a member's open board, and takes it down
 * again. Both sessions have the board open from the start, so the notice has to come and go there
 * without a reload. At the end the student returns home, where the button must no longer announce
 * anything new.
 */
import { expect, test } from './app'

test('a notice for a classroom reaches its members, and goes when it is taken down', async ({ world }) => {
  const [office, student] = await Promise.all([world.person('meera.krishnan'), world.person('aarav.kapoor')])
  for (const page of [office, student]) await page.getByRole('button', { name: /^Announcements/ }).click()
  await expect(student.getByText(/^You have \d+ new announcements$/)).toBeVisible()

  await office.getByRole('button', { name: 'Add Announcement' }).click()
  // Saving the empty form first shows that it is refused, and that the form stays open to be
  // filled in.
  await office.getByRole('button', { name: 'Save' }).click()
  await expect(office.getByText('Message or attachment file is required')).toBeVisible()
  await office.getByPlaceholder('Type here...').fill('The circle meets in room 12 today')
  await office.getByText('All', { exact: true }).first().click()
  await office.getByText('10th Grade Mathematics').last().click()
  // Both choices stand at "All" at first, hence `first()` for the course and then `last()` for the
  // classroom within it.
  await office.getByText('All', { exact: true }).last().click()
  await office.getByText('Olympiad circle').last().click()
  await expect(office.getByRole('checkbox', { name: 'Tutors' })).toBeVisible()
  await office.getByRole('button', { name: 'Save' }).click()

  for (const page of [office, student])
    await expect(page.getByText('The circle meets in room 12 today')).toBeVisible()
  await expect(office.getByRole('link', { name: 'Olympiad circle' })).toBeVisible()
  await office.getByRole('button', { name: 'Delete announcement' }).first().click()
  await office.getByRole('button', { name: 'Delete', exact: true }).click()
  for (const page of [office, student])
    await expect(page.getByText('The circle meets in room 12 today')).toHaveCount(0)

  // Whoever has read the board has nothing new.
  await student.getByRole('link', { name: 'Go back' }).click()
  // `exact` is the point here: a name that went on after "Announcements", as the pattern at the
  // start allows, would not match.
  await expect(student.getByRole('button', { name: 'Announcements', exact: true })).toBeVisible()
})

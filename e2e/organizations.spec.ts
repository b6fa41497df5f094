/*
 * Takes organisations and teams through creation, editing, new members and removal, with two
 * sessions open to see that a change made in one shows in the other. The first test carries one
 * organisation from its creation to its deletion, so its steps depend on one another. The other
 * two deal with a removal that fails once and with two people who have the same form open at the
 * same time.
 */
import { expect, test } from './app'

test('an organisation is created with its team, changed, and deleted with a password', async ({ world }) => {
  const [office, teacher] = await Promise.all([world.person('meera.krishnan'), world.person('grace.lobo')])
  await office.getByRole('button', { name: 'Menu' }).click()
  await office.getByText('Organizations').click()
  await office.getByRole('button', { name: 'Add Organization' }).click()
  // Pressed on the empty form on purpose, to see that it names what is missing instead of creating
  // anything.
  await office.getByRole('button', { name: 'Create', exact: true }).click()
  await expect(office.getByText('Enter description about the organization')).toBeVisible()
  await office.getByPlaceholder('Name', { exact: true }).fill('Hillside School')
  await office.getByPlaceholder('Write something about this organization').fill('On the hill.')

  await office.getByRole('button', { name: 'Add team members' }).click()
  // `last()` takes the search field that was opened latest, in case a page beneath still has one
  // of its own.
  await office.getByPlaceholder('Search').last().fill('grace')
  await office.getByRole('button', { name: 'Add', exact: true }).click()
  await office.getByRole('radio', { name: 'ADMIN', exact: true }).click()
  await office.getByRole('button', { name: 'Add to Team' }).click()
  // The member must be listed in the form before "Create" is pressed, because the organisation is
  // created together with its team.
  await expect(office.getByRole('button', { name: 'Remove' })).toBeVisible()
  await office.getByRole('button', { name: 'Create', exact: true }).click()

  // Who was named runs it at once.
  await teacher.getByRole('button', { name: 'Menu' }).click()
  await teacher.getByText('My Organization').click()
  await expect(teacher.getByText('Hillside School')).toBeVisible()

  await office.getByRole('button', { name: 'Hillside School' }).click()
  await office.getByRole('button', { name: 'More', exact: true }).click()
  await office.getByText('Edit Details').click()
  await office.getByPlaceholder('Name', { exact: true }).fill('Hilltop School')
  await office.getByRole('button', { name: 'Save' }).click()
  for (const page of [office, teacher]) await expect(page.getByText('Hilltop School').last()).toBeVisible()

  await office.getByRole('button', { name: 'More', exact: true }).click()
  await office.getByText('Delete Organization').click()
  await office.getByRole('button', { name: 'Delete', exact: true }).click()
  // A wrong password comes first. It must delete nothing and leave the question open, so that the
  // right one can be entered in the same place.
  await office.getByPlaceholder('Password').fill('mistaken')
  await office.getByRole('button', { name: 'Continue' }).click()
  await expect(office.getByText('Incorrect password')).toBeVisible()
  await office.getByPlaceholder('Password').fill('sandbox1')
  await office.getByRole('button', { name: 'Continue' }).click()
  // Waits for another organisation to show before the deleted one is counted, as a list that
  // hasn't loaded yet would also hold none.
  await expect(office.getByRole('button', { name: 'Lakeside Campus' }).last()).toBeVisible()
  await expect(office.getByRole('button', { name: 'Hilltop School' })).toHaveCount(0)
})

test('somebody joins the team of the institution, and stays when the removal fails', async ({ world }) => {
  const [office, teacher] = await Promise.all([world.person('daniel.fernandes'), world.person('kabir.bose')])
  await office.getByRole('button', { name: 'Menu' }).click()
  await office.getByText('Manage Team').click()
  await office.getByRole('button', { name: 'Add Team Member' }).click()
  await office.getByPlaceholder('Search').last().fill('nadia')
  // Somebody who is in the team already is found with their role, which tells the searcher why
  // they aren't to be added again.
  await expect(office.getByText('Already FINANCE_MANAGER of this team')).toBeVisible()
  // The way back leads from the search to the team first.
  await office.keyboard.press('Escape')
  await expect(office.getByText('FINANCE MANAGER', { exact: true })).toBeVisible()
  await office.getByRole('button', { name: 'Add Team Member' }).click()
  await office.getByPlaceholder('Search').last().fill('kabir')
  await office.getByRole('button', { name: 'Add', exact: true }).click()
  await office.getByRole('radio', { name: 'ANALYST' }).click()
  await office.getByRole('button', { name: 'Add to Team' }).click()
  // His classes lie beneath, on the home page.
  const member = office.getByRole('button', { name: /^Kabir Bose/ })
  // Settles that the new member is there exactly once, which the loop below relies on when it
  // counts one after the failed removal.
  await expect(member).toHaveCount(1)
  // The menu follows the new role by itself.
  await teacher.getByRole('button', { name: 'Menu' }).click()
  await expect(teacher.getByText('Organizations')).toBeVisible()

  await world.control('POST', 'fail', { match: 'DELETE .*team/member', status: 500 })
  // The server refuses only the first removal. In the first round `left` is 1, so the error shows
  // and the member stays; in the second it is 0 and the member is gone.
  for (const left of [1, 0]) {
    await office.getByRole('button', { name: 'Remove' }).last().click()
    // The list and the question both have a button named "Remove". Without waiting for the
    // question, the second press could hit the list's button again.
    await office.getByText('Are you sure you want to remove Kabir Bose from this team?').waitFor()
    await office.getByRole('button', { name: 'Remove' }).last().click()
    if (left) await expect(office.getByText('Something went wrong, Try again later')).toBeVisible()
    await expect(member).toHaveCount(left)
  }
})

test('two people who edit an organisation keep what the other has changed', async ({ world }) => {
  const pages = await Promise.all([world.person('meera.krishnan'), world.person('daniel.fernandes')])
  // Both open the form before either saves, so both start from the same values and the later save
  // could undo the earlier one.
  for (const page of pages) {
    await page.getByRole('button', { name: 'Menu' }).click()
    await page.getByText('Organizations').click()
    await page.getByRole('button', { name: 'Lakeside Campus' }).last().click()
    await page.getByRole('button', { name: 'More', exact: true }).click()
    await page.getByText('Edit Details').click()
  }
  const [office, colleague] = pages
  // Typed but not saved yet, so the colleague's form holds a change of its own when the other's
  // save comes in.
  await colleague.getByPlaceholder('Write something about this organization').fill('By the water.')
  await office.getByPlaceholder('Name', { exact: true }).fill('Seaside Campus')
  await office.getByRole('button', { name: 'Save' }).click()
  // The open form has to take over the new name in the field that the colleague left alone. Only
  // after that is it saved, or it might send the old name back.
  await expect(colleague.getByPlaceholder('Name', { exact: true })).toHaveValue('Seaside Campus')
  await colleague.getByRole('button', { name: 'Save' }).click()
  for (const page of pages) {
    // Both pages must end with both changes: the description from one person and the name from the
    // other.
    await expect(page.getByText('By the water.').last()).toBeVisible()
    await expect(page.getByText('Seaside Campus').last()).toBeVisible()
  }
})

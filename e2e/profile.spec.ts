import { expect, test } from './app'

test('a student records an address in a new town, and keeps a phone number that could not be deleted', async ({
  world,
}) => {
  const page = await world.person('ishaan.verma')
  const button = (name: string | RegExp) => page.getByRole('button', { name }).last()
  await button('Add Address').click()
  await button(/^Country/).click()
  await page.getByText('India', { exact: true }).last().click()
  await button(/^State/).click()
  await page.getByText('Karnataka').last().click()
  await button(/^Town/).click()
  await page.getByPlaceholder('Search').last().fill('Belur')
  await page.getByText("Add 'Belur'").click()
  await page.getByPlaceholder('Enter street name').fill('4 Temple Street')
  await button('Save').click()
  await expect(page.getByText('Enter your post code')).toBeVisible()
  await page.getByPlaceholder('Enter post code').fill('573115')
  await button('Save').click()
  await expect(page.getByText('Address Required')).toHaveCount(0)

  await page.getByText('Contact Details').click()
  await expect(page.getByText(/4 Temple Street, Belur, Karnataka, 573115/)).toBeVisible()
  await button('Add Phone').click()
  await page.getByPlaceholder('Phone Number').fill('9876543210')
  await button('Save').click()
  const phone = page.getByText('+919876543210')
  await expect(phone).toBeVisible()
  await world.control('POST', 'fail', { match: 'DELETE .*contact-phone', status: 403 })
  await button('Delete +91 9876543210').click()
  await button('Delete').click()
  await expect(page.getByText('Something went wrong, Try again later')).toBeVisible()
  await expect(phone).toBeVisible()
})

test('a tutor notes something about a student, who reads only what is meant for students', async ({
  world,
}) => {
  const tutor = await world.person('arjun.menon', '/#/user/108')
  const button = (name: string) => tutor.getByRole('button', { name, exact: true }).last()
  await tutor.getByText('Notes', { exact: true }).last().click()
  await expect(tutor.getByText('Glasses', { exact: true })).toBeVisible()
  await button('Add Note').click()
  await tutor.getByPlaceholder('Enter title').fill('Swimming')
  await tutor.getByPlaceholder('Write something here..').fill('Won the relay.')
  await button('Submit').click()
  await button('Continue').click()
  await expect(tutor.getByText('Won the relay.').first()).toBeVisible()

  const student = await world.person('aarav.kapoor')
  await student.getByText('Notes', { exact: true }).last().click()
  await expect(student.getByText('Won the relay.').first()).toBeVisible()
  await expect(student.getByText('Glasses', { exact: true })).toHaveCount(0)
})

import { expect, test } from './app'

test('staff create a course, which its price keeps in the list, and a classroom in it', async ({ world }) => {
  const office = await world.person('meera.krishnan')
  await office.getByRole('tab', { name: 'Courses' }).click()
  await office.getByRole('button', { name: 'Create Course' }).click()
  await office.getByLabel('Name', { exact: true }).fill('Astronomy for All')
  await office.getByPlaceholder('Write something about this course').fill('The *whole* sky.')
  await office.getByRole('button', { name: 'Create', exact: true }).click()
  await expect(office.getByText('Enter your teaching language')).toBeVisible()
  await office.getByLabel('Language', { exact: true }).fill('English')
  await office.getByRole('button', { name: 'Create', exact: true }).click()
  await expect(office.getByText('Enter a valid course fee')).toBeVisible()
  await office.getByPlaceholder('Enter fee amount').fill('1200')
  await office.getByRole('button', { name: 'Create', exact: true }).click()
  await expect(office.getByText('Course Created Successfully!')).toBeVisible()
  await office.getByRole('button', { name: 'Navigate to Course', exact: true }).click()

  await office.getByRole('tab', { name: 'Classrooms' }).click()
  await office.getByRole('button', { name: /Create Classroom/ }).click()
  await office.getByLabel('Name', { exact: true }).fill('Stars, Mondays')
  await office.getByRole('button', { name: 'Create', exact: true }).click()
  await expect(office.getByRole('button', { name: /Stars, Mondays/ })).toBeVisible()
})

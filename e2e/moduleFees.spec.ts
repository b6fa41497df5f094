/*
 * Follows a change of a module's fee from the staff's form to the open page of a student, and
 * looks at another student's progress on the way. The student's page is opened first and then left
 * alone, so what it shows at the end has reached it without a reload.
 */
import { expect, test } from './app'

test('staff change the fee of a module, its buyers see it, and a student’s progress is told', async ({
  world,
}) => {
  const student = await world.person('anaya.kapoor')
  await student.getByRole('button', { name: 'Courses and Classrooms' }).click()
  await student.getByRole('tab', { name: 'Courses' }).click()
  await student.getByRole('button', { name: /^Python from Scratch/ }).click()
  await expect(student.getByText('₹ 1200').first()).toBeVisible()

  const admin = await world.person('daniel.fernandes')
  await admin.getByRole('tab', { name: 'Courses' }).click()
  await admin.getByRole('button', { name: /^Python from Scratch/ }).click()
  await admin.getByRole('tab', { name: 'Students' }).click()
  await admin.getByRole('button', { name: /Akash Chopra/ }).click()
  await admin.getByRole('button', { name: 'View Progress' }).click()
  await expect(admin.getByText('Completed : 1')).toBeVisible()
  await admin.goBack()

  await admin.getByRole('button', { name: 'More' }).click()
  await admin.getByText('Info', { exact: true }).click()
  // A press in the very frame in which the page scrolls counts as scrolling.
  const update = admin.getByRole('button', { name: 'Update Fees' })
  // Hovering scrolls the button into view beforehand, so the click that follows needs no scrolling
  // of its own.
  await update.hover()
  await update.click()
  const fees = admin.getByLabel('Enter Module Fee')
  await fees.nth(1).fill('400')
  // Two fees change in one go. The last is given a value that the student's page can be searched
  // for.
  await fees.last().fill('777')
  await admin.getByRole('button', { name: 'Continue' }).click()
  await expect(admin.getByText('Module fees updated!')).toBeVisible()
  await expect(student.getByText('₹ 777')).toBeVisible()
})

/*
 * Takes a student from the list of new courses into a free one, then lets the office delete a
 * syllabus and stop enrolment in another course. The two halves share only the world, so neither
 * needs the other's result.
 */
import { expect, test } from './app'

test('a free course is read about, joined and entered; its office changes what it shows', async ({
  world,
}) => {
  const student = await world.person('aarav.kapoor')
  await student.getByRole('button', { name: 'Explore new Courses' }).click()
  await student.getByRole('button', { name: /Robotics Club/ }).click()
  await expect(student.getByText('Class Duration : 2 Hour')).toBeVisible()
  await student.getByRole('button', { name: 'Join Course' }).click()
  await expect(student.getByRole('tab', { name: 'Classrooms' })).toBeVisible()

  const office = await world.person('meera.krishnan')
  await office.getByRole('tab', { name: 'Courses' }).click()
  await office
    .getByRole('button', { name: /^10th Grade Mathematics/ })
    .first()
    .click()
  await office.getByRole('heading', { name: '10th Grade Mathematics' }).click()
  await office.getByRole('button', { name: 'Syllabus' }).click()
  await office.getByRole('button', { name: 'Delete Syllabus' }).click()
  // The exact name leaves out "Delete Syllabus", which contains the same word.
  await office.getByRole('button', { name: 'Delete', exact: true }).click()
  await expect(office.getByText('Syllabus deleted')).toBeVisible()
  await office.getByRole('switch', { name: 'Disable Student Enrollment' }).click()
  // The switch asks before it acts, so the check below holds only after this answer.
  await office.getByRole('button', { name: 'Continue' }).click()
  await expect(office.getByRole('switch', { name: 'Disable Student Enrollment' })).toBeChecked()
})

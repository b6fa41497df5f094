import { expect, openAsStudent, openClassroom, test } from './app'

test('a tutor enters who came, corrects it, and the student reads it', async ({ world }) => {
  const [tutor, student] = await Promise.all([world.person('arjun.menon'), world.person('aarav.kapoor')])
  await openClassroom(tutor, /^Olympiad circle/)
  await tutor.getByRole('button', { name: 'More' }).last().click()
  await tutor.getByText('Add Attendance').click()
  const aarav = tutor.getByRole('checkbox', { name: /^Aarav Kapoor/ })
  await aarav.click()
  await tutor.getByPlaceholder('Type here..').fill('Pigeonholes')

  // What was entered outlives a refusal and a slip of the finger.
  await world.control('POST', 'fail', { match: 'POST .*live-class/attendance', times: 1, status: 400 })
  await tutor.getByRole('button', { name: 'Mark Attendance' }).click()
  await expect(tutor.getByText('Something went wrong, Try again later')).toBeVisible()
  await tutor.getByRole('button', { name: 'Back' }).last().click()
  await tutor.getByRole('button', { name: 'Stay' }).click()
  await expect(aarav).not.toBeChecked()
  await tutor.getByRole('button', { name: 'Mark Attendance' }).click()

  await tutor.getByRole('button', { name: 'More' }).last().click()
  await tutor.getByText('Attendance', { exact: true }).click()
  await tutor
    .getByText(/^Today , /)
    .last()
    .click()
  await expect(tutor.getByText('Pigeonholes').first()).toBeVisible()
  await tutor.getByRole('tab', { name: 'Absentees' }).click()
  await tutor.getByRole('checkbox', { name: 'Edit' }).click()
  await tutor.getByRole('checkbox', { name: /Aarav Kapoor/ }).click()
  await tutor.getByRole('button', { name: 'Mark as Present' }).click()
  await expect(tutor.getByText('No Absentees')).toBeVisible()
  await expect(tutor.getByText('Edited By')).toBeVisible()

  await openAsStudent(student, /^Olympiad circle/)
  await student.getByRole('button', { name: 'More' }).last().click()
  await student.getByText('Attendance', { exact: true }).click()
  await student
    .getByText(/^Today , /)
    .last()
    .click()
  await expect(student.getByText(/^\d\d:\d\d .M - \d\d:\d\d .M \(/)).toBeVisible()
  await student.goBack()
  await student.getByRole('tab', { name: 'Monthly' }).click()
  await expect(student.getByText('Absent').or(student.getByText('Present')).last()).toBeVisible()
})

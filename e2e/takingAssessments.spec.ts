import { expect, test } from './app'
import { openAssessments, openAsStudent } from './openAssessments'

test('answers that could not be sent arrive after a restart, are scored, and come back as a result', async ({
  world,
}) => {
  const [student, tutor] = await Promise.all([world.person('aarav.kapoor'), world.person('arjun.menon')])
  await openAsStudent(student, /^10-A Mathematics/)
  await student.getByRole('button', { name: 'Start Test' }).first().click()
  const next = student.getByRole('button', { name: 'Next' })
  await next.click()
  await expect(student.getByText('Please select one option to go to next question.')).toBeVisible()
  await student.getByRole('button', { name: 'OK' }).click()
  for (const [at, option] of [1, 0, 1].entries()) {
    await expect(student.getByText(`Question ${at + 1} of 5`)).toBeVisible()
    await student.getByRole('radio').nth(option).click()
    await next.click()
  }
  const chooser = student.waitForEvent('filechooser')
  await student.getByRole('button', { name: 'Attach files' }).click()
  await (await chooser).setFiles('sandbox/seed/files/worksheet.pdf')
  await expect(student.getByRole('button', { name: 'Remove worksheet.pdf' })).toBeVisible()
  await student.getByPlaceholder('Type here..').fill('Complete the square')

  await student.getByRole('button', { name: 'Question 1', exact: true }).click()
  await expect(student.getByRole('radio').nth(1)).toBeChecked()
  for (let at = 0; at < 3; at++) await next.click()
  await expect(student.getByPlaceholder('Type here..')).toHaveValue('Complete the square')
  await next.click()
  await student.getByRole('radio').nth(1).click()
  await student.context().setOffline(true)
  await student.getByRole('button', { name: 'Submit' }).click()
  await student.getByRole('button', { name: 'Continue' }).click()
  await expect(student.getByText('Network request failed')).toBeVisible()

  await student.context().setOffline(false)
  await student.reload()
  await expect(student.getByText(/^Your unsaved answers .* have been submitted\.$/)).toBeVisible()

  await openAssessments(tutor, /^10-A Mathematics/)
  await tutor.getByRole('button', { name: 'Participants : 1', exact: true }).click()
  await tutor.getByRole('button', { name: 'Evaluate' }).click()
  await expect(tutor.getByRole('button', { name: 'Open worksheet.pdf' })).toBeVisible()
  const submit = tutor.getByRole('button', { name: 'Submit' })
  await submit.click()
  await expect(tutor.getByText('Enter a valid score')).toBeVisible()
  await tutor.getByPlaceholder('0', { exact: true }).fill('6.5')
  await submit.click()
  await expect(tutor.getByText('Score : 16.5/17')).toBeVisible()

  await openAsStudent(student, /^10-A Mathematics/)
  await student.getByRole('button', { name: 'View Result' }).first().click()
  await expect(student.getByText('Score : 6.5/7')).toBeVisible()
})

test('the marks of an offline test are entered at once and mended later', async ({ world }) => {
  const tutor = await world.person('arjun.menon')
  await openAssessments(tutor, /^10-A Mathematics/)
  await tutor.getByRole('button', { name: 'Add Marks' }).click()
  const scores = tutor.getByPlaceholder('0', { exact: true })
  await scores.nth(1).fill('21')
  await tutor.getByRole('button', { name: 'Add Marks' }).last().click()
  await expect(tutor.getByText('Enter a valid score')).toBeVisible()
  await scores.nth(1).fill('20')
  await tutor.getByRole('button', { name: 'Add Marks' }).last().click()
  await tutor.getByRole('button', { name: 'Continue' }).click()
  await tutor.getByRole('tab', { name: 'Completed' }).click()
  await tutor.getByRole('button', { name: 'Mark List' }).first().click()
  await expect(tutor.getByText('Score : 20', { exact: true })).toHaveCount(2)
  await tutor.getByRole('button', { name: 'Edit Score' }).first().click()
  await tutor.getByRole('checkbox', { name: 'Mark As Absent' }).click()
  await tutor.getByRole('button', { name: 'Update' }).click()
  await expect(tutor.getByText('Absent', { exact: true })).toBeVisible()
})

import type { Page } from '@playwright/test'
import { expect, test } from './app'

const openAssignments = async (page: Page) => {
  await page
    .getByRole('button', { name: /^Olympiad circle/ })
    .first()
    .click()
  await page.getByRole('tab', { name: /^Assignments/ }).click()
}

test('an assignment goes from the tutor to a student, back, and returns with a result', async ({ world }) => {
  const [tutor, student] = await Promise.all([world.person('arjun.menon'), world.person('aarav.kapoor')])
  await openAssignments(tutor)
  await student.getByRole('button', { name: 'Courses and Classrooms' }).click()
  await student.getByRole('tab', { name: 'Classrooms' }).click()
  await openAssignments(student)
  await expect(student.getByText('No Assignments')).toBeVisible()

  await tutor.getByRole('button', { name: 'Create Assignment' }).click()
  await tutor.getByPlaceholder('Assignment title').fill('Three puzzles')
  await tutor.getByPlaceholder('0').first().fill('10')
  await tutor.getByRole('checkbox', { name: 'Grace Period' }).click()
  await tutor.getByRole('button', { name: 'Select', exact: true }).last().click()
  await tutor.getByText('Aarav Kapoor (').click()
  await tutor.getByRole('button', { name: 'Continue' }).click()
  await tutor.getByRole('button', { name: 'Create', exact: true }).click()
  await tutor.getByRole('button', { name: 'Create', exact: true }).last().click()

  await student.getByText('Three puzzles').click()
  const chooser = student.waitForEvent('filechooser')
  await student.getByRole('button', { name: 'Attach files' }).click()
  await (await chooser).setFiles('sandbox/seed/files/board.jpg')
  await student.getByPlaceholder('Write something here..').fill('The third has two answers')
  await student.getByRole('button', { name: 'Submit' }).click()
  await student.getByRole('button', { name: 'Continue' }).click()
  await expect(student.getByText('Assignment Submitted')).toBeVisible()
  await expect(student.getByText('Attachment (1)')).toBeVisible()

  await tutor.getByText('Three puzzles').click()
  await tutor.getByRole('button', { name: 'Evaluate' }).click()
  await expect(tutor.getByText('The third has two answers').first()).toBeVisible()
  await tutor.getByLabel('Enter Score').fill('11')
  await tutor.getByRole('button', { name: 'Submit' }).click()
  await expect(tutor.getByText('Enter a valid score')).toBeVisible()
  await tutor.getByLabel('Enter Score').fill('9.5')
  await tutor.getByRole('button', { name: 'Submit' }).click()
  await tutor.getByRole('button', { name: 'Submit' }).last().click()
  await expect(tutor.getByText('Score: 9.5/10')).toBeVisible()
  await expect(student.getByText('Score : 9.5/10')).toBeVisible()
})

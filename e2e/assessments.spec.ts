import type { Page } from '@playwright/test'
import { expect, test } from './app'

const openAssessments = async (page: Page, classroom: RegExp) => {
  await page.getByRole('button', { name: classroom }).first().click()
  await page.getByRole('tab', { name: /Assessments/ }).click()
}

test('a test is written question by question, published, and closed', async ({ world }) => {
  const [tutor, student] = await Promise.all([world.person('arjun.menon'), world.person('aarav.kapoor')])
  await openAssessments(tutor, /^Olympiad circle/)
  await student.getByRole('button', { name: 'Courses and Classrooms' }).click()
  await student.getByRole('tab', { name: 'Classrooms' }).click()
  await openAssessments(student, /^Olympiad circle/)
  await expect(student.getByText('No Assessments')).toBeVisible()

  await tutor.getByRole('button', { name: 'Create Assessment' }).click()
  await tutor.getByRole('button', { name: 'Next' }).click()
  await expect(tutor.getByText('Title required')).toBeVisible()
  await tutor.getByPlaceholder('Assessment Title').fill('Squares')
  await tutor.getByRole('button', { name: 'Next' }).click()
  await tutor.getByPlaceholder('Type question here').fill('What is $7^2$?')
  await tutor.getByPlaceholder('Enter score').fill('2')
  for (const [at, text] of ['14', '49', '72'].entries())
    await tutor.getByPlaceholder(`Option ${'ABC'[at]}`).fill(text)
  await tutor.getByRole('button', { name: 'Add question' }).click()
  await expect(tutor.getByText('Question 2 of 2')).toBeVisible()

  await tutor.getByRole('radio', { name: 'Descrptive' }).click()
  await tutor.getByPlaceholder('Enter score').fill('5')
  const chooser = tutor.waitForEvent('filechooser')
  await tutor.getByRole('button', { name: 'Attach a file to the question' }).click()
  await (await chooser).setFiles('sandbox/seed/files/board.jpg')
  await expect(tutor.getByRole('button', { name: /^Remove .*jpg/ })).toBeVisible()
  await tutor.getByRole('button', { name: 'Publish' }).click()
  await tutor.getByRole('button', { name: 'Publish Now' }).click()
  await expect(tutor.getByText('Assessment published')).toBeVisible()
  await expect(tutor.getByRole('button', { name: 'Questions : 2' })).toBeVisible()

  await expect(student.getByText('Questions : 2')).toBeVisible()
  await expect(student.getByRole('button', { name: 'Start Test' })).toBeVisible()
  await tutor.getByRole('button', { name: 'Mark as Completed' }).click()
  await tutor.getByRole('button', { name: 'Continue' }).click()
  await expect(student.getByText('Not Attended')).toBeVisible()
  await tutor.getByRole('tab', { name: 'Completed' }).click()
  await expect(tutor.getByText('Squares', { exact: true }).filter({ visible: true })).toBeVisible()
})

test('questions leave as a spreadsheet and come back into another test', async ({ world }) => {
  const tutor = await world.person('arjun.menon')
  await openAssessments(tutor, /^10-A Mathematics/)
  const saved = tutor.waitForEvent('download')
  await tutor.getByRole('button', { name: 'Export Quadratic equations' }).click()
  await tutor.getByRole('button', { name: 'Continue' }).click()
  const sheet = await saved
  expect(sheet.suggestedFilename()).toMatch(/^Quadratic_equations_\d+\.xlsx$/)

  await tutor.getByRole('button', { name: 'Create Assessment' }).click()
  await tutor.getByPlaceholder('Assessment Title').fill('Once more')
  await tutor.getByRole('checkbox', { name: 'Import questions' }).click()
  const chooser = tutor.waitForEvent('filechooser')
  await tutor.getByRole('button', { name: 'Select' }).click()
  await (await chooser).setFiles(await sheet.path())
  await expect(tutor.getByRole('button', { name: 'Select' })).toBeEnabled()
  await tutor.getByRole('button', { name: 'Next' }).click()
  await expect(tutor.getByText('Question 3 of 3')).toBeVisible()
  await tutor.keyboard.press('Escape')
  await tutor.getByRole('button', { name: 'Save and Exit' }).last().click()
  await expect(tutor.getByText('Assessment saved to drafts')).toBeVisible()
  await tutor.getByRole('tab', { name: 'Drafts' }).click()
  await expect(tutor.getByText('Once more')).toBeVisible()
})

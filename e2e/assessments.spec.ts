/*
 * Plays tutors, a student and course authors in browser windows, and checks that assessments are
 * written, published, exported, imported and edited by two hands at once. Each test gets its own
 * `world`, so its drafts and published tests meet none of another test. Where a change has to
 * travel, both windows are opened before it is made, and the expectations on the second one wait
 * for it without a reload. When a test body ends, the fixture also fails it for console errors
 * that nobody expected and for requests that the sandbox doesn't know.
 */
import type { Page } from '@playwright/test'
import { expect, openAsStudent, openClassroom, test } from './app'

test('a test is written question by question, published, and closed', async ({ world }) => {
  const [tutor, student] = await Promise.all([world.person('arjun.menon'), world.person('aarav.kapoor')])
  await openClassroom(tutor, /^Olympiad circle/, 'Assessments')
  await openAsStudent(student, /^Olympiad circle/, 'Assessments')
  // The empty list is seen first, so whatever shows up here later must have come in while the
  // window was open.
  await expect(student.getByText('No Assessments')).toBeVisible()

  await tutor.getByRole('button', { name: 'Create Assessment' }).click()
  await tutor.getByRole('button', { name: 'Next' }).click()
  await expect(tutor.getByText('Title required')).toBeVisible()
  await tutor.getByPlaceholder('Assessment Title').fill('Squares')
  await tutor.getByRole('button', { name: 'Next' }).click()
  await tutor.getByPlaceholder('Type question here').fill('What is $7^2$?')
  await tutor.getByPlaceholder('Enter score').fill('2')
  // The position picks the letter of the placeholder: '14' at 0 goes to Option A, '49' to Option
  // B, '72' to Option C.
  for (const [at, text] of ['14', '49', '72'].entries())
    await tutor.getByPlaceholder(`Option ${'ABC'[at]}`).fill(text)
  await tutor.getByRole('button', { name: 'Add question' }).click()
  // Both questions use the same placeholders, so without this wait the next score could land in
  // the first question.
  await expect(tutor.getByText('Question 2 of 2')).toBeVisible()

  await tutor.getByRole('radio', { name: 'Descrptive' }).click()
  await tutor.getByPlaceholder('Enter score').fill('5')
  // The wait begins before the click that opens the chooser; begun afterwards, it could miss the
  // event and time out.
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
  // Nobody pressed 'Start Test' in this window, so closing the test leaves the student as not
  // attended.
  await expect(student.getByText('Not Attended')).toBeVisible()
  await tutor.getByRole('tab', { name: 'Completed' }).click()
  await expect(tutor.getByText('Squares', { exact: true }).filter({ visible: true })).toBeVisible()
})

test('questions leave as a spreadsheet and come back into another test', async ({ world }) => {
  const tutor = await world.person('arjun.menon')
  await openClassroom(tutor, /^10-A Mathematics/, 'Assessments')
  const saved = tutor.waitForEvent('download')
  await tutor.getByRole('button', { name: 'Export Quadratic equations' }).click()
  await tutor.getByRole('button', { name: 'Continue' }).click()
  const sheet = await saved
  // The space of the title becomes an underscore and digits follow, so
  // 'Quadratic_equations_17.xlsx' would pass.
  expect(sheet.suggestedFilename()).toMatch(/^Quadratic_equations_\d+\.xlsx$/)

  await tutor.getByRole('button', { name: 'Create Assessment' }).click()
  await tutor.getByPlaceholder('Assessment Title').fill('Once more')
  await tutor.getByRole('checkbox', { name: 'Import questions' }).click()
  const chooser = tutor.waitForEvent('filechooser')
  await tutor.getByRole('button', { name: 'Select' }).click()
  // `path()` waits for the download to end. Playwright stores it under a random name, so the
  // import gets a file without the suggested one.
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

test('two authors at one question of a course keep what both have changed', async ({ world }) => {
  // One account signed in twice: each window has its own context and storage, so they are two
  // separate sessions.
  const [author, colleague] = await Promise.all([
    world.person('daniel.fernandes'),
    world.person('daniel.fernandes'),
  ])
  const openEditor = async (page: Page) => {
    await page.getByRole('tab', { name: 'Courses' }).click()
    await page
      .getByRole('button', { name: /^Chemistry in 30 Evenings/ })
      .first()
      .click()
    await page.getByRole('tab', { name: 'Contents' }).click()
    await page.getByRole('button', { name: 'Edit', exact: true }).click()
  }
  const questions = (page: Page) => page.getByRole('button', { name: 'Questions' })
  // The 'Questions' button is back only when the editor has closed. Without this wait, the other
  // window could go on before the save is through.
  const save = async (page: Page) => {
    await page.getByRole('button', { name: 'Save and Exit' }).click()
    await expect(questions(page)).toBeVisible()
  }
  await openEditor(author)
  await author.getByRole('button', { name: 'Add Assessment' }).click()
  await author.getByPlaceholder('Assessment Title').fill('Acids')
  await author.getByRole('button', { name: 'Create Assessment' }).click()
  await questions(author).click()
  await author.getByPlaceholder('Type question here').fill('Which one is soar?')
  await author.getByPlaceholder('Enter score').fill('1')
  for (const [at, text] of ['Lemon', 'Soap', 'Salt'].entries())
    await author.getByPlaceholder(`Option ${'ABC'[at]}`).fill(text)
  await save(author)

  await openEditor(colleague)
  await questions(colleague).click()
  await colleague.getByPlaceholder('Type question here').fill('Which one is sour?')
  // The author opens the question while 'soar' is still the stored text, and changes nothing but
  // the score. The colleague saves 'sour' first, then the author saves from a form that began with
  // 'soar' and 1. Writing the whole form back would bring 'soar' again; keeping both changes gives
  // 'sour' and 2.
  await questions(author).click()
  await author.getByPlaceholder('Enter score').fill('2')
  await save(colleague)
  await save(author)
  await questions(colleague).click()
  await expect(colleague.getByPlaceholder('Type question here')).toHaveValue('Which one is sour?')
  await expect(colleague.getByPlaceholder('Enter score')).toHaveValue('2')
})

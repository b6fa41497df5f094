/*
 * Enters the attendance of a class as a tutor, corrects it, and reads it as a colleague and as the
 * student. The windows are kept open on purpose, because the cases are about age: a form left open
 * over midnight, and a list loaded before a correction.
 */
import type { Page } from '@playwright/test'
import { expect, openAsStudent, openClassroom, test } from './app'

/**
 * `exact` matters here, since 'Attendance' would otherwise match 'Add Attendance', too.
 */
async function open(page: Page, entry: string) {
  await page.getByRole('button', { name: 'More' }).last().click()
  await page.getByText(entry, { exact: true }).click()
}

test('a tutor enters who came, corrects it, and the student reads it', async ({ world }) => {
  // Where no earlier day can be entered, a form that was opened yesterday would record a class of today.
  await world.control('POST', 'fail', {
    match: 'web/config',
    status: 200,
    body: { enterpriseID: 'GREENRIDGE', features: {} },
  })
  const office = await world.person('meera.krishnan')
  await openClassroom(office, /^Olympiad circle/)
  await open(office, 'Add Attendance')
  // The form starts with the student present, so a single click further below marks him absent.
  await expect(office.getByRole('checkbox', { name: /^Aarav Kapoor/ })).toBeChecked()
  // 86,400,000 ms are one day. Only this window's clock moves, so its form is now from yesterday.
  await office.clock.setFixedTime(Date.now() + 86_400_000)
  await office.getByRole('button', { name: 'Mark Attendance' }).click()
  await expect(office.getByText(/^Feature Not Enabled/)).toBeVisible()
  await office.clock.setFixedTime(Date.now())
  await office.getByRole('button', { name: 'Back' }).last().click()

  const [tutor, student] = await Promise.all([world.person('arjun.menon'), world.person('aarav.kapoor')])
  await openClassroom(tutor, /^Olympiad circle/)
  await open(tutor, 'Add Attendance')
  const aarav = tutor.getByRole('checkbox', { name: /^Aarav Kapoor/ })
  await aarav.click()
  await tutor.getByPlaceholder('Type here..').fill('Pigeonholes')

  // What was entered outlives a refusal and a slip of the finger.
  await world.control('POST', 'fail', { match: 'POST .*live-class/attendance', times: 1, status: 400 })
  await tutor.getByRole('button', { name: 'Mark Attendance' }).click()
  await expect(tutor.getByText('Something went wrong, Try again later')).toBeVisible()
  await tutor.getByRole('button', { name: 'Back' }).last().click()
  await tutor.getByRole('button', { name: 'Stay' }).click()
  // Still unchecked after the refusal and after 'Back' and 'Stay'. The planted failure was for one
  // request, so the next attempt goes through.
  await expect(aarav).not.toBeChecked()
  await tutor.getByRole('button', { name: 'Mark Attendance' }).click()

  const today = (page: Page) => page.getByText(/^Today , /).last()
  // The office opens its list before the tutor corrects anything, which makes it the older one
  // below.
  for (const page of [tutor, office]) await open(page, 'Attendance')
  await expect(today(office)).toBeVisible()
  await today(tutor).click()
  await expect(tutor.getByText('Pigeonholes').first()).toBeVisible()
  await tutor.getByRole('tab', { name: 'Absentees' }).click()
  // The absentees can be ticked once this switch is on.
  await tutor.getByRole('checkbox', { name: 'Edit' }).click()
  await tutor.getByRole('checkbox', { name: /Aarav Kapoor/ }).click()
  await tutor.getByRole('button', { name: 'Mark as Present' }).click()
  await expect(tutor.getByText('No Absentees')).toBeVisible()
  await expect(tutor.getByText('Edited By')).toBeVisible()
  // A colleague whose list is older would correct it once more, to other times.
  await today(office).click()
  await office.getByRole('tab', { name: 'Absentees' }).click()
  await expect(office.getByText('No Absentees')).toBeVisible()

  await openAsStudent(student, /^Olympiad circle/)
  await open(student, 'Attendance')
  await today(student).click()
  // Fits a text such as '09:05 AM - 10:05 AM (', with the dot standing for A or P.
  await expect(student.getByText(/^\d\d:\d\d .M - \d\d:\d\d .M \(/)).toBeVisible()
  await student.goBack()
  await student.getByRole('tab', { name: 'Monthly' }).click()
  // Either word will do. `last()` settles on one element, as an expectation on several matches
  // would fail.
  await expect(student.getByText('Absent').or(student.getByText('Present')).last()).toBeVisible()
})

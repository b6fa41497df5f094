import type { Page } from '@playwright/test'

/** Opens the tests of a classroom from a list that shows it. */
export async function openAssessments(page: Page, classroom: RegExp) {
  // Students are asked at times how the last class was.
  const asked = page.getByRole('button', { name: 'I am satisfied' })
  await page.addLocatorHandler(asked, () => asked.click())
  await page.getByRole('button', { name: classroom }).first().click()
  await page.getByRole('tab', { name: /Assessments/ }).click()
}

export async function openAsStudent(page: Page, classroom: RegExp) {
  await page.getByRole('button', { name: 'Courses and Classrooms' }).click()
  await page.getByRole('tab', { name: 'Classrooms' }).click()
  await openAssessments(page, classroom)
}

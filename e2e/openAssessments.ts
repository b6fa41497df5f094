import type { Page } from '@playwright/test'
import { openClassroom } from './app'

/** Opens the tests of a classroom from a list that shows it. */
export const openAssessments = (page: Page, classroom: RegExp) =>
  openClassroom(page, classroom, 'Assessments')

export async function openAsStudent(page: Page, classroom: RegExp) {
  await page.getByRole('button', { name: 'Courses and Classrooms' }).click()
  await page.getByRole('tab', { name: 'Classrooms' }).click()
  await openAssessments(page, classroom)
}

/*
 * Follows a section of a college from its creation to its deletion, with an office page that acts
 * and a colleague's page that mostly watches. The configuration is replaced before either page is
 * opened, and both then walk down to the same batch. From there each step of the office is checked
 * on the colleague's page as well, without a reload.
 */
import type { Page } from '@playwright/test'
import { expect, test, type World } from './app'

/** The institution divides its courses into programs, batches and sections. */
const asCollege = (world: World) =>
  world.control('POST', 'fail', {
    match: 'web/config',
    times: 99,
    status: 200,
    body: { enterpriseID: 'GREENRIDGE', features: { enableCollegeHierarchy: true } },
  })

/**
 * The last match is taken because pages beneath the current one can hold buttons of the same name.
 * The exact option counts for strings only; a regular expression decides for itself.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last()

/**
 * Returns only when "Section A" is visible, so callers start from a list that has loaded.
 */
async function openBatch(page: Page) {
  await page.getByRole('tab', { name: 'Programs' }).click()
  await button(page, 'B.Sc. Mathematics').click()
  await page.getByRole('tab', { name: 'Batches' }).last().click()
  await button(page, /^B.Sc. Mathematics 2026/).click()
  await page.getByRole('tab', { name: 'Classrooms' }).last().click()
  await expect(button(page, 'Section A')).toBeVisible()
}

test('a new section with its students and subjects is there for colleagues, until it is deleted', async ({
  world,
}) => {
  await asCollege(world)
  const [office, colleague] = await Promise.all([
    world.person('meera.krishnan'),
    world.person('daniel.fernandes'),
  ])
  for (const page of [office, colleague]) await openBatch(page)

  // Who may be its class teacher comes after everything else is filled in.
  await world.control('POST', 'fail', { match: 'GET .*batch/\\d+/staffs', delay: 4000 })
  await button(office, 'Create Classroom').click()
  await office.getByLabel('Name').fill('Evening section')
  await button(office, 'Select').click()
  for (const name of [/^Aditi Kulkarni/, /^Advait Reddy/])
    await office.getByRole('checkbox', { name }).click()
  await button(office, 'Continue').click()
  await expect(office.getByText('Selected Students (2)')).toBeVisible()
  // The exact name keeps this apart from "Create Classroom".
  await button(office, 'Create').click()
  await button(office, 'Navigate to Classroom').click()

  // The colleague opened the list before the section existed, so this click waits until the
  // section turns up there by itself.
  await button(colleague, 'Evening section').click()
  for (const page of [office, colleague]) await expect(page.getByText('Students : 2')).toBeVisible()
  await button(office, /^Aditi Kulkarni/).click()
  await button(office, 'Remove Student').click()
  await button(office, 'Continue').click()
  for (const page of [office, colleague]) await expect(page.getByText('Students : 1')).toBeVisible()

  for (const page of [office, colleague]) await page.getByRole('tab', { name: 'Courses' }).last().click()
  await button(office, 'Add Course').click()
  await office.getByRole('checkbox', { name: /^Calculus/ }).click()
  await button(office, 'Add').click()
  // The helper looks for the last "Add" afresh at each call, so two equal lines can press two
  // different buttons.
  await button(office, 'Add').click()
  for (const page of [office, colleague]) await expect(button(page, 'Linear Algebra')).toBeVisible()
  await expect(button(colleague, 'Calculus I')).toHaveCount(0)

  await button(office, 'More').click()
  await button(office, 'Delete Classroom').click()
  await button(office, 'Delete').click()
  // The first password is wrong on purpose. The question must stay open after it, as the field is
  // simply filled again and the same button pressed.
  await office.getByPlaceholder('Password').fill('sandbox2')
  await button(office, 'Continue').click()
  await expect(office.getByText('Incorrect password')).toBeVisible()
  await office.getByPlaceholder('Password').fill('sandbox1')
  await button(office, 'Continue').click()
  // The colleague still had the deleted section open and has to land in the list as well. Waiting
  // for "Section A" first makes sure that a list is there in which the other one is missing.
  for (const page of [office, colleague]) {
    await expect(button(page, 'Section A')).toBeVisible()
    await expect(button(page, 'Evening section')).toHaveCount(0)
  }
})

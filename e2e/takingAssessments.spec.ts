import type { Page } from '@playwright/test'
import { expect, openAsStudent, openClassroom, test } from './app'

test('answers that could not be sent arrive after a restart, are scored, and come back as a result', async ({
  world,
}) => {
  const [student, tutor] = await Promise.all([world.person('aarav.kapoor'), world.person('arjun.menon')])
  let tries = 0
  await student.route(/formulas-\w+\.js/, (route) => (tries++ ? route.continue() : route.abort()))
  await openAsStudent(student, /^10-A Mathematics/, 'Assessments')
  await student.getByRole('button', { name: 'Start Test' }).first().click()
  await expect(student.locator('math-span').first()).toBeVisible()
  expect(tries).toBe(2)
  const next = student.getByRole('button', { name: 'Next' })
  await next.click()
  await expect(student.getByText('Please select one option to go to next question.')).toBeVisible()
  await student.getByRole('button', { name: 'OK' }).click()
  for (const [at, option] of [1, 0, 1].entries()) {
    await expect(student.getByText(`Question ${at + 1} of 5`)).toBeVisible()
    await expect(student.getByRole('radio', { checked: true })).toHaveCount(0)
    await student.getByRole('radio').nth(option).click()
    // The second click must not answer the next question.
    await next.dblclick()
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
  const asked = student.waitForEvent('dialog')
  const reloaded = student.reload()
  expect((await asked).type()).toBe('beforeunload')
  await (await asked).accept()
  await reloaded
  await expect(student.getByText(/^Your unsaved answers .* have been submitted\.$/)).toBeVisible()

  await openClassroom(tutor, /^10-A Mathematics/, 'Assessments')
  await tutor.getByRole('button', { name: 'Participants : 1', exact: true }).click()
  await tutor.getByRole('button', { name: 'Evaluate' }).click()
  await expect(tutor.getByRole('button', { name: 'Open worksheet.pdf' })).toBeVisible()
  const submit = tutor.getByRole('button', { name: 'Submit' })
  await submit.click()
  await expect(tutor.getByText('Enter a valid score')).toBeVisible()
  await tutor.getByPlaceholder('0', { exact: true }).fill('6.5')
  await submit.click()
  await expect(tutor.getByText('Score : 16.5/17')).toBeVisible()

  await openAsStudent(student, /^10-A Mathematics/, 'Assessments')
  await student.getByRole('button', { name: 'View Result' }).first().click()
  await expect(student.getByText('Score : 6.5/7')).toBeVisible()
  // Colours alone tell nothing to those who hear the screen.
  await expect(student.getByText('Chosen, Right answer')).toHaveCount(4)
})

test('the marks of an offline test are entered at once and mended later', async ({ world }) => {
  const tutor = await world.person('arjun.menon')
  await openClassroom(tutor, /^10-A Mathematics/, 'Assessments')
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

test('a student who takes a test is let go when it is deleted', async ({ world }) => {
  const [student, tutor] = await Promise.all([world.person('aarav.kapoor'), world.person('arjun.menon')])
  await openAsStudent(student, /^10-A Mathematics/, 'Assessments')
  await student.getByRole('button', { name: 'Start Test' }).first().click()
  await student.getByRole('radio').first().click()
  await student.getByRole('button', { name: 'Next' }).click()
  await openClassroom(tutor, /^10-A Mathematics/, 'Assessments')
  await tutor.getByRole('button', { name: 'Delete Quadratic equations' }).click()
  await tutor.getByRole('button', { name: 'Delete', exact: true }).click()
  await expect(student.getByText('Assessment deleted')).toBeVisible()
  await expect(student.getByRole('button', { name: 'View Result' }).first()).toBeVisible()
  await expect(student.getByText('Quadratic equations')).toBeHidden()
})

test('a test that is left without a connection arrives later, and neither a second tab nor a second start ends it', async ({
  world,
}) => {
  const student = await world.person('aarav.kapoor')
  await openAsStudent(student, /^10-A Mathematics/, 'Assessments')
  const start = student.getByRole('button', { name: 'Start Test' }).first()
  await start.click()
  await student.getByRole('radio').nth(1).click()
  await student.getByRole('button', { name: 'Next' }).click()
  await expect(student.getByText('Question 2 of 5')).toBeVisible()

  const second = await student.context().newPage()
  await second.goto(world.address)
  await openAsStudent(second, /^10-A Mathematics/, 'Assessments')
  // Handed in there, a few answers would make all that is answered here void.
  await second.getByRole('button', { name: 'Start Test' }).first().click()
  await expect(second.getByText('You are taking this assessment in another window')).toBeVisible()
  const sent = () => world.control<unknown[]>('GET', 'requests', { match: 'participate' })
  expect(await sent()).toEqual([])
  await second.close()

  await student.getByRole('radio').nth(1).click()
  await student.keyboard.press('Escape')
  await expect(student.getByText("Don't leave")).toBeVisible()
  const other = (await student.getByRole('radio', { includeHidden: true }).first().boundingBox())!
  await student.touchscreen.tap(other.x + 10, other.y + 10)
  await expect(student.getByRole('radio').nth(1)).toBeChecked()

  await student.context().setOffline(true)
  await student.keyboard.press('Escape')
  await student.getByText('Submit and Leave').click()
  await expect(student.getByText('Network request failed')).toBeVisible()
  await start.click()
  await student.context().setOffline(false)
  await expect(student.getByText(/^Your unsaved answers .* have been submitted\.$/)).toBeVisible()
  await expect(student.getByText('Please wait for evaluation').first()).toBeVisible()
  expect(await sent()).toHaveLength(1)
})

test('an answer outlives the app, and nothing is answered once another device has handed in', async ({
  world,
}) => {
  const [here, elsewhere] = await Promise.all([world.person('aarav.kapoor'), world.person('aarav.kapoor')])
  const start = (page: Page) => page.getByRole('button', { name: 'Start Test' }).first()
  here.on('dialog', (dialog) => void dialog.accept())
  await openAsStudent(here, /^10-A Mathematics/, 'Assessments')
  await start(here).click()
  await here.getByRole('radio').nth(2).click()
  await expect(here.getByRole('radio').nth(2)).toBeChecked()
  await here.reload()
  await openAsStudent(here, /^10-A Mathematics/, 'Assessments')
  await start(here).click()
  await expect(here.getByRole('radio').nth(2)).toBeChecked()
  await here.reload()
  await openAsStudent(here, /^10-A Mathematics/, 'Assessments')
  await expect(start(here)).toBeVisible()

  await openAsStudent(elsewhere, /^10-A Mathematics/, 'Assessments')
  await start(elsewhere).click()
  await elsewhere.getByRole('radio').nth(1).click()
  await elsewhere.keyboard.press('Escape')
  await elsewhere.getByText('Submit and Leave').click()
  await expect(elsewhere.getByText('Score : 2 / 17')).toBeVisible()
  await start(here).click()
  await expect(here.getByText('Already participated')).toBeVisible()
  await expect(here.getByText('Score : 2 / 17')).toBeVisible()
})

test('what stands there when the time is up is handed in, also when nobody presses "OK"', async ({
  world,
}) => {
  const student = await world.person('aarav.kapoor')
  student.on('dialog', (dialog) => void dialog.accept())
  await openAsStudent(student, /^10-A Mathematics/, 'Assessments')
  await student.getByRole('button', { name: 'Start Test' }).first().click()
  await student.getByRole('radio').nth(1).click()
  await student.evaluate(() => {
    const now = performance.now.bind(performance)
    performance.now = () => now() + 40 * 60_000
  })
  await expect(student.getByText("Time's Up")).toBeVisible()
  await student.reload()
  await expect(student.getByText(/^Your unsaved answers .* have been submitted\.$/)).toBeVisible()
})

test('a student who may take a test again finds it open at once', async ({ world }) => {
  const [student, tutor] = await Promise.all([world.person('aarav.kapoor'), world.person('arjun.menon')])
  await openAsStudent(student, /^10-A Mathematics/, 'Assessments')
  await openClassroom(tutor, /^10-A Mathematics/, 'Assessments')
  await expect(student.getByRole('button', { name: 'Start Test' })).toHaveCount(1)
  await tutor.getByRole('button', { name: 'Participants : 22', exact: true }).click()
  await tutor.getByRole('button', { name: 'Allow to Resubmit' }).first().click()
  await tutor.getByRole('button', { name: /^Date/ }).last().click()
  const tomorrow = new Date(Date.now() + 86_400_000).toISOString().slice(0, 10)
  await tutor.locator('input[type=date]').fill(tomorrow)
  await tutor.getByRole('button', { name: 'Done' }).click()
  await tutor.getByRole('button', { name: 'Continue' }).click()
  await tutor.getByRole('button', { name: 'Continue' }).last().click()
  await expect(tutor.getByText('Not submitted')).toBeVisible()
  await expect(student.getByRole('button', { name: 'Start Test' })).toHaveCount(2)
})

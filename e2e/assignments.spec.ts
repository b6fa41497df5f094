/*
 * Follows an assignment from the tutor to the student and back, and then two cases in which a mark
 * meets something newer. The first test makes its own assignment and watches it from both sides at
 * once; the other two start from a worksheet that the sandbox already holds. What matters there is
 * the order: a form is opened and filled, the data changes behind it, and only then does the tutor
 * go on.
 */
import { expect, openAsStudent, openClassroom, test } from './app'

test('an assignment goes from the tutor to a student, back, and returns with a result', async ({ world }) => {
  const [tutor, student] = await Promise.all([world.person('arjun.menon'), world.person('aarav.kapoor')])
  await openClassroom(tutor, /^Olympiad circle/, 'Assignments')
  await openAsStudent(student, /^Olympiad circle/, 'Assignments')
  await expect(student.getByText('No Assignments')).toBeVisible()

  await tutor.getByRole('button', { name: 'Create Assignment' }).click()
  await tutor.getByPlaceholder('Assignment title').fill('Three puzzles')
  // More than one field may show '0'; the first takes the highest score. This 10 is why 11 is
  // refused below and 9.5 is accepted.
  await tutor.getByPlaceholder('0').first().fill('10')
  await tutor.getByRole('checkbox', { name: 'Grace Period' }).click()
  await tutor.getByRole('button', { name: 'Select', exact: true }).last().click()
  await tutor.getByText('Aarav Kapoor (').click()
  await tutor.getByRole('button', { name: 'Continue' }).click()
  // A ratio of 1 asks for the whole button within the window; one that is partly cut off would
  // fail.
  await expect(tutor.getByRole('button', { name: 'Remove Aarav Kapoor' })).toBeInViewport({ ratio: 1 })
  await tutor.getByRole('button', { name: 'Create', exact: true }).click()
  // The first 'Create' asks for a confirmation with a button of the same name, and `last()` takes
  // that one.
  await tutor.getByRole('button', { name: 'Create', exact: true }).last().click()

  await student.getByText('Three puzzles').click()
  const chooser = student.waitForEvent('filechooser')
  await student.getByRole('button', { name: 'Attach files' }).click()
  await (await chooser).setFiles('sandbox/seed/files/worksheet.pdf')
  await student.getByPlaceholder('Write something here..').fill('The third has two answers')
  await student.getByRole('button', { name: 'Submit' }).click()
  await student.getByRole('button', { name: 'Continue' }).click()
  await expect(student.getByText('Assignment Submitted')).toBeVisible()
  await expect(student.getByText('Attachment (1)')).toBeVisible()

  await tutor.getByText('Three puzzles').click()
  await tutor.getByRole('button', { name: 'Evaluate' }).click()
  await expect(tutor.getByText('The third has two answers').first()).toBeVisible()
  await tutor.getByRole('button', { name: 'Open worksheet.pdf' }).click()
  // The page count shows that the file itself was opened and read, not just listed by its name.
  await expect(tutor.getByRole('button', { name: 'Page 1 of 2' })).toBeVisible()
  await tutor.goBack()
  await tutor.getByLabel('Enter Score').fill('11')
  await tutor.getByRole('button', { name: 'Submit' }).click()
  await expect(tutor.getByText('Enter a valid score')).toBeVisible()
  await tutor.getByLabel('Enter Score').fill('9.5')
  await tutor.getByRole('button', { name: 'Submit' }).click()
  await tutor.getByRole('button', { name: 'Submit' }).last().click()
  await expect(tutor.getByText('Score: 9.5/10')).toBeVisible()
  // The two sides space the score differently, 'Score:' for the tutor and 'Score :' for the
  // student, so one text can't serve for both.
  await expect(student.getByText('Score : 9.5/10')).toBeVisible()
})

test('a result that a colleague has entered meanwhile is read before it is written over', async ({
  world,
}) => {
  const [tutor, colleague] = await Promise.all([world.person('arjun.menon'), world.person('arjun.menon')])
  for (const page of [tutor, colleague]) {
    await openClassroom(page, /^10-A Mathematics/, 'Assignments')
    await page.getByText('Worksheet 7: factoring').click()
    // Both windows must take the same student's work, or the two results would never meet.
    await page.getByRole('button', { name: 'Evaluate' }).first().click()
  }
  // Typed but not submitted: this 9 has to outlive the colleague's result.
  await tutor.getByLabel('Enter Score').fill('9')
  await colleague.getByLabel('Enter Score').fill('5')
  await colleague.getByPlaceholder('Write something here..').fill('Check the signs')
  await colleague.getByRole('button', { name: 'Submit' }).click()
  await colleague.getByRole('button', { name: 'Submit' }).last().click()
  // The saved 5 takes the place of the open form, so the tutor sees it before writing over it.
  // 'Edit' then joins the two field by field: the score keeps the tutor's own 9, while the remark,
  // which the tutor hadn't touched, comes from the colleague.
  await expect(tutor.getByText('Score : 5/12')).toBeVisible()
  await tutor.getByRole('button', { name: 'Edit' }).click()
  await expect(tutor.getByLabel('Enter Score')).toHaveValue('9')
  await expect(tutor.getByPlaceholder('Write something here..')).toHaveValue('Check the signs')
})

test('a mark goes only to the work that its tutor has seen', async ({ world }) => {
  const tutor = await world.person('arjun.menon')
  await openClassroom(tutor, /^10-A Mathematics/, 'Assignments')
  await tutor.getByText('Worksheet 7: factoring').click()
  await tutor.getByRole('button', { name: 'Evaluate' }).first().click()
  await tutor.getByLabel('Enter Score').fill('9')
  // No event has told of what the students have handed in since.
  const address = 'classroom-service/v1/assignments/40001/students/0/1000'
  const { body } = await world.ask<{ body: { submission?: object }[] }>('arjun.menon', address)
  // Each entry stays as it is but for a hand-in time in 2030, later than the one that the open
  // form was filled from.
  const newer = body.map((one) => ({
    ...one,
    submission: { ...one.submission, time: '2030-01-01T10:00:00' },
  }))
  // Planted only now, since the form had to load the real list first. The outer `body` is the
  // answer that the sandbox gives; the inner one is the key under which the list lies in it, as in
  // `ask` above.
  await world.control('POST', 'fail', { match: 'GET .*/students/0/1000', status: 200, body: { body: newer } })
  await tutor.getByRole('button', { name: 'Submit' }).click()
  await tutor.getByRole('button', { name: 'Submit' }).last().click()
  await expect(tutor.getByText(/may submit this assignment again$/)).toBeVisible()
  // The message alone wouldn't prove that the mark stayed here; the log shows that no request to
  // evaluate went out.
  expect(await world.control('GET', 'requests', { match: 'PUT .*evaluate' })).toEqual([])
})

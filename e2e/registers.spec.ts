/*
 * Walks through the office's forms for admitting students and finding tutors, with answers that
 * are slowed, refused or replaced through `world.control`. Such an answer has to be arranged
 * before the step that asks for it. Most of the checks concern what happens when an answer arrives
 * after the user has moved on, or when the person in the form turns out to be another. The helpers
 * at the top find buttons by name, and each test adds small ones for its own lists and searches.
 */
import type { Page } from '@playwright/test'
import { expect, test } from './app'

/**
 * Of several matches the last in the document is taken, such as the one in a sheet that lies over
 * the page. `exact` has no effect on a regular expression, so /^Country/ also matches a name that
 * goes on after that word.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last()

async function openFromMenu(page: Page, entry: string) {
  await button(page, 'Menu').click()
  await button(page, entry).click()
}

test('a student whom the platform knows is admitted to a course', async ({ world }) => {
  const [office, student] = await Promise.all([world.person('meera.krishnan'), world.person('ishaan.verma')])
  await openFromMenu(office, 'Manage Students')
  // His number keeps its country, however late the list of them comes.
  await world.control('POST', 'fail', { match: 'GET .*country-code', delay: 20_000 })
  await button(office, 'Add Student').click()
  await button(office, 'Next').click()
  await expect(office.getByText('First name required')).toBeVisible()

  for (const [field, text] of Object.entries({ First: 'I', Last: 'V' }))
    await office.getByLabel(`${field} Name *`).fill(text)
  // On a small phone what is wrong may lie out of sight.
  const { width, height } = office.viewportSize()!
  // At a height of 500 the email field and the course section do not fit on the screen together,
  // so scrolling to the one hides the error at the other. That it is hidden is checked before the
  // press; otherwise finding it in view afterwards would prove nothing.
  await office.setViewportSize({ width, height: 500 })
  await office.getByLabel('Email *').fill('ishaan@greenridge')
  await office.getByText('Course Details').scrollIntoViewIfNeeded()
  await expect(office.getByText('Enter a valid email')).not.toBeInViewport()
  await button(office, 'Next').click()
  await expect(office.getByText('Enter a valid email')).toBeInViewport()
  await office.setViewportSize({ width, height })

  // The check that goes with the typing fails: the one that goes with the press tells who it is.
  await world.control('POST', 'fail', { match: 'GET .*users/email', status: 500 })
  // Listening starts before the typing, because a quick answer could otherwise be over before
  // anybody waits for it.
  const isChecked = office.waitForResponse(/users\/email/)
  await office.getByLabel('Email *').fill('ishaan.verma@greenridge.example')
  // The press has to come after the failed check, so that it is the press that finds the user.
  await isChecked
  await button(office, 'Next').click()
  await button(office, 'Select this user').click()
  await expect(office.getByLabel('First Name *')).toHaveValue('Ishaan')
  await button(office, 'Next').click()

  // He has no address yet.
  await button(office, /^Country/).click()
  await button(office, 'India').click()
  await button(office, /^State/).click()
  await button(office, 'Karnataka').click()
  await button(office, /^Town/).click()
  await office
    .getByLabel(/search/i)
    .last()
    .fill('Hampi')
  // The town is added by the name that was searched for, instead of being picked from the list.
  await button(office, "Add 'Hampi'").click()
  await office.getByLabel('Local Address').fill('3 Temple Street')
  await office.getByLabel('Post code').fill('583239')
  await button(office, 'Next').click()

  // The list is matched by the start of its name, because the name goes on with the current
  // choice. That way the same helper works for a second choice.
  const choose = async (course: string) => {
    await office.getByRole('combobox', { name: /^Select Course/ }).click()
    await office.getByRole('radio', { name: course }).click()
  }
  await choose('French for Beginners')
  await expect(office.getByText('User is already a member of this course')).toBeVisible()
  await choose('Robotics Club')
  // Waits until the objection to the first course is gone, so that saving concerns the second one.
  await expect(office.getByText('already a member')).toHaveCount(0)
  await button(office, 'Save').click()
  await button(office, 'Continue').click()
  await expect(office.getByText('Student added successfully')).toBeVisible()

  // This page has been open since the start of the test and is not reloaded, so the new course has
  // to reach it by itself.
  await student.getByRole('button', { name: 'Courses and Classrooms' }).click()
  await expect(student.getByRole('button', { name: /^Robotics Club/ }).first()).toBeVisible()

  // Whoever admits him again gets the address that he has by now, however slow the answer is.
  await world.control('POST', 'fail', { match: 'GET .*student/email', delay: 1500 })
  await button(office, 'Add Student').click()
  await office.getByLabel('Email *').fill('ishaan.verma@greenridge.example')
  await button(office, 'Select this user').click()
  // Pressed without waiting for the delayed answer. The address may therefore be filled in when
  // its step is already showing, and the check below retries until it is.
  await button(office, 'Next').click()
  await expect(office.getByLabel('Local Address')).toHaveValue('3 Temple Street')
})

test('an address belongs to its student, and a price to its package', async ({ world }) => {
  const office = await world.person('meera.krishnan')
  // Despite the name of the command, this arranges a successful answer. It holds for 99 requests,
  // since the form may ask the same thing repeatedly.
  const answer = (match: string, body: object) =>
    world.control('POST', 'fail', { match, times: 99, status: 200, body })
  const lookup = 'user-service/v1/enterprise/GREENRIDGE/student/email/aarav.kapoor@greenridge.example'
  // The real details have to be read before the answer for the same path is replaced. All of them
  // are kept but the phone: an undefined value is left out of JSON, so the student seems to have
  // no number and one can be typed later.
  const { generalDetails } = await world.ask<{ generalDetails: object }>('meera.krishnan', lookup)
  await answer('GET .*course/403/subscriber', { courseMember: false })
  await answer('GET .*student/email/aarav', { generalDetails: { ...generalDetails, phone: undefined } })

  const choose = async (list: RegExp, name: string) => {
    await office.getByRole('combobox', { name: list }).click()
    await office.getByRole('radio', { name }).click()
  }

  await openFromMenu(office, 'Manage Students')
  await button(office, 'Add Student').click()
  await office.getByLabel('Email *').fill('aarav.kapoor@greenridge.example')
  await button(office, 'Select this user').click()
  await button(office, 'Next').click()
  await expect(office.getByLabel('Local Address')).toHaveValue('19 Museum Road')
  await button(office, 'Next').click()
  await choose(/^Select Course/, '7th Grade Foundation')
  await button(office, 'General Details').click()
  // This number belongs to another student. Selecting that user changes whom the form is about,
  // after address and course were already filled in for the first one.
  await office.getByLabel('Phone', { exact: true }).fill('5550000109')
  await button(office, 'Select this user').click()
  // The way leads over the address, which is another one now.
  await button(office, 'Course Details').click()
  await expect(office.getByLabel('Local Address')).toHaveValue('20 Garden Lane')
  await button(office, 'Next').click()
  // So is the course: fees that were left out were left out for somebody else.
  await expect(office.getByRole('combobox', { name: 'Select Course, Select' })).toBeVisible()
  await choose(/^Select Course/, '7th Grade Foundation')
  // The comma keeps the course list out: its name begins with "Select Course", the one of the
  // packages with "Select, ".
  await choose(/^Select, /, 'Large')
  await office.getByLabel('Number of Months').fill('6')
  // The months stay at 6 while the package changes: Small has to show 600 and Large 1200. Going
  // back to Large shows that the price follows the choice both ways, rather than staying at what
  // was worked out first.
  await choose(/^Select, /, 'Small')
  await expect(office.getByText('₹ 600')).toBeVisible()
  await choose(/^Select, /, 'Large')
  await expect(office.getByText('₹ 1200')).toBeVisible()

  // A number may turn out to be somebody's only after the press, and out of sight.
  await button(office, 'Reset').click()
  await button(office, 'Continue').click()
  for (const name of ['First Name *', 'Last Name *']) await office.getByLabel(name).fill('Tara')
  await office.getByLabel('Email *').fill('tara@greenridge.example')
  await office.setViewportSize({ width: 667, height: 375 })
  // Twice, so that a check made while typing and one made by the press can both be slow. The press
  // then comes before it is known whose number this is.
  await world.control('POST', 'fail', { match: 'GET .*phone', delay: 1200, times: 2 })
  await office.getByLabel('Phone', { exact: true }).fill('5550000109')
  await office.getByText('Course Details').scrollIntoViewIfNeeded()
  await button(office, 'Next').click()
  await expect(office.getByText(/^Phone number already exist/)).toBeInViewport()
})

test('a tutor is found by number, and struck off the register', async ({ world }) => {
  const office = await world.person('daniel.fernandes')
  // The first search is made with no dates given and has to ask for them.
  await openFromMenu(office, 'Tutor Register')
  await button(office, 'Search').click()
  await expect(office.getByText('Select start date and end date')).toBeVisible()
  await office.getByRole('radio', { name: 'Reg. No.' }).click()
  const search = async (number: string) => {
    await office.getByLabel('Enter register number').fill(number)
    await button(office, 'Search').click()
  }
  await search('TR-1')
  await expect(office.getByText("No tutor found with register number 'TR-1'")).toBeVisible()
  // A refusal that comes after the next search says nothing about that.
  await world.control('POST', 'fail', {
    match: 'GET .*TR-2',
    status: 400,
    body: { message: 'Bad Request' },
    delay: 1500,
  })
  // The `$` ties this to the request for TR-2 itself, and listening starts before the search that
  // causes it. TR-121 matches neither this pattern nor the refusal arranged above.
  const isRefused = office.waitForResponse(/TR-2$/)
  await search('TR-2')
  // Typed and sent while the answer for TR-2 is still held back for 1.5 seconds, so the older
  // answer arrives last.
  await office.getByLabel('Enter register number').fill('TR-121')
  await office.keyboard.press('Enter')
  await isRefused
  // A count of 0 is true at once, even before a late message is drawn. The page gets 300 ms after
  // the refusal to show one, so that the checks below mean something.
  await office.waitForTimeout(300)
  await expect(office.getByText('TR-104')).toHaveCount(0)
  await expect(office.getByText(/^No tutor found/)).toHaveCount(0)
  await button(office, /Grace Lobo/).click()
  await button(office, 'Delete Register').click()
  await button(office, 'Delete').click()
  // Deleting takes a confirmation and then the password; the tutor is not gone before both.
  await office.getByPlaceholder('Password').fill('sandbox1')
  await button(office, 'Continue').click()
  await expect(office.getByText('Deleted Successfully!')).toBeVisible()
  await expect(office.getByText('No Data Found')).toBeVisible()
})

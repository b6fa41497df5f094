/*
 * Creates and edits courses, mostly with two colleagues who have the same form open. In those
 * tests both pages wait for a known value before anything is typed, so each starts from the same
 * stored course. One saves first, the other must take over that change without losing its own, and
 * then saves as well. The result is read from the first page or from the server, where a stale
 * form would have left old values.
 */
import { expect, test } from './app'

test('staff create a course, which its price keeps in the list, and a classroom in it', async ({ world }) => {
  const office = await world.person('meera.krishnan')
  await office.getByRole('tab', { name: 'Courses' }).click()
  await office.getByRole('button', { name: 'Create Course' }).click()
  await office.getByLabel('Name', { exact: true }).fill('Astronomy for All')
  await office.getByPlaceholder('Write something about this course').fill('The *whole* sky.')
  // The form is sent several times with something missing, and each time it names the next thing
  // to put right: language, then fee, then limit.
  await office.getByRole('button', { name: 'Create', exact: true }).click()
  await expect(office.getByText('Enter your teaching language')).toBeVisible()
  await office.getByLabel('Language', { exact: true }).fill('English')
  await office.getByRole('button', { name: 'Create', exact: true }).click()
  await expect(office.getByText('Enter a valid course fee')).toBeVisible()
  await office.getByPlaceholder('Enter fee amount').fill('1200')
  const limit = office.getByRole('checkbox', { name: 'Limit Number of Students' })
  // Ticked without a number, which is what the form must complain about.
  await limit.click()
  // Moves the focus, and with it the view, away from the limit. The message then has to be
  // scrolled fully into sight, as a ratio of 1 demands.
  await office.getByPlaceholder('Enter fee amount').focus()
  await office.getByRole('button', { name: 'Create', exact: true }).click()
  await expect(office.getByText('Enter a valid number')).toBeInViewport({ ratio: 1 })
  // The second click unticks the limit, and with it goes the need for a number.
  await limit.click()
  await office.getByRole('button', { name: 'Create', exact: true }).click()
  await expect(office.getByText('Course Created Successfully!')).toBeVisible()
  await office.getByRole('button', { name: 'Navigate to Course', exact: true }).click()

  await office.getByRole('tab', { name: 'Classrooms' }).click()
  await office.getByRole('button', { name: /Create Classroom/ }).click()
  await office.getByLabel('Name', { exact: true }).fill('Stars, Mondays')
  await office.getByRole('button', { name: 'Create', exact: true }).click()
  await expect(office.getByRole('button', { name: /Stars, Mondays/ })).toBeVisible()
})

test('a draft that could not be loaded opens at the next press', async ({ world }) => {
  const office = await world.person('meera.krishnan')
  await office.getByRole('tab', { name: 'Drafts' }).click()
  // Only the first request fails. The second press goes through, provided the page asks again and
  // does not hold on to the failure.
  await world.control('POST', 'fail', { match: 'GET .*/451/draft', times: 1, status: 500 })
  const edit = office.getByRole('button', { name: 'Edit Course' }).last()
  await edit.click()
  await expect(office.getByText('Made to fail')).toBeVisible()
  await edit.click()
  await expect(office.getByLabel('Name', { exact: true })).toHaveValue('Astronomy Nights')
})

test('a fee that a colleague has raised meanwhile stays when the rest of the course is changed', async ({
  world,
}) => {
  const staff = ['daniel.fernandes', 'meera.krishnan']
  const [first, second] = await Promise.all(
    staff.map(async (name) => {
      const one = await world.person(name, '/#/course/405')
      await one.getByRole('heading', { name: 'French for Beginners' }).click()
      await one.getByRole('button', { name: 'Edit Info' }).click()
      // Both forms must have loaded the old fee before the first is changed, or the second might
      // simply open with the new one.
      await expect(one.getByPlaceholder('Enter fee amount')).toHaveValue('3200')
      return one
    }),
  )
  await first!.getByPlaceholder('Enter fee amount').fill('4400')
  await first!.getByRole('button', { name: 'Save', exact: true }).click()
  await expect(second!.getByPlaceholder('Enter fee amount')).toHaveValue('4400')
  await second!.getByPlaceholder('Write something about this course').fill('Bonjour!')
  await second!.getByRole('button', { name: 'Save', exact: true }).click()
  // The new description shows that the second save has arrived, so the fee is looked at after it.
  // Had that save carried the old 3200, it would be seen on the next line.
  await expect(first!.getByText('Bonjour!')).toBeVisible()
  await expect(first!.getByText('₹ 4400')).toBeVisible()
})

test('two colleagues change the fees of one course, and both changes are kept', async ({ world }) => {
  const [first, second] = await Promise.all(
    ['daniel.fernandes', 'meera.krishnan'].map(async (name) => {
      const one = await world.person(name, '/#/course/410')
      await one.getByRole('heading', { name: 'Carnatic Vocal Music' }).click()
      await one.getByRole('button', { name: 'Edit Info' }).click()
      await expect(one.getByPlaceholder('Enter category name')).toHaveCount(2)
      return one
    }),
  )
  // Counts from zero: fields 1 and 2 are the two further categories, and field 0 is left alone.
  const fee = (page: typeof first, at: number) => page!.getByPlaceholder('Enter fee amount').nth(at)
  // Leaves the cursor behind the 65. The 0 typed later goes to whatever has the focus and makes
  // 650 only if the first colleague's save has not disturbed this field.
  await fee(second, 2).fill('65')
  await fee(first, 1).fill('950')
  await first!.getByRole('button', { name: 'Save', exact: true }).click()
  await expect(fee(second, 1)).toHaveValue('950')
  // Nobody loses the field in which they type.
  await second!.keyboard.type('0')
  await expect(fee(second, 2)).toHaveValue('650')
  // Going back asks about the unsaved changes, and Cancel must return to the form with both fees
  // still in it.
  await second!.goBack()
  await second!.getByRole('button', { name: 'Cancel' }).click()
  await second!.getByRole('button', { name: 'Save', exact: true }).click()
  const stored = () => world.ask('meera.krishnan', 'classroom-service/v1/course/410')
  // Asks the server again until the answer fits. An array has to match in length as well, so a
  // lost or doubled category would fail too.
  await expect.poll(stored).toMatchObject({ otherFeeCategories: [{ fee: 950 }, { fee: 650 }] })
})

test('a price in another currency is sent as it was typed, whatever is chosen or changed beside it', async ({
  world,
}) => {
  const [first, second] = await Promise.all(
    ['daniel.fernandes', 'meera.krishnan'].map(async (name) => {
      const one = await world.person(name, '/#/course/402')
      await one.getByRole('heading', { name: '10th Grade Science' }).click()
      await one.getByRole('button', { name: 'Edit Info' }).click()
      await expect(one.getByPlaceholder('Enter discount')).toHaveValue('12.5')
      return one
    }),
  )
  await first!.getByRole('button', { name: 'View price in other currencies' }).click()
  // Leaves out fields inside an inert part of the page, which cannot be used while something lies
  // on top of them.
  await first!.locator('[placeholder="0"]:not([inert] *)').first().fill('310')
  await first!.getByRole('button', { name: 'Continue' }).click()
  // Choosing a currency after the price was typed must not wipe out that price.
  await first!.getByRole('combobox', { name: /^Currency/ }).click()
  await first!.getByRole('radio', { name: 'INR' }).click()
  await second!.getByPlaceholder('Enter discount').fill('20')
  await second!.getByRole('button', { name: 'Save', exact: true }).click()
  // The discount goes from 12.5 to 20 in a form with unsaved prices. Saving before it has arrived
  // could send the old one.
  await expect(first!.getByPlaceholder('Enter discount')).toHaveValue('20')
  await first!.getByRole('button', { name: 'Save', exact: true }).click()
  const stored = () => world.ask('meera.krishnan', 'classroom-service/v1/course/402')
  // Only the 310 was typed in this test; the 1100 has to come through untouched.
  const prices = { USD: { amount: 310 }, AED: { amount: 1100 } }
  await expect.poll(stored).toMatchObject({ priceOtherRegion: prices, feeDiscount: { discount: 20 } })
})

import type { Page } from '@playwright/test'
import { expect, test } from './app'

/** Begins an address in Karnataka, up to the list of its towns. */
async function addAddress(page: Page) {
  const button = (name: string | RegExp) => page.getByRole('button', { name }).last()
  await button('Add Address').click()
  await button(/^Country/).click()
  await page.getByText('India', { exact: true }).last().click()
  await button(/^State/).click()
  await page.getByText('Karnataka').last().click()
  await button(/^Town/).click()
}

test('a student records an address in a new town, and keeps a phone number that could not be deleted', async ({
  world,
}) => {
  const page = await world.person('ishaan.verma')
  const button = (name: string | RegExp) => page.getByRole('button', { name }).last()
  await addAddress(page)
  await page.getByPlaceholder('Search').last().fill('Belur')
  await page.getByText("Add 'Belur'").click()
  await page.getByPlaceholder('Enter street name').fill('4 Temple Street')
  await button('Save').click()
  await expect(page.getByText('Enter your post code')).toBeVisible()
  await page.getByPlaceholder('Enter post code').fill('573115')
  await world.control('POST', 'fail', { match: 'PUT .*permanent-address', status: 500, delay: 1500 })
  await button('Save').click()
  // What is typed beneath the spinner would be lost without a word.
  await expect(page.getByLabel('Please wait')).toBeVisible()
  await page.getByPlaceholder('Enter post code').focus()
  await page.keyboard.type('9')
  await expect(page.getByText('Something went wrong, Try again later')).toBeVisible()
  await expect(page.getByPlaceholder('Enter post code')).toHaveValue('573115')
  await button('Save').click()
  await expect(page.getByText('Address Required')).toHaveCount(0)
  expect(await world.control('GET', 'requests', { match: 'POST .*/town$' })).toHaveLength(1)

  await page.getByText('Contact Details').click()
  await expect(page.getByText(/4 Temple Street, Belur, Karnataka, 573115/)).toBeVisible()
  await button('Add Phone').click()
  await page.getByPlaceholder('Phone Number').fill('9876543210')
  await button('Save').click()
  const phone = page.getByText('+919876543210')
  await expect(phone).toBeVisible()
  await world.control('POST', 'fail', { match: 'DELETE .*contact-phone', status: 403 })
  await button('Delete +91 9876543210').click()
  await button('Delete').click()
  await expect(page.getByText('Something went wrong, Try again later')).toBeVisible()
  await expect(phone).toBeVisible()
})

test('a tutor notes something about a student, who reads only what is meant for students', async ({
  world,
}) => {
  const tutor = await world.person('arjun.menon', '/#/user/108')
  const button = (name: string) => tutor.getByRole('button', { name, exact: true }).last()
  await tutor.getByText('Notes', { exact: true }).last().click()
  await expect(tutor.getByText('Glasses', { exact: true })).toBeVisible()
  await button('Add Note').click()
  await tutor.getByPlaceholder('Enter title').fill('Swimming')
  await tutor.getByPlaceholder('Write something here..').fill('Won the relay.')
  await world.control('POST', 'fail', { match: 'POST .*notes', delay: 1000 })
  await button('Submit').click()
  await button('Continue').click()
  // Whoever could leave now would write it again.
  await tutor.goBack()
  await expect(tutor.getByPlaceholder('Enter title')).toBeVisible()
  await expect(tutor.getByText('Glasses', { exact: true })).toBeVisible()
  await expect(tutor.getByText('Won the relay.').first()).toBeVisible()

  const student = await world.person('aarav.kapoor')
  await student.getByText('Notes', { exact: true }).last().click()
  await expect(student.getByText('Won the relay.').first()).toBeVisible()
  await expect(student.getByText('Glasses', { exact: true })).toHaveCount(0)
})

test('a student adds an education at a school that nobody knows yet', async ({ world }) => {
  const page = await world.person('ishaan.verma')
  const button = (name: string | RegExp) => page.getByRole('button', { name }).last()
  const pickNew = async (field: RegExp, name: string) => {
    await button(field).click()
    await page.getByPlaceholder('Search').last().fill(name)
    await page.getByText(`Add '${name}'`).click()
  }
  await page.getByText('Education', { exact: true }).last().click()
  await button('Add Education').click()
  await pickNew(/^School/, 'Riverside School')
  await pickNew(/^Course/, 'Pottery')
  await pickNew(/^Board/, 'State Board')
  await button(/^From/).click()
  await page.getByLabel('Date', { exact: true }).fill('2999-06-01')
  await button('Done').click()
  await expect(page.getByRole('alert')).toBeVisible()
  await page.getByLabel('Date', { exact: true }).fill('2020-06-01')
  await button('Done').click()
  await expect(button(/^From/)).toContainText('01 Jun 2020')
  await page.getByText("I'm currently studying here.").click()
  await button('Save').click()
  await page.goBack()
  await button('Continue editing').click()
  await button(/^Country/).click()
  await page.getByText('India', { exact: true }).last().click()
  await button(/^State/).click()
  await page.getByText('Karnataka').last().click()
  await pickNew(/^Town/, 'Belur')
  await button('Save').click()
  await expect(page.getByText('Riverside School')).toBeVisible()
})

test('a new address stays when the older answer comes after it', async ({ world }) => {
  await world.control('POST', 'fail', {
    match: 'GET .*110.*about/address',
    status: 200,
    body: { permanentAddress: null, isOld: true },
    delay: 6000,
  })
  const page = await world.person('ishaan.verma')
  const isOldThere = page.waitForResponse(
    async (reply) => reply.url().endsWith('about/address') && (await reply.json()).isOld,
  )
  const button = (name: string | RegExp) => page.getByRole('button', { name }).last()
  await button('Contact Details').click()
  await addAddress(page)
  await page.getByPlaceholder('Search').last().fill('Bengaluru')
  await page.getByText('Bengaluru', { exact: true }).last().click()
  await page.getByPlaceholder('Enter street name').fill('7 New Road')
  await page.getByPlaceholder('Enter post code').fill('560001')
  await button('Save').click()
  await expect(page.getByText(/^7 New Road/)).toBeVisible()
  await isOldThere
  await page.waitForTimeout(300)
  await expect(page.getByText(/^7 New Road/)).toBeVisible()
})

test('an address that was changed on one device is the newest on the other, too', async ({ world }) => {
  const [phone, laptop] = await Promise.all([world.person('aarav.kapoor'), world.person('aarav.kapoor')])
  const button = (page: typeof phone, name: string) => page.getByRole('button', { name, exact: true }).last()
  // It has asked at its start.
  await expect(button(phone, 'Contact Details')).toBeVisible()
  await phone.waitForLoadState('networkidle')
  await button(laptop, 'Contact Details').click()
  await button(laptop, 'Edit Address').click()
  await laptop.getByPlaceholder('Enter street name').fill('88 New Lane')
  await button(laptop, 'Save').click()
  await expect(laptop.getByText(/^88 New Lane/)).toBeVisible()

  await button(phone, 'Contact Details').click()
  await expect(phone.getByText(/^88 New Lane/)).toBeVisible()
  await button(phone, 'Edit Address').click()
  await phone.getByPlaceholder('Enter post code').fill('560002')
  await button(phone, 'Save').click()
  await expect(phone.getByText(/^88 New Lane.*560002/)).toBeVisible()
})

import { expect, test } from './app'

test('a course is paid at the order gateway with a coupon, and entered', async ({ world }) => {
  const student = await world.person('sara.thomas')
  await student.getByRole('button', { name: 'Courses and Classrooms' }).click()
  await student.getByRole('tab', { name: 'Courses' }).click()
  await student.getByRole('button', { name: 'Join Course' }).click()
  await student.getByPlaceholder('Enter course link or code here').fill('401')
  await student.getByRole('button', { name: 'Join', exact: true }).click()
  await student.getByRole('button', { name: 'Pay and Join' }).click()
  await student.getByRole('button', { name: 'Apply Coupon Code' }).click()
  await student.getByPlaceholder('Coupon code').fill('SIBLING500')
  await student.getByRole('button', { name: 'Apply', exact: true }).click()
  await expect(student.getByText('You Save ₹ 500.00')).toBeVisible()
  await expect(student.getByText('₹ 2040.00/-')).toBeVisible()

  await student.getByRole('button', { name: 'Pay Now' }).click()
  await student.getByRole('button', { name: 'Cancel payment' }).click()
  await expect(student.getByText('Something went wrong. Try again later')).toBeVisible()
  await student.getByRole('button', { name: 'Pay and Join' }).click()
  await student.getByRole('button', { name: 'Pay Now' }).click()
  await student.getByRole('button', { name: 'Pay', exact: true }).click()
  await expect(student.getByRole('tab', { name: 'Classrooms' })).toBeVisible()
})

test('a card pays for a course once it is accepted', async ({ world }) => {
  const student = await world.person('sara.thomas')
  await student.getByRole('button', { name: 'Explore new Courses' }).click()
  await student.getByRole('button', { name: /French for Beginners/ }).click()
  await student.getByRole('button', { name: 'Pay and Join' }).click()
  await student.getByRole('button', { name: 'Pay Now' }).click()
  await student.getByPlaceholder('Phone').fill('+919845012345')
  const number = student.getByLabel('Card number')
  await number.fill('4000 0000 0000 0002')
  await student.getByLabel('Expiry').fill('12/30')
  await student.getByLabel('CVC').fill('123')
  await student.getByRole('button', { name: 'PROCEED' }).click()
  await expect(student.getByText('Your card was declined.')).toBeVisible()
  await number.fill('4242 4242 4242 4242')
  await student.getByRole('button', { name: 'PROCEED' }).click()
  await expect(student.getByRole('tab', { name: 'Classrooms' })).toBeVisible()
})

test('modules that a card has paid for are open, and not for sale any more', async ({ world }) => {
  const student = await world.person('anaya.kapoor')
  await student.getByRole('button', { name: 'Courses and Classrooms' }).click()
  await student
    .getByRole('button', { name: /^Python from Scratch/ })
    .first()
    .click()
  await student.getByRole('button', { name: 'Buy Now' }).first().click()
  await world.control('POST', 'fail', {
    match: 'fee/calculate',
    times: 2,
    status: 200,
    body: { gateway: 'STRIPE', currency: 'INR', total: 1200, amount: 1200 },
  })
  await student.getByRole('button', { name: 'Continue' }).click()
  await student.getByRole('button', { name: 'Pay Now' }).click()
  await student.getByLabel('Card number').fill('4242 4242 4242 4242')
  await student.getByLabel('Expiry').fill('12/30')
  await student.getByLabel('CVC').fill('123')
  await student.getByRole('button', { name: 'PROCEED' }).click()
  await expect(student.getByText('Lists and loops')).toBeVisible()
  await expect(student.getByRole('button', { name: 'Buy Now' })).toHaveCount(0)
  await expect(student.getByRole('button', { name: 'PROCEED' })).toHaveCount(0)
})

test('an invoice is paid once, by the second card after the first was declined', async ({ world }) => {
  const payer = await world.person('rohan.kapoor')
  await payer.getByRole('button', { name: 'Payments' }).click()
  await payer.getByRole('button', { name: /^Subscriptions/ }).click()
  await payer.getByRole('button', { name: 'View Invoices' }).click()
  await payer.getByRole('button', { name: 'Pay Now' }).click()
  await payer.getByRole('button', { name: 'Change' }).click()
  await payer.getByRole('button', { name: 'Add New Card' }).click()
  const number = payer.getByLabel('Card number')
  await number.fill('4000 0000 0000 0002')
  await payer.getByLabel('Expiry').fill('12/30')
  await payer.getByLabel('CVC').fill('123')
  await payer.getByPlaceholder('Enter the name on your card').fill('Rohan Kapoor')
  await payer.getByPlaceholder('name@example.com').fill('rohan.kapoor@greenridge.example')
  await payer.getByPlaceholder('Phone').fill('+919845012345')
  await payer.getByRole('button', { name: 'Subscribe' }).click()
  await expect(payer.getByText('Your card was declined.')).toBeVisible()
  await payer.getByRole('button', { name: 'Close' }).click()

  await number.fill('5555 5555 5555 4444')
  await payer.getByRole('button', { name: 'Subscribe' }).click()
  await expect(payer.getByText('Paid successfully')).toBeVisible()
  const paying = await world.control<{ query: string }[]>('GET', 'requests', { match: 'invoice/[^/]*/pay' })
  expect(paying).toHaveLength(1)
  expect(paying[0]!.query).toContain('pm_4444')
})

test('a fee that is being recorded is not recorded again from a page that is opened anew', async ({
  world,
}) => {
  const staff = await world.person('daniel.fernandes', '/#/course/401')
  await staff.getByRole('tab', { name: 'Students' }).click()
  await staff.getByRole('button', { name: /Aarav Kapoor/ }).click()
  await staff.getByText('Add Fee Received').click()
  await staff.getByText('Partial Payment').click()
  await staff.getByPlaceholder('Enter fee amount').fill('6000')
  await expect(staff.getByText('Fee must be less than total amount')).toBeVisible()
  await staff.getByText('Partial Payment').click()

  await world.control('POST', 'fail', { match: 'fee/collect', delay: 9000 })
  const submit = staff.getByRole('button', { name: 'Submit' })
  await submit.click()
  await staff.getByRole('button', { name: 'Continue' }).click()
  await staff.getByLabel('Back').last().click()
  await staff.getByRole('button', { name: 'Exit' }).click()
  await staff.getByRole('button', { name: /Aarav Kapoor/ }).click()
  await staff.getByText('Add Fee Received').click()
  await expect(submit).toBeDisabled()
  await expect(staff.getByText('Fee added successfully')).toBeVisible()
  expect(await world.control('GET', 'requests', { match: 'fee/collect' })).toHaveLength(1)
})

test('a teacher of the platform’s own institution says where to be paid out', async ({ world }) => {
  const configuration = 'settings-service/public/v1/enterprise/web/config/android/org.example.platform'
  const body = await world.ask<object>('arjun.menon', configuration)
  await world.control('POST', 'fail', { match: 'web/config', times: 99, status: 200, body })
  const teacher = await world.person('arjun.menon')
  const openPayments = async () => {
    await teacher.getByRole('button', { name: 'Menu' }).click()
    await teacher.getByRole('button', { name: 'Payments' }).click()
  }
  await openPayments()
  await teacher.getByRole('button', { name: 'Add Bank Account' }).click()
  const account = {
    "Account Holder's Name": 'Arjun Menon',
    'Account Number': '12345678901',
    'Confirm Account Number': '12345678901',
    IFSC: 'SBIN0001234',
    PAN: 'ABCDE1234F',
  }
  for (const [label, value] of Object.entries(account))
    await teacher.getByLabel(label, { exact: true }).fill(value)
  await teacher.getByRole('button', { name: 'Save' }).click()
  await expect(teacher.getByText(': SBIN0001234')).toBeVisible()
  await teacher.reload()
  await openPayments()
  await expect(teacher.getByText(': SBIN0001234')).toBeVisible()
})

test('the rest of an earlier payment, due before the plan expires, can be paid', async ({ world }) => {
  const due = await world.ask<object[]>(
    'neha.pillai',
    'classroom-service/v1/enterprise/GREENRIDGE/course/due/all',
  )
  const body = due.map((course) => ({ ...course, dueDate: '2026-01-01T00:00:00' }))
  await world.control('POST', 'fail', { match: 'GET .*due/all$', times: 2, status: 200, body })
  const student = await world.person('neha.pillai')
  await student.getByRole('button', { name: /^Payment Dues/ }).click()
  const mathematics = student.getByRole('button', { name: /^10th Grade Mathematics/ })
  await expect(mathematics).toBeVisible()
  await student.getByRole('button', { name: 'Pay Now' }).first().click()
  await expect(student.getByText('Grand Total')).toBeVisible()
  await student.getByRole('button', { name: 'Pay Now' }).last().click()
  await student.getByRole('button', { name: 'Pay', exact: true }).click()
  await expect(mathematics).toHaveCount(0)
})

test('a fee that the office records shows at once in the payments that its student has open', async ({
  world,
}) => {
  const [staff, student] = await Promise.all([
    world.person('daniel.fernandes', '/#/course/401'),
    world.person('ishaan.verma', '/#/course/401'),
  ])
  await student.getByRole('tab', { name: 'Payments' }).click()
  await expect(student.getByText('₹2500').first()).toBeVisible()
  await staff.getByRole('tab', { name: 'Students' }).click()
  await staff.getByRole('button', { name: /Ishaan Verma/ }).click()
  await staff.getByText('Add Fee Received').click()
  await staff.getByText('Partial Payment').click()
  await staff.getByPlaceholder('Enter fee amount').fill('1000')
  await staff.getByRole('button', { name: 'Submit' }).click()
  await staff.getByRole('button', { name: 'Continue' }).click()
  await expect(student.getByText('₹1000')).toBeVisible()
})

test('a fee that a colleague has recorded meanwhile is not recorded again', async ({ world }) => {
  const staff = await world.person('daniel.fernandes', '/#/course/401')
  await staff.getByRole('tab', { name: 'Students' }).click()
  await staff.getByRole('button', { name: /Ishaan Verma/ }).click()
  await staff.getByText('Add Fee Received').click()
  const [submit, yes] = ['Submit', 'Continue'].map((name) => staff.getByRole('button', { name }))
  await submit!.click()
  // No event has told of it.
  await world.control('POST', 'fail', {
    match: 'GET .*fee/all/0/1$',
    status: 200,
    body: { length: 99 },
    times: 2,
  })
  await yes!.click()
  await expect(staff.getByText('This fee has been paid already')).toBeVisible()
  const recorded = () => world.control('GET', 'requests', { match: 'POST .*fee/collect' })
  expect(await recorded()).toEqual([])
  // What is due next can be.
  await submit!.click()
  await yes!.click()
  await expect(staff.getByText('Fee added successfully')).toBeVisible()
  expect(await recorded()).toHaveLength(1)
})

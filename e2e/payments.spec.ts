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

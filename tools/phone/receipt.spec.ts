import { test } from './story'

test('a receipt opens after its download', async ({ open }) => {
  const phone = await open('ishaan.verma')
  await phone.open('Course', { course: 401 })
  await phone.press('Payments')
  await phone.press('Download Receipt')
  await phone.see('payment-receipt')
})

import { expect } from '@playwright/test'
import { test } from './story'

test('a card that was charged without an answer is never charged again', async ({ open }) => {
  const phone = await open('sara.thomas')
  await phone.open('CourseInfo', { course: 405 })
  await phone.press('Pay and Join')
  await phone.press('Pay Now')
  await phone.tell('CardField', 'topCardChange', {
    card: { expiryMonth: 12, expiryYear: 30, complete: true },
  })
  phone.cards.cut()
  await phone.press('PROCEED')
  await phone.press('PROCEED')
  await phone.cards.connect()
  await phone.press('PROCEED')
  await phone.see('Classrooms')
  expect(phone.cards.charged).toHaveLength(1)
  expect(phone.faults()).toEqual([])
})

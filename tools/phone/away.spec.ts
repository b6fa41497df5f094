import { expect } from '@playwright/test'
import { test } from './story'

test('a test ends in time while the phone sleeps', async ({ open }) => {
  const phone = await open('aarav.kapoor')
  await phone.open('Classroom', { classroom: 501 })
  // It asks how the last class was.
  await phone.press('Close')
  await phone.press('Assessments')
  await phone.press('Start Test')
  await phone.sleep(20 * 60_000)
  await phone.see('Question 1 of 5')
  await phone.sleep(20 * 60_000)
  await phone.see("Time's Up")
})

test('after a journey the app begins anew, once nothing that was typed would be lost', async ({ open }) => {
  const phone = await open('aarav.kapoor')
  await phone.press('Personal chats')
  await phone.press('Arjun Menon')
  await phone.type('Type a message', 'Is there a class tomorrow?')
  await phone.sleep(9 * 3600_000, 'America/New_York')
  expect(phone.starts()).toBe(0)
  await phone.press('Send')
  // Nobody takes the chat away from under its reader.
  await phone.sleep(1000)
  expect(phone.starts()).toBe(0)
  phone.home()
  await expect.poll(phone.starts).toBe(1)
})

test('who comes back long after a journey sees the right times at once, whatever page is open', async ({
  open,
}) => {
  const phone = await open('aarav.kapoor')
  await phone.open('Settings')
  await phone.sleep(9 * 3600_000, 'America/New_York')
  expect(phone.starts()).toBe(1)
})

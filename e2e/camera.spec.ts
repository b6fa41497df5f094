/*
 * Takes photos with the app's camera as an answer to a message, drops the reply, and checks that a
 * later photo goes out without it.
 */
import { expect, openClassroom, test } from './app'

test('a photo of the camera answers a message only until the reply is dropped', async ({ world }) => {
  const page = await world.person('arjun.menon')
  const button = (name: string) => page.getByRole('button', { name }).last()
  const caption = page.getByRole('textbox', { name: 'Caption' })
  await openClassroom(page, /^Staff room/, 'Messages')
  // Held for 700 ms, as a long press opens the menu with 'Reply'.
  await page.getByText('I will be there.').click({ delay: 700 })
  await page.getByRole('button', { name: 'Reply' }).first().click()
  await button('Attach').click()
  await button('Camera').click()

  // A long press takes none, and two quick ones take one.
  await button('Take a photo').click({ delay: 400 })
  await button('Take a photo').dblclick()
  // A second photo would have opened a second caption.
  await expect(caption).toHaveCount(1)
  await button('Drop the reply').click()
  await button('Back').click()
  await button('Take a photo').click()
  await expect(caption).toBeVisible()
  await expect(button('Drop the reply')).toBeHidden()

  await caption.fill('The new timetable')
  await button('Send').click()
  await expect(page.getByText('The new timetable')).toBeVisible()
  await expect(caption).toBeHidden()
  await expect(button('Take a photo')).toBeHidden()
  const sent = await world.control('GET', 'requests', { match: 'POST .*/file/image' })
  // For an array, `toMatchObject` compares the length as well: exactly one upload, and with an
  // empty `replyTo`.
  expect(sent).toMatchObject([{ body: { replyTo: '', description: 'The new timetable' } }])
})

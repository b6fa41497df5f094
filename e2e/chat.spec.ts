/*
 * Lets people write to each other in a classroom and in a personal chat, and checks what the other
 * side sees, what is left after a failure, and what counts as unread. Messages are written in one
 * window and awaited in the next, so the tests depend on both being open in the right place
 * beforehand. Counts of a text serve to show that nothing appears twice.
 */
import type { Page } from '@playwright/test'
import { expect, openStaffRoom, test, writeMessage } from './app'

/** A tapped notification leads to the chat with a person. */
async function openChatWith(page: Page, id: string) {
  // The event is lost when nobody listens yet; a first button shows that the app has started.
  await expect(page.getByRole('button').first()).toBeVisible()
  const data = { type: 'user_chat_message', user_id: id, id: '1' }
  await page.evaluate((detail) => window.dispatchEvent(new CustomEvent('push-tapped', { detail })), { data })
}

test('two people chat in a classroom, answer, copy and delete', async ({ world }) => {
  const [arjun, lakshmi] = await Promise.all([world.person('arjun.menon'), world.person('lakshmi.iyer')])
  await Promise.all([arjun, lakshmi].map(openStaffRoom))
  await writeMessage(arjun, 'Who has the key of room 12?')
  const question = lakshmi.getByText('Who has the key of room 12?')
  await expect(question).toBeVisible()

  await question.click({ delay: 700 })
  await lakshmi.getByRole('button', { name: 'Copy' }).click()
  expect(await lakshmi.evaluate(() => navigator.clipboard.readText())).toBe('Who has the key of room 12?')
  await question.click({ delay: 700 })
  // Somebody else's message can't be deleted. The click on 'Reply' that follows proves that the
  // menu was open, as a missing menu would pass this line, too.
  await expect(lakshmi.getByRole('button', { name: 'Delete' })).toBeHidden()
  await lakshmi.getByRole('button', { name: 'Reply' }).first().click()
  await writeMessage(lakshmi, 'It is in my drawer')
  const answer = arjun.getByText('It is in my drawer')
  await expect(answer).toBeVisible()
  // Once as the message itself, and once as the quote above the answer.
  await expect(arjun.getByText('Who has the key of room 12?')).toHaveCount(2)

  const own = lakshmi.getByText('It is in my drawer')
  await expect(own).toHaveCount(1)
  await own.click({ delay: 700 })
  await lakshmi.getByRole('button', { name: 'Delete' }).click()
  await lakshmi.getByRole('button', { name: 'Delete' }).last().click()
  await expect(own).toBeHidden()
  await expect(answer).toBeHidden()

  const quick = ['Found it', 'Thank you', 'See you there']
  // The texts are inserted wherever the focus is, and the field is tapped just once. Should 'Send'
  // take the focus away, the second and third text would go nowhere.
  await lakshmi.getByPlaceholder('Type a message').tap()
  for (const text of quick) {
    await lakshmi.keyboard.insertText(text)
    await lakshmi.getByRole('button', { name: 'Send' }).tap()
  }
  for (const text of quick) await expect(arjun.getByText(text, { exact: true })).toBeVisible()
})

test('a message that fails comes back into the field', async ({ world }) => {
  const page = await world.person('arjun.menon')
  await openStaffRoom(page)
  // What a phone's keyboard leaves of the window.
  await page.evaluate(() => {
    // The property is replaced in this window only, and a change of it tells nobody, so the resize
    // event has to follow.
    Object.defineProperty(visualViewport, 'height', { get: () => 500 })
    visualViewport!.dispatchEvent(new Event('resize'))
  })
  await world.control('POST', 'fail', { match: 'POST .*/message$', status: 503 })
  await writeMessage(page, 'The bus is late')
  const field = page.getByPlaceholder('Type a message')
  const problem = page.getByText('Something went wrong, Try again later')
  await expect(problem).toBeVisible()
  await expect(field).toHaveValue('The bus is late')
  const [below, above] = [(await field.boundingBox())!, (await problem.boundingBox())!]
  // y grows downwards, so y plus height is the lower edge of the notice: at y 400 and 40 high it
  // ends at 440, and the field must begin below that.
  expect(above.y + above.height).toBeLessThan(below.y)
  await page.getByRole('button', { name: 'Send' }).click()
  await expect(problem).toBeHidden({ timeout: 2000 })
  await expect(page.getByPlaceholder('Type a message')).toHaveValue('')
  // The failed attempt leaves no second copy beside the one that was sent.
  await expect(page.getByText('The bus is late')).toHaveCount(1)
})

test('a personal chat shows what is unread, and takes the badge away', async ({ world }) => {
  const page = await world.person('arjun.menon')
  await openChatWith(page, '107')
  await expect(page.getByText('2 Unread Messages')).toBeVisible()
  const rohan = await world.person('rohan.kapoor')
  // Each id names the other person: 107 opens Rohan's chat for Arjun, and 104 Arjun's for Rohan.
  await openChatWith(rohan, '104')
  await writeMessage(rohan, 'She is looking forward to it')
  await expect(page.getByText('She is looking forward to it')).toBeVisible()
  // A new message in the open chat takes the line away, though nobody has touched this window.
  await expect(page.getByText('2 Unread Messages')).toBeHidden()
  await page.getByRole('button', { name: 'Back' }).last().click()
  await expect(page.getByRole('button', { name: /^Rohan Kapoor She is looking forward to it/ })).toBeVisible()
})

test('what waits in a classroom stands on its tab and card until it is read in any window', async ({
  world,
}) => {
  // The same person twice: one window goes into the classroom, the other stays on the first page,
  // where the card is.
  const [arjun, lakshmi, home] = await Promise.all(
    ['arjun.menon', 'lakshmi.iyer', 'lakshmi.iyer'].map((name) => world.person(name)),
  )
  await Promise.all([openStaffRoom(arjun!), openStaffRoom(lakshmi!)])
  // On another tab the message isn't seen as it arrives, so it counts as unread.
  await lakshmi!.getByRole('tab', { name: 'Resources' }).click()
  await writeMessage(arjun!, 'The bell is broken')
  const tab = lakshmi!.getByRole('tab', { name: 'Messages, 1 new' })
  const card = home!.getByRole('button', { name: /^Staff room.*, 1 new$/ })
  await expect(tab).toBeVisible()
  await expect(card).toBeVisible()
  // Both locators hold ', 1 new' in the name. Once the message is read the names change, and they
  // match nothing, though tab and card are still there.
  await tab.click()
  await expect(tab).toBeHidden()
  await expect(card).toBeHidden()
})

/*
 * Checks what the home page offers to people of different roles and how it follows events from
 * outside: pins and deletions made in another session, tapped notifications, a changed address and
 * bare key presses. Where two sessions are open, one acts and the other is watched without being
 * reloaded. `world.control` counts the live connections and cuts them, so that a test knows when a
 * page can hear of changes and when it can't.
 */
import { expect, test } from './app'

test('everybody gets the home of their own', async ({ world }) => {
  const tutor = await world.person('arjun.menon')
  await expect(tutor.getByRole('tab', { name: 'Classrooms' })).toBeVisible()
  await expect(tutor.getByRole('button', { name: 'Staff room, Greenridge' })).toBeVisible()
  await expect(tutor.getByRole('tab', { name: 'Explore' })).toBeVisible()

  const owner = await world.person('meera.krishnan')
  await expect(owner.getByRole('tab', { name: 'Drafts' })).toBeVisible()
  // A count of zero also holds on a page that has rendered nothing yet, so the check for a visible
  // tab has to come first.
  await expect(owner.getByRole('tab', { name: 'Explore' })).toHaveCount(0)

  const student = await world.person('aarav.kapoor')
  await expect(student.getByRole('button', { name: 'Courses and Classrooms' })).toBeVisible()
  await expect(student.getByRole('tab')).toHaveCount(0)
})

test('what is pinned on one device is pinned on the other', async ({ world }) => {
  const [phone, tablet] = [await world.person('arjun.menon'), await world.person('arjun.menon')]
  await expect(tablet.getByRole('button', { name: 'Pin 7-B Science' })).toBeVisible()
  // Both hear of what happens from now on.
  const connected = async () => (await world.control<{ connected: number[] }>('GET', '')).connected.length
  // A pin set before both connections stand could pass the tablet by, and the check below would
  // then depend on timing.
  await expect.poll(connected).toBe(2)
  await phone.getByRole('button', { name: 'Pin 7-B Science' }).click()
  await expect(phone.getByRole('button', { name: 'Unpin 7-B Science' })).toBeVisible()
  // The one-second limit is there to tell a change that is pushed at once from one that turns up
  // late.
  await expect(tablet.getByRole('button', { name: 'Unpin 7-B Science' })).toBeVisible({ timeout: 1000 })
})

test('drafts that one deletes go at the other’s, also after a time without a network', async ({ world }) => {
  const [owner, admin] = await Promise.all([world.person('meera.krishnan'), world.person('daniel.fernandes')])
  for (const page of [owner, admin]) {
    await page.getByRole('tab', { name: 'Drafts' }).click()
    await expect(page.getByRole('button', { name: 'Edit Course' })).toHaveCount(3)
  }
  const remove = async (name: string) => {
    await owner.getByRole('button', { name: `Delete ${name}` }).click()
    // `exact` is needed here because names match by substring otherwise, and the "Delete …"
    // buttons of the remaining drafts would match too.
    await owner.getByRole('button', { name: 'Delete', exact: true }).click()
    await expect(owner.getByText(name)).toHaveCount(0)
  }
  await remove('Astronomy Nights')
  await expect(admin.getByText('Astronomy Nights')).toHaveCount(0, { timeout: 1000 })

  // The network goes before the connections are dropped, so that the page can't simply connect
  // again. The alert shows that it has noticed the loss.
  await admin.context().setOffline(true)
  await world.control('POST', 'drop')
  await expect(admin.getByRole('alert')).toBeVisible()
  await remove('Mental Arithmetic')
  // The draft must still stand here. That proves the deletion was missed, so its going after the
  // reconnect comes from catching up.
  await expect(admin.getByText('Mental Arithmetic')).toBeVisible()
  await admin.context().setOffline(false)
  await expect(admin.getByText('Mental Arithmetic')).toHaveCount(0)
  // Of three drafts two were deleted, so one has to remain: the list was brought up to date and
  // not just emptied.
  await expect(admin.getByText('Writing a Short Story')).toHaveCount(1)
})

test('a tapped notification opens its page', async ({ world }) => {
  const page = await world.person('arjun.menon')
  await expect(page.getByRole('button', { name: 'Staff room, Greenridge' })).toBeVisible()
  const tap = (data: object) =>
    page.evaluate((detail) => window.dispatchEvent(new CustomEvent('push-tapped', { detail })), { data })
  // The event is dispatched inside the page, so the tap is tried without a device or a real push
  // message.
  await tap({ type: 'classroom_chat', classroom_id: '501' })
  await expect(page).toHaveURL(/\/Classroom$/)
  for (const [id, name] of [
    ['105', 'Lakshmi Iyer'],
    ['106', 'Kabir Bose'],
  ]) {
    await tap({ type: 'user_chat_message', user_id: id })
    await expect(page).toHaveURL(/\/ChatSingleView$/)
    // Both conversations end in the same address, so only the name tells whether the second tap
    // has changed the page.
    await expect(page.getByText(name!).first()).toBeVisible()
  }
  // An address that is typed opens above them.
  await page.evaluate(() => void (location.hash = '#/classroom/501'))
  await expect(page).toHaveURL(/\/Classroom$/)
  await page.evaluate(() => history.back())
  await expect(page).toHaveURL(/\/ChatSingleView$/)
  // One conversation took the place of the other.
  await page.keyboard.press('Escape')
  await expect(page).toHaveURL(/\/PersonalChats$/)
  await page.keyboard.press('Escape')
  await expect(page.getByRole('button', { name: 'Staff room, Greenridge' })).toBeVisible()
})

test('the keyboard alone leads through the menu, a classroom and its chat', async ({ world }) => {
  const page = await world.person('arjun.menon')
  const focused = page.locator(':focus')
  const press = async (role: 'button' | 'tab', name: RegExp, key: string) => {
    // Focus is set by script and only the key acts, so a control that answers to the mouse alone
    // would fail here.
    await page.getByRole(role, { name }).first().focus()
    await page.keyboard.press(key)
  }
  await press('button', /^Menu/, 'Enter')
  await expect(focused).toContainText('Sign Out')
  await page.keyboard.press('Escape')
  // Closing the menu has to hand the focus back to the button that opened it, or a keyboard user
  // would lose their place.
  await expect(focused).toHaveAccessibleName('Menu')

  await press('button', /^Staff room/, 'Enter')
  await expect(page).toHaveTitle(/^Staff room/)
  await press('tab', /^Messages/, 'Space')
  await page.getByPlaceholder('Type a message').focus()
  // Three presses are the distance from the message field to the message's own control. Another
  // focusable element in between changes this number.
  for (let step = 0; step < 3; step++) await page.keyboard.press('Tab')
  await expect(focused).toHaveAccessibleName('Reply to yourself')
  // Shift+F10 is the keyboard's way to a context menu, so "Copy" is reached without a right click
  // or a long press.
  await page.keyboard.press('Shift+F10')
  await expect(page.getByRole('button', { name: 'Copy' })).toBeVisible()
})

/*
 * Signs a parent in and switches between the parent's account and those of two children, judging
 * by the mail address on show whose account is open. The first test also makes a switch fail and
 * follows the tokens through the sign-out. The second opens another window in the same browser
 * context, so that both windows share one local storage while the tokens in it are renewed.
 */
import { expect, test } from './app'

test('a parent goes over to a child and on to the other, and stays put when the server fails', async ({
  world,
}) => {
  const page = await world.person('rohan.kapoor')
  const mail = (name: string) => page.getByText(`${name}.kapoor@greenridge.example`)
  const openAccounts = async (of: string) => {
    // The list of accounts opens from the menu in two presses. `last()` picks one button when the
    // name stands on several, since a click on more than one match throws.
    await page.getByRole('button', { name: 'Menu' }).click()
    await page.getByRole('button', { name: of }).last().click()
  }
  await openAccounts('Rohan Kapoor')
  await page.getByRole('button', { name: 'Aarav Kapoor' }).click()
  await expect(mail('aarav').first()).toBeVisible()
  await expect(mail('rohan')).toHaveCount(0)

  // Refuses the next token request. The first press on the other child then has to leave the
  // current account open, and the second press on the same button goes through.
  await world.control('POST', 'fail', { match: '/student/.*/token', status: 403 })
  await openAccounts('Aarav Kapoor')
  await page.getByRole('button', { name: 'Anaya Kapoor' }).click()
  await expect(page.getByText('Something went wrong, Try again later')).toBeVisible()
  await expect(mail('aarav').first()).toBeVisible()
  await page.getByRole('button', { name: 'Anaya Kapoor' }).click()
  await expect(mail('anaya').first()).toBeVisible()
  await expect(mail('aarav')).toHaveCount(0)

  // Back to the parent without a password; then nobody finds the family again.
  await openAccounts('Anaya Kapoor')
  await page.getByRole('button', { name: 'Rohan Kapoor' }).click()
  await expect(mail('rohan').first()).toBeVisible()
  await page.getByRole('button', { name: 'Menu' }).click()
  await page.getByRole('button', { name: 'Sign Out' }).click()
  await page.getByRole('button', { name: 'Continue' }).click()
  await expect(page.getByText('LOG IN')).toBeVisible()
  expect(await page.evaluate(() => localStorage.getItem('parentData'))).toBeNull()
  // No token that any of them has used outlives the sign-out.
  const notEnded = async () => {
    const seen = await world.control<{ path: string; headers: Record<string, string> }[]>('GET', 'requests')
    const tokensOf = (part: string) =>
      new Set(seen.filter(({ path }) => path.includes(part)).map(({ headers }) => headers.authorization))
    const ended = tokensOf('/logout/')
    // With tokens A and B seen under /v1/ and only A under /logout/, this gives [B]. Requests
    // without an authorization header yield undefined and are dropped.
    return [...tokensOf('/v1/')].filter((token) => token && !ended.has(token))
  }
  await expect.poll(notEnded).toEqual([])
})

test('a renewal in one window leaves the way back to the parent open in the others', async ({ world }) => {
  const page = await world.person('rohan.kapoor')
  const mail = (of: typeof page, name: string) => of.getByText(`${name}.kapoor@greenridge.example`).first()
  const goOver = async (from: string, to: string) => {
    await page.getByRole('button', { name: 'Menu' }).click()
    await page.getByRole('button', { name: from }).last().click()
    await page.getByRole('button', { name: to }).click()
  }
  await goOver('Rohan Kapoor', 'Aarav Kapoor')
  await expect(mail(page, 'aarav')).toBeVisible()
  const stored = (key: string) => page.evaluate((name) => JSON.parse(localStorage.getItem(name)!), key)
  const parentToken = async () => (await stored('parentData')).auth.token
  // Read before the second window opens, as that window brings about the renewal and the old value
  // is needed for comparison.
  const old = await parentToken()
  await page.evaluate(() => localStorage.removeItem('tokenRefreshTime'))
  const other = await page.context().newPage()
  await other.goto(world.address)
  await expect(mail(other, 'aarav')).toBeVisible()
  await expect.poll(parentToken).not.toBe(old)
  const renewed = await parentToken()
  await goOver('Aarav Kapoor', 'Rohan Kapoor')
  await expect(mail(page, 'rohan')).toBeVisible()
  // The first window was loaded before the renewal. Going back with a parent token remembered from
  // then would leave the old one here.
  await expect.poll(async () => (await stored('auth')).token).toBe(renewed)
})

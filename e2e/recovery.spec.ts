/*
 * Takes the network, a script and the services away in turn, and checks that the app carries on
 * without the test reloading the page. Two tests work in the shared `world`; the last ends its
 * services, so it runs a set of its own and signs in through stored values. The checks poll, as
 * reconnecting takes an unknown time.
 */
import { spawn } from 'node:child_process'
import { expect, openStaffRoom, test, writeMessage } from './app'

test('whoever was without a network gets every message once, over one connection', async ({ world }) => {
  const [arjun, lakshmi] = await Promise.all([world.person('arjun.menon'), world.person('lakshmi.iyer')])
  // Sorted as numbers, because the order of the ids means nothing here. A repeated id stays, so
  // [104, 104, 105] would fail the comparison.
  const connected = async () =>
    (await world.control<{ connected: number[] }>('GET', '')).connected.toSorted((a, b) => a - b)
  await Promise.all([arjun, lakshmi].map(openStaffRoom))
  await expect.poll(connected).toEqual([104, 105])

  await arjun.context().setOffline(true)
  // Going offline comes first: whoever is dropped here cannot connect again until that ends, while
  // the other one can.
  await world.control('POST', 'drop')
  await expect(arjun.getByText('No Internet Connection')).toBeVisible()
  await expect.poll(connected).toEqual([105])
  // Written once 104 is gone from the list, so it cannot reach him live and has to be caught up on
  // later.
  await writeMessage(lakshmi, 'The projector works again')
  await expect(lakshmi.getByText('The projector works again')).toBeVisible()
  await arjun.context().setOffline(false)

  await expect(arjun.getByText('The projector works again')).toBeVisible()
  await expect(arjun.getByText('No Internet Connection')).toBeHidden()
  await expect.poll(connected).toEqual([104, 105])
  await writeMessage(lakshmi, 'And so does the lamp')
  await expect(arjun.getByText('And so does the lamp')).toHaveCount(1)
  await expect(arjun.getByText('The projector works again')).toHaveCount(1)
})

test('a start that loses one of its files goes on once that can be had', async ({ world }) => {
  const page = await world.visitor('/keeper.js')
  let lost = 0
  // `lost++` gives 0 for the first request, which is aborted, and 1 or more for later ones, which
  // pass.
  await page.route(/start-\w+\.js/, (route) => (lost++ ? route.continue() : route.abort()))
  await page.goto(world.address)
  await expect(page.getByText('Please wait...')).toBeVisible()
  await expect(page.getByText('LOG IN')).toBeVisible()
})

/**
 * Keeps clear of the port in E2E_PORT: 4100 becomes 4600.
 */
const port = Number(process.env.E2E_PORT ?? 4100) + 500
const address = `http://localhost:${port}`

/** Services of this test's own, which it can end. */
async function startServices() {
  const services = spawn(process.execPath, ['--import', 'tsx', 'sandbox/main.ts'], {
    env: { ...process.env, PORT: String(port) },
    stdio: 'ignore',
  })
  // A refused connection rejects the fetch. It counts as "not yet", so that the poll goes on.
  const isUp = () =>
    fetch(`${address}/actuator/health`).then(
      ({ ok }) => ok,
      () => false,
    )
  await expect.poll(isUp).toBe(true)
  return services
}

test('services that end and start again find their user back', async ({ page }) => {
  let services = await startServices()
  try {
    const reply = await fetch(`${address}/user-service/public/v1/enterprise/GREENRIDGE/login/email`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ username: 'arjun.menon@greenridge.example', password: 'sandbox1' }),
    })
    // Runs before the page's own scripts, so the app finds the login in storage when it starts.
    await page.addInitScript(
      (stored) => {
        for (const [key, value] of Object.entries(stored)) localStorage.setItem(key, JSON.stringify(value))
      },
      (await reply.json()) as object,
    )
    await page.goto(address)
    await openStaffRoom(page)

    services.kill('SIGKILL')
    await writeMessage(page, 'Is anybody there?')
    await expect(page.getByText('Something went wrong, Try again later')).toBeVisible()
    services = await startServices()
    const connected = async () =>
      ((await (await fetch(`${address}/__test`)).json()) as { connected: number[] }).connected
    await expect.poll(connected).toEqual([104])
    // The text is not typed again: the failed attempt has to have left it in the field.
    await page.getByRole('button', { name: 'Send' }).click()
    await expect(page.getByPlaceholder('Type a message')).toHaveValue('')
    await expect(page.getByText('Is anybody there?')).toHaveCount(1)
  } finally {
    services.kill('SIGKILL')
  }
})

/*
 * Checks the browser's `arriving` with fake timers, a fake page and scripted server replies.
 */
import { arriving, whenOld } from './arriving.web'

const gone = new Error('404')
const script = { getAttribute: () => '/start-1.js' }

test('a network that is away only delays code; a newer version is offered, and who can fail is told', async () => {
  jest.useFakeTimers()
  const reply = jest.fn(async (): Promise<unknown> => Promise.reject(new Error('offline')))
  Object.assign(globalThis, { fetch: reply, document: { querySelectorAll: () => [script] } })
  Object.assign(globalThis, { window: { location: { href: 'http://localhost/' } } })
  const offer = jest.fn()
  whenOld(offer)

  // Fails at 0 and 2000 ms, then succeeds at 4000 ms, which is why the clock moves by 4000 below.
  const load = jest.fn().mockRejectedValueOnce(gone).mockRejectedValueOnce(gone).mockResolvedValueOnce('code')
  const late = arriving(load, true)
  await jest.advanceTimersByTimeAsync(0)
  // A login page doesn't mention the app's script folder, so it must not count as a newer version.
  reply.mockResolvedValueOnce({ ok: true, text: async () => 'Log in to this network' })
  await jest.advanceTimersByTimeAsync(4000)
  expect(await late).toBe('code')
  expect(offer).not.toHaveBeenCalled()

  // Same folder but another script name: this is what a newer version looks like.
  reply.mockResolvedValue({ ok: true, text: async () => '<script src="/start-2.js">' })
  const refused = jest.fn()
  arriving(() => Promise.reject(gone), true).catch(refused)
  const settled = jest.fn()
  arriving(() => Promise.reject(gone)).then(settled, settled)
  await jest.advanceTimersByTimeAsync(10_000)
  expect(refused).toHaveBeenCalledWith(gone)
  expect(settled).not.toHaveBeenCalled()
  // One offer comes from the refused call, one from the waiting call, whose later retries offer
  // nothing more.
  expect(offer).toHaveBeenCalledTimes(2)
})

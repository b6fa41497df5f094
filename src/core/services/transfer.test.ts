/*
 * Runs `transfer` against a fake file system, where `held` maps paths to contents and `serve`
 * decides what the next downloads receive. The tests compare what is left in `held` with what the
 * promise gives, so a leftover part file shows up as an extra entry. They cover replacement,
 * refusals, lost connections, aborts, silence and two downloads of one target.
 */
import { files, held } from '@/platform/files/fake'
import type { Incoming } from '@/platform/files/types'
import { setAuth } from '@/core/user/session'
import { transfer } from './transfer'

jest.mock('@/platform/files', () => require('@/platform/files/fake'))

const url = 'https://example.org/report'
const target = '/Downloads/report.pdf'

/** Answers the next downloads; `during` runs once the first bytes are there. */
function serve(
  status: number,
  text: string,
  during?: (incoming: Incoming) => void | Promise<void>,
  type = 'application/pdf',
) {
  files.receive = async (incoming) => {
    // Two characters lie in the part file before `during` runs, so a download that ends there has
    // something to clean up.
    held.set(incoming.path, new Blob([text.slice(0, 2)]))
    incoming.onBytes(2, text.length)
    const stopped = new Promise<never>((_, reject) =>
      incoming.signal.addEventListener('abort', () => reject(new Error('aborted'))),
    )
    // `stopped` comes first, so when `during` itself aborts, the rejection wins over its plain
    // return. Without `during` the race settles at once.
    await Promise.race([stopped, during?.(incoming)])
    held.set(incoming.path, new Blob([text]))
    return { status, type }
  }
}
const contents = async () =>
  Promise.all([...held].map(async ([path, blob]) => `${path}: ${await blob.text()}`))

beforeEach(() => held.clear())

test('a whole file takes the place of the old one', async () => {
  held.set(target, new Blob(['old']))
  serve(200, 'new file')
  const onProgress = jest.fn()
  expect(await transfer({ url, target, onProgress })).toBe(target)
  expect(await contents()).toEqual([`${target}: new file`])
  // The first report is 2 of the 8 characters in "new file", which makes 25 per cent.
  expect(onProgress).toHaveBeenCalledWith(25)
})

test.each([
  [404, 'No such page', { status: 404, message: 'Something went wrong. Status - 404' }],
  [500, '{"message":"No data"}', { status: 500, message: 'No data' }],
  [201, '{}', { status: 201, message: 'Something went wrong. Status - 201' }],
])('status %i is never a file', async (status, text, failure) => {
  held.set(target, new Blob(['old']))
  serve(status, text)
  await expect(transfer({ url, target })).rejects.toEqual(failure)
  expect(await contents()).toEqual([`${target}: old`])
})

test('a lost connection leaves nothing', async () => {
  serve(200, 'text', () => Promise.reject(new Error('reset')))
  await expect(transfer({ url, target })).rejects.toEqual({ message: 'Network request failed' })
  expect(held.size).toBe(0)
})

test('the sign-in page of a network is not the file', async () => {
  serve(200, '<html>', undefined, 'text/html; charset=utf-8')
  await expect(transfer({ url, target })).rejects.toEqual({ message: 'Network request failed' })
  expect(held.size).toBe(0)
  // The same HTML reply is accepted here, because a target ending in .html may well be a page.
  expect(await transfer({ url, target: '/Downloads/page.html' })).toBe('/Downloads/page.html')
})

test.each([
  ['an abort', (stop: AbortController) => stop.abort()],
  ['another user', () => setAuth({ id: Math.random(), token: 'other' })],
])('%s ends it without a word', async (_, end) => {
  const stop = new AbortController()
  serve(200, 'text', () => end(stop))
  expect(await transfer({ url, target, signal: stop.signal })).toBeUndefined()
  expect(held.size).toBe(0)
})

test('a download without a byte for a minute has failed; one that goes on slowly has not', async () => {
  jest.useFakeTimers()
  let more: Incoming | undefined
  serve(200, 'text', (incoming) => {
    more = incoming
    return new Promise(() => undefined)
  })
  const failure = transfer({ url, target }).catch((error: unknown) => error)
  await jest.advanceTimersByTimeAsync(59_000)
  // This byte restarts the limit of 60 seconds. The next 59 seconds therefore pass without an
  // abort, although 118 have gone by in all, and 2 more exceed the limit.
  more!.onBytes(3, 4)
  await jest.advanceTimersByTimeAsync(59_000)
  expect(more!.signal.aborted).toBe(false)
  await jest.advanceTimersByTimeAsync(2_000)
  jest.useRealTimers()
  expect(await failure).toEqual({ message: 'Network request failed' })
})

test('two downloads of one file go one after the other', async () => {
  let open = 0
  serve(200, 'text', async () => {
    // A second download that started during the 5 ms below would count 2; the failed expectation
    // would then reject its transfer.
    expect(++open).toBe(1)
    await new Promise((done) => setTimeout(done, 5))
    open--
  })
  expect(await Promise.all([transfer({ url, target }), transfer({ url, target })])).toEqual([target, target])
})

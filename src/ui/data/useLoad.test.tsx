/*
 * Runs `useLoad` against the real shared cache with fake timers, and mostly with replies that the
 * test gives by hand. This way a test decides what happens while a request is under way: a change
 * of key, an event, a lost network or another user. The number of calls to `load` matters as much
 * as the data, since it shows that nothing is asked for too often or forgotten.
 */
import { act, renderHook } from '@testing-library/react-native'
import { getCourse, queryClient, rerunUnanswered, saveCourse, useRecord } from '@/core/kept/cache'
import { observables } from '@/core/hubs/observables'
import { setAuth } from '@/core/user/session'
import { useLoad, type LoadOptions } from './useLoad'

const offline = { message: 'Network request failed' }
/**
 * Even 0 milliseconds let pending promises and due timers run, so the hook has drawn the outcome
 * before the next expectation.
 */
const settle = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms))

beforeEach(() => {
  // The cache outlives each test and several of them use the key `a`, so without the clearing one
  // would start with another's value.
  jest.useFakeTimers()
  queryClient.clear()
})

/** A load whose replies come when the test says so. */
function answering<T>() {
  // Answers stand in the order of the requests: `answers[1]` exists only once a second request was
  // sent, so resolving it also proves that.
  const answers: { resolve(value: T): void; reject(error: unknown): void }[] = []
  const load = jest.fn(() => new Promise<T>((resolve, reject) => answers.push({ resolve, reject })))
  return { load, answers }
}

function open(load: (key: string) => Promise<unknown>, options?: LoadOptions) {
  const useThing = ({ key }: { key: string }) => useLoad(['thing', key], () => load(key), options)
  return renderHook(useThing, { initialProps: { key: 'a' } })
}

// With 5 seconds between tries, 12 seconds hold requests at 0, 5 and 10. A refusal such as 403 is
// not repeated, and a request without an answer waits for the network instead of the clock.
test.each([
  [{ status: 500 }, 3, 3],
  [{ status: 404 }, 3, 3],
  [{ status: 403 }, 1, 1],
  [{ status: 401 }, 1, 1],
  [offline, 1, 2],
])(
  'after %j there are %i requests within 12 seconds, and %i once the network is back',
  async (error, tries, later) => {
    const load = jest.fn().mockRejectedValue(error)
    const { result } = open(load)
    expect(result.current.loading).toBe(true)
    await settle(12_000)
    expect(load).toHaveBeenCalledTimes(tries)
    expect(result.current).toMatchObject({ loading: false, failed: error })
    rerunUnanswered()
    await settle()
    expect(load).toHaveBeenCalledTimes(later)
  },
)

test('a connection that came back before the request knew is used at once', async () => {
  const { load, answers } = answering<string>()
  const { result } = open(load)
  // The network's return is told while the first request is still pending; its failure must then
  // lead to a second request without any waiting.
  rerunUnanswered()
  answers[0]!.reject(offline)
  await settle()
  answers[1]!.resolve('there')
  await settle()
  expect(result.current.data).toBe('there')
})

test('"there is none" is an answer, and a final failure is not tried again', async () => {
  const none = open(async () => undefined)
  // A 404 is otherwise tried again, as the table above shows, so the single call in 60 seconds is
  // due to `final`.
  const gone = jest.fn().mockRejectedValue({ status: 404, message: 'Course not found' })
  const final = renderHook(() =>
    useLoad(['gone'], gone, { final: ({ message }) => message === 'Course not found' }),
  )
  await settle(60_000)
  expect(none.result.current).toMatchObject({ data: null, loading: false, failed: undefined })
  expect(final.result.current).toMatchObject({ data: undefined, loading: false, failed: { status: 404 } })
  expect(gone).toHaveBeenCalledTimes(1)
})

test('a reply for an older key is dropped, and the last value can stay meanwhile', async () => {
  const { load, answers } = answering<string>()
  const { result, rerender } = open(load, { keep: true })
  answers[0]!.resolve('a')
  await settle()
  rerender({ key: 'b' })
  rerender({ key: 'c' })
  expect(result.current).toMatchObject({ data: 'a', current: false, loading: false })
  // The replies come in the wrong order: `c` before `b`. The late one belongs to the key of `b`
  // and must not replace what is shown.
  answers[2]!.resolve('c')
  await settle()
  answers[1]!.resolve('b')
  await settle()
  expect(result.current).toMatchObject({ data: 'c', current: true })
})

test('a key is asked for once it has settled, however often the page is drawn', async () => {
  const load = jest.fn(async (key: string) => key)
  const { result, rerender } = open(load, { settle: 800 })
  await settle()
  // The same key drawn again does not restart the wait: `abc` has stood for 600 of its 800
  // milliseconds when the loop ends.
  for (const key of ['ab', 'abc', 'abc', 'abc']) {
    rerender({ key })
    await settle(200)
  }
  // The hook still holds the key of `a` here, and a reload sends nothing until the new key has
  // settled.
  result.current.reload()
  expect(result.current).toMatchObject({ data: 'a', current: false })
  await settle(200)
  await settle()
  expect([result.current.data, load.mock.calls]).toEqual(['abc', [['a'], ['abc']]])
})

test('what costs money is never shown from the cache', async () => {
  const { load, answers } = answering<number>()
  const first = open(load, { fresh: true })
  answers[0]!.resolve(250)
  await settle()
  expect(first.result.current.data).toBe(250)
  first.result.current.reload()
  await settle()
  // The second request is pending, and the old price of 250 is hidden meanwhile instead of
  // standing as if it were still right.
  expect(first.result.current).toMatchObject({ data: undefined, loading: true })
})

test('40 events make a handful of requests, and none is lost', async () => {
  const { load, answers } = answering<number>()
  const { result } = renderHook(() => useLoad(['count'], load))
  const burst = () => {
    for (let i = 0; i < 40; i++) observables.triggerSocketReconnectionObservable()
  }
  // The request of the mount is still under way, so these 40 events together lead to one more
  // after it, and the next burst to a third.
  burst()
  answers[0]!.resolve(0)
  await settle()
  expect(load).toHaveBeenCalledTimes(2)
  burst()
  answers[1]!.resolve(1)
  await settle()
  answers[2]!.resolve(2)
  await settle()
  expect([result.current.data, load.mock.calls.length]).toEqual([2, 3])
})

test('a record that changes during its load keeps the change, and is loaded once more', async () => {
  const { load, answers } = answering<{ id: number; name: string; pin?: boolean }>()
  const { result } = renderHook(() => useLoad(['course', 5], load))
  const row = renderHook(() => useRecord('course', '5'))
  // The reply below was asked for before this change, so its `pin: false` is older and must not
  // win; the second request brings the newer state.
  act(() => saveCourse({ id: 5, name: 'Algebra', pin: true }))
  answers[0]!.resolve({ id: 5, name: 'Algebra', pin: false })
  await settle()
  expect([result.current.data, row.result.current?.pin]).toEqual([getCourse(5), true])
  answers[1]!.resolve({ id: 5, name: 'Algebra II', pin: true })
  await settle()
  // The edit reaches the shared record, which the row reads too, and costs no further request.
  act(() => result.current.change((old) => ({ ...old, name: 'Algebra III' })))
  expect([row.result.current?.name, load.mock.calls.length]).toEqual(['Algebra III', 2])
})

test('what happens during the first load leads to one more, and the user does not wait for the next try', async () => {
  const { load, answers } = answering<{ id: number }>()
  const { result } = renderHook(() => useLoad(['plan', 5], load))
  // There is no value to edit before the first answer, so the event is made up for by a second
  // load.
  act(() => result.current.change((old) => ({ ...old })))
  answers[0]!.resolve({ id: 5 })
  await settle()
  expect(load).toHaveBeenCalledTimes(2)
  const refused = answering<{ id: number }>()
  const other = renderHook(() => useLoad(['plan', 6], refused.load))
  refused.answers[0]!.reject({ status: 500 })
  await settle()
  // The next try would come after 5 seconds; a reload after a failure sends it now, with no time
  // passing on the fake clock.
  act(() => other.result.current.reload())
  await settle()
  refused.answers[1]!.resolve({ id: 6 })
  await settle()
  expect(other.result.current).toMatchObject({ data: { id: 6 }, failed: undefined })
})

test('a load that writes its own record does not run in circles', async () => {
  const load = jest.fn(async () => {
    // Saving during the load counts as a change to the record, which could ask for another load
    // each time; one repetition is allowed for.
    saveCourse({ id: 6 })
    return { id: 6 }
  })
  renderHook(() => useLoad(['course', 6], load))
  await settle(4000)
  expect(load.mock.calls.length).toBeLessThan(3)
})

test('what a former user loads or waits for reaches nobody else', async () => {
  setAuth({ id: 1 })
  const { load, answers } = answering<string>()
  const { unmount } = open(load)
  // The user changes before the page goes and before the request fails. A 500 would be tried again
  // within the 60 seconds, so one call proves that the retry ended with the session.
  setAuth({ id: 2 })
  unmount()
  answers[0]!.reject({ status: 500 })
  await settle(60_000)
  const next = open(async () => 'hers')
  await settle()
  expect([next.result.current.data, load.mock.calls.length]).toEqual(['hers', 1])
})

/*
 * Tests which changes a record's form takes over, and what `save` finally sends. The hook tests
 * give `load` a promise that they settle themselves, so they decide what happens while a read is
 * under way. Saving checks the form, reads the record again, merges the answer and checks once
 * more before sending. The hook tests share the key of course 5 in one cache, so each clears it at
 * the end.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { queryClient, saveCourse } from '@/core/kept/cache'
import { unsent } from '@/core/services/failure'
import { setAuth } from '@/core/user/session'
import type { CourseRecord } from '@/records/course'
import { newRow } from './useForm'
import { theirs, useRecordForm } from './useRecordForm'

/**
 * `prices` lets a row differ from the stored one in nothing but its prices. That counts as a
 * change by others, but wouldn't count as typing by the user.
 */
const read = (fee: string, currency: string, name: string, days: number[] = [], prices = 1) => ({
  fee,
  currency,
  converted: '',
  name,
  days: days.map((day) => newRow({ day, prices })),
})
const before = read('100', 'INR', 'French', [1])

test.each([
  ['nothing', read('100', 'INR', 'French', [1]), { ...before, converted: '1' }, {}],
  [
    'what the user left alone',
    read('200', 'INR', 'Français', [1]),
    before,
    { fee: '200', converted: '', name: 'Français' },
  ],
  [
    'not what was typed',
    read('200', 'INR', 'Français', [1]),
    { ...before, name: 'x', converted: '1' },
    { fee: '200', converted: '' },
  ],
  [
    'what a row costs elsewhere',
    read('100', 'INR', 'French', [1], 2),
    before,
    { days: [expect.objectContaining({ prices: 2 })] },
  ],
  ['no amount without its currency', read('3', 'USD', 'F', [1]), { ...before, fee: '150' }, { name: 'F' }],
])('a form takes over from others %s', (_, next, mine, changes) => {
  // In the case with USD, the typed 150 holds back fee, currency and `converted` together, so only
  // the name comes through.
  expect(theirs(before, next, mine, [{ typed: ['fee', 'currency'], derived: ['converted'] }])).toEqual(
    changes,
  )
})

test('a form begins with what its own load answers, and follows from then on', async () => {
  jest.useFakeTimers()
  // From the last visit.
  saveCourse({ id: 5, name: 'Old', language: 'English' })
  // Each call of `load` replaces this function, so it settles the latest read: first the one that
  // opens the form, later the one that `save` starts.
  let answer!: (course: CourseRecord) => void
  const load = () => new Promise<CourseRecord>((resolve) => (answer = resolve))
  const form = renderHook(() =>
    useRecordForm(['course', 5], load, {
      read: ({ name = '', language = '' }: Partial<CourseRecord> = {}) => ({ name, language }),
      checks: [],
    }),
  )
  // Advancing by 0 milliseconds lets promise callbacks and timers that are already due run inside
  // `act`, so the next expectation sees the redrawn form.
  const settle = (change: () => void) =>
    act(async () => {
      change()
      await jest.advanceTimersByTimeAsync(0)
    })
  // The cached 'Old' doesn't open the form; it waits for its own load.
  expect(form.result.current.until).toBeDefined()
  await settle(() => answer({ id: 5, name: 'Algebra', language: 'Tamil' }))
  expect(form.result.current).toMatchObject({
    until: undefined,
    values: { name: 'Algebra', language: 'Tamil' },
  })

  await settle(() => form.result.current.set({ name: 'Geometry' }))
  // The name was typed and stays 'Geometry'; the language was left alone and goes from Tamil to
  // Hindi.
  await settle(() => saveCourse({ id: 5, name: 'Calculus', language: 'Hindi' }))
  expect(form.result.current.values).toEqual({ name: 'Geometry', language: 'Hindi' })

  // On a slow line it is sent all the same.
  let sent!: Promise<unknown>
  await settle(() => void (sent = form.result.current.save(async (values) => values)))
  // Without `isCovered` the read has no time limit put on it, so the save is still waiting after
  // 20 seconds and goes on once the answer comes.
  await act(() => jest.advanceTimersByTimeAsync(20_000))
  await settle(() => answer({ id: 5, name: 'Calculus', language: 'Urdu' }))
  expect(await sent).toEqual({ name: 'Geometry', language: 'Urdu' })
  queryClient.clear()
  jest.useRealTimers()
})

const offline = { message: 'Network request failed' }
/**
 * Differs from the opened record in both fields, yet only Urdu can arrive, because every case
 * types a name first.
 */
const newest = { id: 5, name: 'Calculus', language: 'Urdu' }
interface Service {
  answer(course: CourseRecord | null): void
  fail(error: unknown): void
  /** The user goes to another page, and the pieces of this one say that they have nothing any more. */
  leave(): void
}
test.each<[string, (service: Service) => void, unknown]>([
  [
    'takes over what nobody was told of',
    ({ answer }) => answer(newest),
    { name: 'Geometry', language: 'Urdu' },
  ],
  [
    'goes out as it stands when no list has it',
    ({ answer }) => answer(null),
    { name: 'Geometry', language: 'Tamil' },
  ],
  [
    'is sent as it stood when its page was left',
    ({ answer, leave }) => {
      leave()
      answer(newest)
    },
    { name: 'Geometry', language: 'Urdu' },
  ],
  ["isn't sent when that makes it wrong", ({ answer }) => answer({ id: 5, name: 'Calculus' }), unsent],
  ["isn't sent when the record can't be read", ({ fail }) => fail(offline), offline],
  [
    "isn't sent for somebody else",
    ({ answer }) => {
      // The session changes while the read is pending, so `save` neither merges the answer nor
      // sends, and throws `unsent`.
      setAuth({ id: 2 })
      answer(newest)
    },
    unsent,
  ],
])('a changed record %s', async (_, happen, outcome) => {
  // Holds the two ends of the latest read, since each `load` overwrites it.
  let service!: Pick<Service, 'answer' | 'fail'>
  const load = () => new Promise<CourseRecord | null>((answer, fail) => (service = { answer, fail }))
  const { result, unmount } = renderHook(() =>
    useRecordForm(['course', 5], load, {
      read: ({ name = '', language = '' }: Partial<CourseRecord> = {}) => ({ name, language }),
      checks: [{ test: ({ language }) => (language ? null : { language: 'Select a language' }) }],
    }),
  )
  await act(async () => service.answer({ id: 5, name: 'Algebra', language: 'Tamil' }))
  await waitFor(() => expect(result.current.until).toBeUndefined())
  act(() => result.current.set({ name: 'Geometry' }))
  let sent!: Promise<unknown>
  // Turns a rejection into a plain value, so one comparison serves for sent values and errors
  // alike, and no rejection goes unhandled.
  act(() => void (sent = result.current.save(async (values) => values).catch((error: unknown) => error)))
  const leave = () => {
    unmount()
    // Comes after the unmount, when `set` ignores changes. Were it obeyed, the empty name would be
    // sent, as the check looks only at the language.
    result.current.set({ name: '' })
  }
  // Spread only after `save` has begun: the functions from the opening read belong to a promise
  // that is already settled.
  happen({ ...service, leave })
  expect(await act(() => sent)).toEqual(outcome)
  queryClient.clear()
})

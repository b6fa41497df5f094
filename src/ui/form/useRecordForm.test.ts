import { act, renderHook } from '@testing-library/react-native'
import { queryClient, saveCourse } from '@/core/kept/cache'
import type { CourseRecord } from '@/records/course'
import { newRow } from './useForm'
import { theirs, useRecordForm } from './useRecordForm'

const read = (fee: string, currency: string, name: string, days: number[] = []) => ({
  fee,
  currency,
  converted: '',
  name,
  days: days.map((day) => newRow({ day })),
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
  ['no amount without its currency', read('3', 'USD', 'F', [1]), { ...before, fee: '150' }, { name: 'F' }],
])('a form takes over from others %s', (_, next, mine, changes) => {
  expect(theirs(before, next, mine, [{ typed: ['fee', 'currency'], derived: ['converted'] }])).toEqual(
    changes,
  )
})

test('a form begins with what its own load answers, and follows from then on', async () => {
  jest.useFakeTimers()
  // From the last visit.
  saveCourse({ id: 5, name: 'Old', language: 'English' })
  let answer!: (course: CourseRecord) => void
  const load = () => new Promise<CourseRecord>((resolve) => (answer = resolve))
  const form = renderHook(() =>
    useRecordForm(['course', 5], load, {
      read: ({ name = '', language = '' }: Partial<CourseRecord> = {}) => ({ name, language }),
      checks: [],
    }),
  )
  const settle = (change: () => void) =>
    act(async () => {
      change()
      await jest.advanceTimersByTimeAsync(0)
    })
  expect(form.result.current.until).toBeDefined()
  await settle(() => answer({ id: 5, name: 'Algebra', language: 'Tamil' }))
  expect(form.result.current).toMatchObject({
    until: undefined,
    values: { name: 'Algebra', language: 'Tamil' },
  })

  await settle(() => form.result.current.set({ name: 'Geometry' }))
  await settle(() => saveCourse({ id: 5, name: 'Calculus', language: 'Hindi' }))
  expect(form.result.current.values).toEqual({ name: 'Geometry', language: 'Hindi' })

  // Of some records nobody is told.
  const sent = form.result.current.newest()
  await settle(() => answer({ id: 5, name: 'Calculus', language: 'Urdu' }))
  expect(await sent).toEqual({ name: 'Geometry', language: 'Urdu' })
  queryClient.clear()
  jest.useRealTimers()
})

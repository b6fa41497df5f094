import { act, renderHook } from '@testing-library/react-native'
import { queryClient, saveCourse } from '@/core/kept/cache'
import type { CourseRecord } from '@/records/course'
import { useLoad } from './useLoad'
import { useNewest } from './useNewest'

test('a form waits for the load that its page has begun, and keeps the record that it began with', async () => {
  jest.useFakeTimers()
  const settle = () => act(() => jest.advanceTimersByTimeAsync(0))
  saveCourse({ id: 5, fee: 100 })
  let answer!: (course: CourseRecord) => void
  const load = jest.fn(() => new Promise<CourseRecord>((resolve) => (answer = resolve)))
  renderHook(() => useLoad(['course', 5], load))
  const form = renderHook(() => useNewest('course', 5, load))
  expect(form.result.current.data).toBeUndefined()
  answer({ id: 5, fee: 200 })
  await settle()
  expect([form.result.current.data?.fee, load.mock.calls.length]).toEqual([200, 1])

  act(() => saveCourse({ id: 5, fee: 300 }))
  await settle()
  expect(form.result.current.data?.fee).toBe(200)
  // Nothing is under way: the next form opens at once.
  expect(renderHook(() => useNewest('course', 5, load)).result.current.data?.fee).toBe(300)
  queryClient.clear()
  jest.useRealTimers()
})

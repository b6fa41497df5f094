/*
 * Runs the useStudents hook against a mocked service and watches how its selection follows the
 * list and the ticks. Fake timers control both the loading and the delayed retry, so each step has
 * to be let through by advancing them inside act. The two tests use different classrooms, which
 * keeps their loaded lists apart.
 */
import { act, renderHook } from '@testing-library/react-native'
import { getAllFollowersOfClassroomApi } from '@/api/classroomMembers'
import { observables } from '@/core/hubs/observables'
import { networkFailed, retryDelay } from '@/core/services/failure'
import { setEnterprise } from '@/core/user/session'
import type { ClassroomSubscriberRecord } from '@/records/people'
import { useStudents } from './useStudents'

jest.mock('@/api/classroomMembers', () => ({ getAllFollowersOfClassroomApi: jest.fn() }))

// With the feature on, student 2, whose access ended in 2020, is left out before present and
// absent are worked out.
test('whose access has ended is neither present nor absent, also after "All"', async () => {
  jest.useFakeTimers()
  setEnterprise({ features: { disableAddAttendanceForDisabledStudents: true } })
  const students = [{ id: 1 }, { id: 2, disableAfter: '2020-01-01T00:00:00' }, { id: 3 }]
  jest.mocked(getAllFollowersOfClassroomApi).mockResolvedValue(students as ClassroomSubscriberRecord[])
  const { result } = renderHook(() => useStudents(5))
  // Advancing by 0 passes no time but lets the mocked answer arrive and render.
  await act(() => jest.advanceTimersByTimeAsync(0))
  // Reads result.current anew at each call, since every render replaces it.
  const seen = () => {
    const { present, absent, isAll } = result.current.selection
    return [present, absent.map(({ id }) => id), isAll]
  }
  // Student 2 is missing from both lists, and still isAll holds.
  const all = [[1, 3], [], true]
  expect(seen()).toEqual(all)
  act(() => result.current.toggle(students[0] as ClassroomSubscriberRecord))
  expect(seen()).toEqual([[3], [1], false])
  // One student is absent, so this press ticks everybody and forgets the exception; only the next
  // one clears all.
  act(() => result.current.toggleAll())
  expect(seen()).toEqual(all)
  act(() => result.current.toggleAll())
  expect(seen()).toEqual([[], [1, 3], false])
})

test('nobody is ticked off before the newest list is there: whoever joined since would count as absent', async () => {
  jest.useFakeTimers()
  const list = (...ids: number[]) => ids.map((id) => ({ id })) as ClassroomSubscriberRecord[]
  jest.mocked(getAllFollowersOfClassroomApi).mockResolvedValue(list(1, 2))
  const settle = () => act(() => jest.advanceTimersByTimeAsync(0))
  // The first visit leaves a list of two behind, which the second visit finds until the new answer
  // comes.
  const first = renderHook(() => useStudents(6))
  await settle()
  first.unmount()
  jest.mocked(getAllFollowersOfClassroomApi).mockResolvedValue(list(1, 2, 3))
  const { result } = renderHook(() => useStudents(6))
  // Older students are on hand, but the list isn't the newest yet.
  expect(result.current.load.current).toBe(false)
  await settle()
  act(() => result.current.toggle(list(1)[0]!))
  // Student 3 counts as present without a press, because the ticks say "everybody but 1".
  expect(result.current.selection.present).toEqual([2, 3])

  // After a break they are asked for again, until there is an answer.
  jest.mocked(getAllFollowersOfClassroomApi).mockRejectedValueOnce({ message: networkFailed })
  // The reload that this sets off is the one call that fails; later calls get the three students
  // again.
  act(() => observables.triggerSocketReconnectionObservable(true))
  await settle()
  expect(result.current.load.failed).toBeDefined()
  // Goes just past the delay, so that the retry has both started and been answered.
  await act(() => jest.advanceTimersByTimeAsync(retryDelay + 100))
  expect(result.current.load.current).toBe(true)
})

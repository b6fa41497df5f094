/*
 * Checks which records a page's parameters name, and that the page closes with the right words
 * when one of them is deleted. Deletions go through the real hub, while closing and focus are
 * mocked; the toasts are gathered in one array that is emptied before each test.
 */
import { act, renderHook } from '@testing-library/react-native'
import { observables } from '@/core/hubs/observables'
import { getToasts } from '@/core/common/toast'
import { useAction } from './useAction'
import { recordsIn, useLeaveWhenGone } from './useLeaveWhenGone'

const mockClose = jest.fn()
jest.mock('@/ui/navigation/useMoves', () => ({ useMoves: () => ({ close: mockClose }) }))
let mockIsFocused = true
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // The flag is read at each call, so a test can set it after the mock has been made.
  useNavigation: () => ({ isFocused: () => mockIsFocused }),
}))
const said: string[] = []
beforeAll(() => void getToasts().subscribe(({ message }) => said.push(message)))
beforeEach(() => {
  said.length = 0
  mockClose.mockClear()
  mockIsFocused = true
})

// Only undefined is left out, so an empty id stays as `course `; null goes because `idOf` reads
// its `id` as undefined.
test.each([
  [{ classroomID: 5, courseID: '', title: 'A' }, ['classroom 5', 'course ']],
  [{ classroomId: 5, fromCourse: true }, ['course 5']],
  [{ batchId: 5, clgClassroom: { id: 6, name: 'A' } }, ['course 5', 'clgClassroom 6']],
  [{ classroomID: null, organization: undefined }, []],
  [undefined, []],
])('%j: %j', (params, records) =>
  expect(recordsIn(params).map(({ kind, id }) => `${kind} ${id}`)).toEqual(records),
)

const remove = (id: number | string) =>
  act(() => observables.triggerClassroomObservables({ channel: { id }, delete: true }))

test.each([
  ['in front', true, ['Classroom not found']],
  ['beneath another', false, []],
])('a page %s closes when a colleague deletes its classroom', (_, isFocused, words) => {
  mockIsFocused = isFocused
  renderHook(() => useLeaveWhenGone({ classroomID: 7 }))
  remove(8)
  expect(mockClose).not.toHaveBeenCalled()
  // The id comes as text here and still matches the number 7.
  remove('7')
  expect(mockClose).toHaveBeenCalledTimes(1)
  expect(said).toEqual(words)
})

test('whoever deletes it reads nothing, whether the frame or the answer comes first', async () => {
  let answer = () => {}
  const { result } = renderHook(() => {
    useLeaveWhenGone({ classroomID: 7 })
    return useAction(() => new Promise<void>((resolve) => (answer = resolve)), { saved: () => remove(7) })
  })
  // The request is sent synchronously within `start`, so `answer` is already the real resolver
  // below.
  act(() => result.current.start())
  remove(7)
  await act(async () => answer())
  // Once for the frame and once for `saved`, which runs before `acting` falls back to 0; the
  // mocked close leaves the page mounted.
  expect(mockClose).toHaveBeenCalledTimes(2)
  expect(said).toEqual([])
})

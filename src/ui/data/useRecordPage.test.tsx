import { act, renderHook } from '@testing-library/react-native'
import { ClassroomRole } from '@/core/common/enums'
import { departmentObservable } from '@/core/hubs/departmentObservable'
import { observables } from '@/core/hubs/observables'
import { keepRecordsCurrent, queryClient, saveClassroom } from '@/core/kept/cache'
import type { ClassroomRecord } from '@/records/classroom'
import { useHandedRecord, useRecordPage } from './useRecordPage'

const mockClose = jest.fn()
jest.mock('@/ui/navigation/useMoves', () => {
  const moves = { close: () => mockClose() }
  return { useMoves: () => moves }
})

beforeAll(() => void keepRecordsCurrent())
beforeEach(() => {
  jest.useFakeTimers()
  queryClient.clear()
  mockClose.mockClear()
})
const settle = () => act(() => jest.advanceTimersByTimeAsync(0))

test('a page that was handed a classroom follows its role, and closes when the classroom goes', () => {
  const handed: ClassroomRecord = { id: 7, name: '10-A', role: ClassroomRole.TUTOR }
  const { result } = renderHook(() => useHandedRecord('classroom', handed))
  expect(result.current).toEqual(handed)
  act(() => observables.triggerClassroomObservables({ channel: { id: '7', role: ClassroomRole.ANALYST } }))
  expect(result.current).toMatchObject({ name: '10-A', role: ClassroomRole.ANALYST })

  act(() => observables.triggerClassroomObservables({ channel: { id: 8 }, delete: true }))
  expect(mockClose).not.toHaveBeenCalled()
  act(() => observables.triggerClassroomObservables({ channel: { id: '7' }, delete: true }))
  expect(mockClose).toHaveBeenCalledTimes(1)
})

test('a page shows what is known, then what it has loaded, then each change', async () => {
  saveClassroom({ id: 7, name: 'Known' })
  const load = jest.fn().mockResolvedValue({ id: 7, name: 'Loaded', stars: 4 })
  const { result } = renderHook(() => useRecordPage('classroom', 7, load))
  expect(result.current.record?.name).toBe('Known')
  await settle()
  expect(result.current.record).toEqual({ id: 7, name: 'Loaded', stars: 4 })
  act(() => observables.triggerClassroomObservables({ channel: { id: 7, name: 'Changed' } }))
  await settle()
  expect(result.current.record).toMatchObject({ name: 'Changed', stars: 4 })
})

test('a department changes on its page, too', async () => {
  const load = jest.fn().mockResolvedValue({ id: 3, name: 'Physics', vision: 'Wide' })
  const { result } = renderHook(() => useRecordPage('department', 3, load))
  await settle()
  act(() => departmentObservable.triggerDepartmentObservable({ department: { id: '3', name: 'Science' } }))
  await settle()
  expect(result.current.record).toMatchObject({ name: 'Science', vision: 'Wide' })
})

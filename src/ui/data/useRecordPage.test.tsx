import { act, renderHook } from '@testing-library/react-native'
import { ClassroomRole } from '@/core/common/enums'
import { departmentObservable } from '@/core/hubs/departmentObservable'
import { observables } from '@/core/hubs/observables'
import { keepRecordsCurrent, queryClient, saveClassroom } from '@/core/kept/cache'
import type { ClassroomRecord } from '@/records/classroom'
import { useHandedRecord, useRecordPage } from './useRecordPage'

jest.mock('@/ui/navigation/useMoves', () => ({ useMoves: () => ({}) }))

beforeAll(() => void keepRecordsCurrent())
beforeEach(() => {
  jest.useFakeTimers()
  queryClient.clear()
})
const settle = () => act(() => jest.advanceTimersByTimeAsync(0))

test('a page that was handed a classroom follows its role', () => {
  const handed: ClassroomRecord = { id: 7, name: '10-A', role: ClassroomRole.TUTOR }
  const { result } = renderHook(() => useHandedRecord('classroom', handed))
  expect(result.current).toEqual(handed)
  act(() => observables.triggerClassroomObservables({ channel: { ...handed, role: ClassroomRole.ANALYST } }))
  expect(result.current).toEqual({ ...handed, role: ClassroomRole.ANALYST })
})

test('a page shows what is known, then what it has loaded, then each change; what a change leaves out is gone', async () => {
  saveClassroom({ id: 7, name: 'Known' })
  const load = jest.fn().mockResolvedValue({ id: 7, name: 'Loaded', stars: 4 })
  const { result } = renderHook(() => useRecordPage('classroom', 7, load))
  expect(result.current.record?.name).toBe('Known')
  await settle()
  expect(result.current.record).toEqual({ id: 7, name: 'Loaded', stars: 4 })
  act(() => observables.triggerClassroomObservables({ channel: { id: 7, name: 'Changed' } }))
  await settle()
  expect(result.current.record).toEqual({ id: 7, name: 'Changed' })
})

test('a department changes on its page, too', async () => {
  const load = jest.fn().mockResolvedValue({ id: 3, name: 'Physics' })
  const { result } = renderHook(() => useRecordPage('department', 3, load))
  await settle()
  act(() => departmentObservable.triggerDepartmentObservable({ department: { id: '3', name: 'Science' } }))
  await settle()
  expect(result.current.record).toMatchObject({ name: 'Science' })
})

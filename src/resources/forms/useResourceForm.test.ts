/*
 * Checks how the resource form follows its resource and folder through moves, deletions and lost
 * messages, and when a refused folder list counts as the end of the folder. The API and the
 * navigation are mocked, while the observables, the query cache and the leave guard are real.
 * Changes are sent through tell and reconnect, which wait inside act until the hook has caught up.
 */
import { act, renderHook } from '@testing-library/react-native'
import { observables } from '@/core/hubs/observables'
import { queryClient } from '@/core/kept/cache'
import type { ApiErrorRecord } from '@/records/common'
import type { ResourceRecord } from '@/records/work'
import { useRefused } from '@/resources/folders/useFolderPath'
import { addGuard } from '@/ui/navigation/useLeaveGuard'
import { useResourceForm } from './useResourceForm'

const mockLoad = jest.fn()
// The arrow function puts off reading mockLoad until a call, because jest lifts jest.mock above
// the constants.
jest.mock('@/api/classroomResources', () => ({
  loadResourcesApi: (...asked: unknown[]) => mockLoad(...asked),
}))
const mockClose = jest.fn()
jest.mock('@/ui/navigation/useMoves', () => ({ useMoves: () => ({ close: mockClose }) }))

afterAll(() => queryClient.clear())

const link = { id: 9, title: 'Link', groupID: 3 }
/**
 * The timer fires after the promises already pending have run, so loads and state updates are
 * finished before a test looks at the result.
 */
const settle = (change: () => void = () => undefined) =>
  act(async () => {
    change()
    await new Promise((resolve) => setTimeout(resolve))
  })
/**
 * Channel 5 is the classroom that open uses.
 */
const tell = (resource: ResourceRecord, gone = false) =>
  settle(() => observables.triggerResourcesWebsocketObservable({ channelID: 5, resource, delete: gone }))
const reconnect = () => settle(() => observables.triggerSocketReconnectionObservable())
const open = (resourceId?: number) =>
  renderHook(() =>
    useResourceForm({ id: 5, fromCourse: false, folderId: 3, resourceId }, (record) => ({
      title: record?.title ?? '',
    })),
  ).result

test('a resource that colleagues move stays in its form, also when nobody hears of it', async () => {
  // The folder in which the mocked service holds the link; a load of another folder comes back
  // empty.
  let place: unknown = 3
  mockLoad.mockImplementation(async (_id, _page, _size, folder) => ({ body: folder === place ? [link] : [] }))
  const form = open(9)
  await settle()
  place = 4
  await tell({ ...link, title: 'Moved', groupID: 4 })
  await reconnect()
  // The fourth argument is the folder: the message moved the form from 3 to 4, so the reload asks
  // there.
  expect(mockLoad.mock.lastCall![3]).toBe(4)
  expect(form.current.record).toEqual(link)
  // Now the link has moved without a message. The form still asks folder 4, gets nothing, and must
  // keep the last record it had.
  place = null
  await reconnect()
  expect(form.current.record).toEqual(link)
})

// The folder goes from 3 to 2 and then to null, which the form hands out as undefined.
test('what is new goes into the folder above one that is deleted', async () => {
  const form = open()
  await tell({ id: 3, groupID: 2 }, true)
  await tell({ id: 2, groupID: null }, true)
  expect(form.current.folderId).toBeUndefined()
})

test('a folder is gone once its list is refused again, not at the first time', () => {
  const leave = jest.fn()
  // A function, so that each refusal is a new object, as from a new request.
  const refused = () => ({ status: 404, message: 'Folder not found' })
  const list = renderHook((failed: ApiErrorRecord | undefined) => useRefused(3, failed, leave), {
    initialProps: refused(),
  })
  list.rerender(undefined)
  list.rerender(refused())
  expect(leave).not.toHaveBeenCalled()
  list.rerender(refused())
  expect(leave).toHaveBeenCalledTimes(1)
})

test('the form of a deleted resource stays open while it holds what somebody typed', async () => {
  open(9)
  // Stands for unsaved typing; calling free releases it, and only then may the form close.
  const free = addGuard('form', { key: 'form', isOwn: false, isWork: true })
  await tell(link, true)
  expect(mockClose).not.toHaveBeenCalled()
  await settle(free)
  expect(mockClose).toHaveBeenCalledTimes(1)
})

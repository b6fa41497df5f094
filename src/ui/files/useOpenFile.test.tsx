/*
 * Runs the same opening twice against the fake file store, first with the page out of focus, then
 * in focus. What `receive` puts into `held` outlives the first hook, so the second opening finds
 * the file at `place` and goes straight to showing it. The count of one download rests on that
 * shared store.
 */
import { act, renderHook } from '@testing-library/react-native'
import { showToast } from '@/core/common/toast'
import { files, held } from '@/platform/files/fake'
import { openDeviceFile } from './openDeviceFile'
import { useOpenFile } from './useOpenFile'

/**
 * Jest lifts the mock factories above the imports and lets them reach outer variables whose names
 * begin with `mock`.
 */
let mockFocused = true
jest.mock('@react-navigation/native', () => ({ useNavigation: () => ({ isFocused: () => mockFocused }) }))
jest.mock('@/ui/navigation/moves', () => ({}))
jest.mock('@/platform/files', () => require('@/platform/files/fake'))
jest.mock('@/core/common/toast', () => ({ showToast: jest.fn() }))
jest.mock('./openDeviceFile', () => ({ openDeviceFile: jest.fn() }))

const essay = { uri: 'https://example.org/7-essay?signed', type: 'application/msword', title: 'Essay' }
const place = '/Downloads/essay.doc'

async function open() {
  const { result } = renderHook(() => useOpenFile(essay, { place }))
  await act(async () => {
    result.current.open()
    // The hook waits 800 ms between arrival and opening; a shorter wait here would check too
    // early.
    await new Promise((resolve) => setTimeout(resolve, 900))
  })
}
beforeEach(() => {
  jest.clearAllMocks()
  mockFocused = true
  files.receive = jest.fn(async ({ path }) => {
    held.set(path, new Blob(['essay']))
    return { status: 200, type: '' }
  })
})

test('a document is fetched once, and opens only over the page that asked', async () => {
  mockFocused = false
  await open()
  expect(openDeviceFile).not.toHaveBeenCalled()
  expect(showToast).toHaveBeenCalledWith('Essay downloaded!')
  mockFocused = true
  await open()
  expect(openDeviceFile).toHaveBeenCalledWith(place, 'doc', 'Essay.doc')
  expect(files.receive).toHaveBeenCalledTimes(1)
})

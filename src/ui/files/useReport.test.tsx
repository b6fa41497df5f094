/*
 * Follows one report on fake timers from the request to the opened document. `seen` collects, in
 * order, the call of `opens` and the value of `busy` at the moment the document opens, so a box
 * still standing then would show as true.
 */
import { act, renderHook } from '@testing-library/react-native'
import blobUtil from 'react-native-blob-util'
import { transfer } from '@/core/services/transfer'
import { useReport } from './useReport'

jest.mock('@/core/services/transfer', () => ({ transfer: jest.fn() }))
jest.mock('@/platform/files', () => require('@/platform/files/fake'))
jest.mock('react-native-blob-util', () => ({
  fs: { dirs: { DocumentDir: '/documents' } },
  ios: { openDocument: jest.fn() },
}))

// Tests run the iOS side, where a file that opens beneath a dialog never shows.
test('the box that waits for a report and the sheet that asked for it go before it opens', async () => {
  jest.useFakeTimers()
  jest.mocked(transfer).mockResolvedValue('/documents/a.pdf')
  const { result } = renderHook(useReport)
  const seen: unknown[] = []
  jest.mocked(blobUtil.ios.openDocument).mockImplementation(async () => void seen.push(result.current.busy))
  void act(() => void result.current.get({ url: '/a', name: 'a.pdf', opens: () => seen.push('closed') }))
  expect(result.current.busy).toBe(true)
  // Small steps, each in its own `act`, let React draw between timers; one jump of 1000 ms could
  // open the document before `result.current` shows the new `busy`.
  for (let ms = 0; ms < 1000; ms += 10) await act(() => jest.advanceTimersByTimeAsync(10))
  expect(seen).toEqual(['closed', false])
})

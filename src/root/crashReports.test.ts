import { storage } from '@/core/kept/storage'
import { onUncaughtError } from '@/platform/uncaught'
import { handleError } from './crashReports'

type Crash = (error: Error, isFatal: boolean) => void
let crash: Crash
const end = jest.fn()
const system = { getGlobalHandler: () => end, setGlobalHandler: (handler: Crash) => (crash = handler) }
Object.assign(globalThis, { ErrorUtils: system })
onUncaughtError(handleError)

test.each([
  ['at once, when its report was sent', async () => ({ status: 200, text: async () => 'ok' }), 0, false],
  ['at once, when nobody takes its report', async () => ({ status: 410, text: async () => '' }), 0, false],
  ['soon, when the report finds no way', () => new Promise(() => undefined), 5000, true],
])('a phone ends a broken app %s', async (_, answer, wait, isKept) => {
  jest.useFakeTimers()
  global.fetch = answer as never
  end.mockClear()
  crash(new Error('Oops'), true)
  expect(end).not.toHaveBeenCalled()
  await jest.advanceTimersByTimeAsync(wait)
  expect(end).toHaveBeenCalledTimes(1)
  expect(!!(await storage.get('crashReport'))).toBe(isKept)
})

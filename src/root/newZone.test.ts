import { observables } from '@/core/hubs/observables'
import * as connection from '@/core/services/connection'
import * as locale from '@/platform/locale'
import { hold } from '@/platform/lock'
import * as device from '@/platform/store/otherWindows'
import { navigationRef } from '@/ui/navigation/moves'
import { addGuard } from '@/ui/navigation/useLeaveGuard'
import { followZone, noteCall } from './newZone'

jest.mock('@/messaging', () => ({ isWriting: () => false }))
jest.mock('@/platform/appState', () => ({ currentAppState: () => 'active' }))

let stop: () => void
const begun = jest.spyOn(device, 'startAnew').mockImplementation()
beforeEach(() => {
  jest.useFakeTimers()
  begun.mockClear()
  jest.spyOn(locale, 'hasNewZone').mockReturnValue(true)
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true)
  jest.spyOn(navigationRef, 'getRootState').mockReturnValue(undefined as never)
  stop = followZone()
})
afterEach(() => stop())

const goTo = (index: number) => {
  jest.spyOn(navigationRef, 'getRootState').mockReturnValue({ index } as never)
  observables.triggerPageRouteObservable('')
}
const look = async () => {
  await jest.advanceTimersByTimeAsync(3000)
  return begun.mock.calls.length
}

test.each([
  ['a class, a payment or an upload', () => hold('live class')],
  ['what was typed', () => addGuard('form', { key: 'form', isOwn: false, isWork: true })],
  [
    'pages that no network could bring again',
    () => {
      const offline = jest.spyOn(connection, 'isReachable').mockReturnValue(false)
      return () => offline.mockRestore()
    },
  ],
])('the app begins anew in another zone, but not at the cost of %s', async (_work, begin) => {
  const end = begin()
  observables.triggerAppStateObservable('active')
  expect(await look()).toBe(0)
  void end()
  goTo(1)
  expect(await look()).toBe(1)
})

test('the page of a link that has opened the app stays until the user is at the home', async () => {
  observables.triggerAppStateObservable('background')
  noteCall()
  goTo(1)
  observables.triggerAppStateObservable('active')
  expect(await look()).toBe(0)
  goTo(0)
  expect(await look()).toBe(1)
})

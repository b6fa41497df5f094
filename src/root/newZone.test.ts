import { observables } from '@/core/hubs/observables'
import * as connection from '@/core/services/connection'
import * as locale from '@/platform/locale'
import { hold } from '@/platform/lock'
import * as device from '@/platform/store/otherWindows'
import { addBackHandler } from '@/ui/navigation/back'
import { navigationRef } from '@/ui/navigation/moves'
import { addGuard } from '@/ui/navigation/useLeaveGuard'
import { followZone, noteCall } from './newZone'

jest.mock('@/messaging', () => ({ isWriting: () => false }))
jest.mock('@/platform/appState', () => ({ currentAppState: () => 'active' }))

let stop: () => void
const begun = jest.spyOn(device, 'startAnew').mockImplementation()
beforeAll(() => void jest.useFakeTimers())
beforeEach(() => {
  // The test before is forgotten by then.
  jest.advanceTimersByTime(60_000)
  begun.mockClear()
  jest.spyOn(locale, 'hasNewZone').mockReturnValue(true)
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true)
  goTo(0)
  stop = followZone()
})
afterEach(() => stop())

let comeOnline: () => void
jest.spyOn(connection, 'onReturn').mockImplementation((run) => {
  comeOnline = run
  return () => undefined
})
const goTo = (index: number) => {
  jest.spyOn(navigationRef, 'getRootState').mockReturnValue({ index } as never)
  observables.triggerPageRouteObservable('')
}
const look = async () => {
  await jest.advanceTimersByTimeAsync(3000)
  return begun.mock.calls.length
}
const leaveFor = async (minutes: number, meanwhile = () => {}) => {
  observables.triggerAppStateObservable('background')
  await jest.advanceTimersByTimeAsync(minutes * 60_000)
  meanwhile()
  observables.triggerAppStateObservable('active')
}

test.each([
  ['a class, a payment or an upload', () => hold('live class')],
  ['what was typed', () => addGuard('form', { key: 'form', isOwn: false, isWork: true })],
  ['the menu that is open', () => addBackHandler('overlay', () => true)],
  [
    'pages that no network could bring again',
    () => {
      const offline = jest.spyOn(connection, 'isReachable').mockReturnValue(false)
      return () => offline.mockRestore()
    },
  ],
])('the app begins anew in another zone, but not at the cost of %s', async (_work, begin) => {
  const end = begin()
  await leaveFor(60)
  expect(await look()).toBe(0)
  void end()
  goTo(0)
  expect(await look()).toBe(1)
})

test('a network that comes late after a journey still finds the page that nobody has touched', async () => {
  goTo(1)
  const offline = jest.spyOn(connection, 'isReachable').mockReturnValue(false)
  await leaveFor(60)
  expect(await look()).toBe(0)
  offline.mockRestore()
  comeOnline()
  expect(await look()).toBe(1)
})

test.each([
  ['stays after a short absence', 5, undefined],
  ['goes after a long absence', 60, undefined],
  ['stays when a link has opened it', 60, noteCall],
])('a page %s', async (name, minutes, meanwhile) => {
  goTo(1)
  await leaveFor(minutes, meanwhile)
  const goes = name.startsWith('goes')
  expect(await look()).toBe(Number(goes))
  await jest.advanceTimersByTimeAsync(15_000)
  goTo(0)
  expect(await look()).toBe(goes ? 2 : 1)
})

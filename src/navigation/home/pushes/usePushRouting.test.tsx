import { act, renderHook } from '@testing-library/react-native'
import { observables } from '@/core/hubs/observables'
import { getPushNotificationData, setPushNotificationData } from '@/core/user/session'
import { navigationRef } from '@/ui/navigation/moves'
import * as following from './follow'
import { usePushRouting } from './usePushRouting'

const followed = jest.spyOn(following, 'managePushNotificationData').mockReturnValue()
const ready = jest.spyOn(navigationRef, 'isReady')
const types = () => followed.mock.calls.map(([data]) => data.type)

const tap = (type: string) => {
  const message = { data: { type } }
  setPushNotificationData(message)
  observables.triggerPushNotificationObservable(message)
}

beforeEach(() => {
  followed.mockClear()
  ready.mockReturnValue(true)
})

test('the notification that opened the app waits for the navigator, and only the last one', () => {
  ready.mockReturnValue(false)
  tap('notice_board')
  renderHook(() => usePushRouting(() => undefined))
  act(() => tap('notification'))
  expect(types()).toEqual([])
  ready.mockReturnValue(true)
  act(() => observables.triggerNavigationContainerLoadedObservable())
  act(() => observables.triggerNavigationContainerLoadedObservable())
  expect([types(), getPushNotificationData()]).toEqual([['notification'], undefined])
})

test('a home that comes after the navigator follows what is kept; later taps are followed at once', () => {
  tap('notice_board')
  const closeDrawer = jest.fn()
  renderHook(() => usePushRouting(closeDrawer))
  expect(types()).toEqual(['notice_board'])
  act(() => tap('notification'))
  expect([types(), closeDrawer.mock.calls.length]).toEqual([['notice_board', 'notification'], 2])
})

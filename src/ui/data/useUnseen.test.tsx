import { act, renderHook } from '@testing-library/react-native'
import * as notices from '@/api/notices'
import { queryClient } from '@/core/kept/cache'
import { observables } from '@/core/hubs/observables'
import { setUser } from '@/core/user/session'
import type { UserRoleName } from '@/records/user'
import { useUnseenNotices } from './useUnseen'

const load = jest.spyOn(notices, 'getUnseenNoticesCountApi')
const settle = () => act(() => jest.advanceTimersByTimeAsync(0))

test.each<[UserRoleName, number, number]>([
  ['USER', 4, 2],
  ['ANALYST', 4, 2],
  ['ADMIN', 0, 0],
  ['OWNER', 0, 0],
])('%s, after an announcement: %i unseen, asked %i times', async (role, count, requests) => {
  jest.useFakeTimers()
  queryClient.clear()
  load.mockReset().mockResolvedValueOnce({ count: 3 }).mockResolvedValue({ count: 4 })
  setUser({ id: 1, role })
  const { result } = renderHook(useUnseenNotices)
  await settle()
  act(() => observables.triggerAnnouncementObservable({ notice: { id: 9 } }))
  await settle()
  expect([result.current, load.mock.calls.length]).toEqual([count, requests])
})

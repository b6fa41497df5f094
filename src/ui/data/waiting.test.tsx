import { act, renderHook } from '@testing-library/react-native'
import { getUnseenNoticesCountApi } from '@/api/notices'
import { getUnseenMessagesCountApi } from '@/api/personalChat'
import { observables } from '@/core/hubs/observables'
import { personalChatObervables } from '@/core/hubs/personalChatObervables'
import { queryClient } from '@/core/kept/cache'
import { setUser } from '@/core/user/session'
import type { UserRoleName } from '@/records/user'
import { badgeOf, notificationCount, useWaiting } from './waiting'

jest.mock('@/api/notices', () => ({ getUnseenNoticesCountApi: jest.fn() }))
jest.mock('@/api/personalChat', () => ({ getUnseenMessagesCountApi: jest.fn() }))

const settle = () => act(() => jest.advanceTimersByTimeAsync(0))

beforeEach(() => {
  jest.useFakeTimers()
  queryClient.clear()
})

test.each<[UserRoleName, number, number]>([
  ['USER', 4, 2],
  ['ANALYST', 4, 2],
  ['ADMIN', 0, 0],
  ['OWNER', 0, 0],
])('%s, after an announcement: %i unseen, asked %i times', async (role, count, requests) => {
  const load = jest.mocked(getUnseenNoticesCountApi)
  load.mockReset().mockResolvedValueOnce({ count: 3 }).mockResolvedValue({ count: 4 })
  setUser({ id: 1, role })
  const { result } = renderHook(() => useWaiting('notices'))
  await settle()
  act(() => observables.triggerAnnouncementObservable({ notice: { id: 9 } }))
  await settle()
  expect([result.current, load.mock.calls.length]).toEqual([count, requests])
})

test('a message that was read and then deleted leaves the next new one its badge', async () => {
  const load = jest.mocked(getUnseenMessagesCountApi).mockResolvedValue({ count: 0 })
  const { result } = renderHook(() => useWaiting('chats'))
  await settle()
  const event = { chatID: 5, message: { messageID: 1, author: { id: 7 } } }
  act(() => personalChatObervables.triggerPersonalUserChatMessageObservable({ ...event, delete: true }))
  await settle()
  load.mockResolvedValue({ count: 1 })
  act(() => personalChatObervables.triggerPersonalUserChatMessageObservable(event))
  await settle()
  expect(result.current).toBe(1)
})

test('badges that appear together ask once, later ones again, also after the clock was put back', async () => {
  const load = jest.mocked(getUnseenMessagesCountApi).mockReset().mockResolvedValue({ count: 1 })
  const show = async () => {
    renderHook(() => useWaiting('chats'))
    await settle()
  }
  await show()
  await show()
  expect(load).toHaveBeenCalledTimes(1)
  jest.setSystemTime(Date.now() - 3_600_000)
  await show()
  expect(load).toHaveBeenCalledTimes(2)
})

test('a tab tells what waits in it while another is open, work to students only', () => {
  const counts = { id: 1, unseenMessages: 3, notAttendedAssessments: 2, notAttendedAssignments: 1 }
  const badges = (role: 'FOLLOWER' | 'BROADCASTER', isOpen: boolean) =>
    (['messages', 'assessments', 'assignments'] as const).map((tab) =>
      badgeOf({ ...counts, role }, tab, isOpen),
    )
  expect(badges('FOLLOWER', false)).toEqual([3, 2, 1])
  expect(badges('FOLLOWER', true)).toEqual([0, 0, 0])
  expect(badges('BROADCASTER', false)).toEqual([3, 0, 0])
  expect(notificationCount(counts)).toBe(6)
  expect(notificationCount({ ...counts, notAttendedAssignments: undefined })).toBeUndefined()
})

/*
 * Checks that a class end whose first request fails is sent again only while the same broadcast
 * still runs.
 */
import { getClassroomByIDApi } from '@/api/classrooms'
import { notifyLiveClassroomStop } from '@/api/liveClass'
import { networkFailed } from '@/core/services/failure'
import { setAuth } from '@/core/user/session'
import type { ClassroomRecord } from '@/records/classroom'
import { classEnds } from './classEnds'

jest.mock('@/api/classrooms')
jest.mock('@/api/liveClass')

// The classroom reports the number in the middle. The posted end carries 7, so 7 gives a second
// stop call and 8 leaves it at one.
test.each([
  ['goes out again to the same class', 7, 2],
  ['leaves a class alone that has begun since', 8, 1],
])('an end whose answer got lost %s', async (_, running, sent) => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  setAuth({ id: 104, token: 't' })
  const stop = jest.mocked(notifyLiveClassroomStop)
  stop.mockRejectedValueOnce({ message: networkFailed }).mockResolvedValue(null as never)
  const now = { id: 501, broadcasting: true, broadcastID: running } as ClassroomRecord
  jest.mocked(getClassroomByIDApi).mockResolvedValue(now)
  void classEnds.post(501, { id: 501, broadcastID: 7, time: Date.now() })
  // The retry must come over 3000 ms after the posted time, or the classroom isn't asked.
  await jest.advanceTimersByTimeAsync(20_000)
  expect(stop).toHaveBeenCalledTimes(sent)
})

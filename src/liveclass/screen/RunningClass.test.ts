/*
 * Drives RunningClass through reconnections, late answers and departing hosts, with fake time and
 * mocked APIs in place of a service. A test first tells the shared running state which class was
 * asked for, because RunningClass reads the newest classroom from there and not from its request
 * alone. Then it joins, feeds in records or reconnections through the observables, moves the clock
 * and reads the state back. The state and the observables outlive a test, so each one ends by
 * disconnecting or unsubscribing.
 */
import { getClassroomByIDApi } from '@/api/classrooms'
import {
  exitFromHostApi,
  getLiveClassroomStatusApi,
  participantJoinedApi,
  participantLeftApi,
} from '@/api/liveClass'
import { observables } from '@/core/hubs/observables'
import { setAuth } from '@/core/user/session'
import { Broadcast } from '@/liveclass/conference/Broadcast'
import { ClassReports } from '@/liveclass/conference/ClassReports'
import { getLiveClass, tell } from '@/liveclass/state/running'
import type { ClassroomRecord } from '@/records/classroom'
import { RunningClass } from './RunningClass'

jest.mock('@/api/liveClass')
jest.mock('@/api/classrooms')
jest.mock('@/platform/conference', () => ({}))
jest.mock('@/platform/soundMode', () => ({ beginClassSound() {}, endClassSound() {} }))

/**
 * No conference is ever entered: the class stays 'connecting' after a join, and whatever a real
 * start would set has to be set by hand.
 */
const start = jest.spyOn(Broadcast.prototype, 'start').mockResolvedValue(undefined)
beforeEach(() => {
  jest.useFakeTimers()
  // Forgets the calls but keeps the resolved value, so start goes on being mocked in the next
  // test.
  start.mockClear()
})

// The exit is answered after 5 s, within the 10 s that RunningClass waits for it. The status then
// says that nothing is broadcast, and since user 104 is also the broadcasting admin, the join
// turns into a start.
test('a host whose line broke comes back after the exit has been told, and goes on with the class', async () => {
  setAuth({ id: 104, token: 't' })
  const classroom = { id: 501, broadcastID: 7, broadcastingAdminID: 104, liveClassHosts: [{ userID: 104 }] }
  let isAway = false
  jest.mocked(getLiveClassroomStatusApi).mockImplementation(async () => ({ broadcasting: !isAway }))
  jest
    .mocked(exitFromHostApi)
    .mockImplementation(() => new Promise((told) => setTimeout(() => told((isAway = true)), 5000)))
  // Has to come before the join, which looks for an exit under way just once, at its beginning.
  new ClassReports(classroom, true, () => undefined).exit(classroom)
  const request = { classroom, type: 'join' } as const
  tell({ type: 'asked', request })
  const running = new RunningClass(request)
  // Not awaited: it hangs on the exit's timer, which moves only when the test advances the clock.
  void running.onStartOrJoinLive()
  await jest.advanceTimersByTimeAsync(4000)
  expect(start).not.toHaveBeenCalled()
  await jest.advanceTimersByTimeAsync(1000)
  // The second argument is true only for a join by the one who began the class; here the join has
  // become a start.
  expect(start).toHaveBeenCalledWith(expect.objectContaining({ broadcaster: true }), false)
  running.disconnect()
})

test('whoever has missed the start of a class asks for its number before joining', async () => {
  jest.mocked(getLiveClassroomStatusApi).mockResolvedValue({ broadcasting: true })
  const load = jest.mocked(getClassroomByIDApi)
  load.mockResolvedValue({ id: 501, broadcasting: true, broadcastID: 7 } as ClassroomRecord)
  // Without a number the classroom is loaded and start gets 7; with 8 at hand nothing is loaded
  // and start gets 8. Hence two starts but one load.
  for (const broadcastID of [undefined, 8]) {
    const request = { classroom: { id: 501, broadcasting: true, broadcastID }, type: 'join' } as const
    tell({ type: 'asked', request })
    const running = new RunningClass(request)
    await running.onStartOrJoinLive()
    running.disconnect()
  }
  expect(start.mock.calls.map(([{ classroom }]) => classroom.broadcastID)).toEqual([7, 8])
  expect(load).toHaveBeenCalledTimes(1)
})

// The reconnection asks for the record, which takes 5 s and says that the class is over. Meanwhile
// a live record raises the count of what was heard from 0 to 1, so the late answer is dropped and
// the record is asked for again.
test('a record that was asked for before the host came back puts nobody out', async () => {
  setAuth({ id: 108, token: 't' })
  const classroom = {
    id: 501,
    broadcasting: true,
    broadcastID: 7,
    broadcastingAdminID: 104,
  } as ClassroomRecord
  jest.mocked(getLiveClassroomStatusApi).mockResolvedValue({ broadcasting: true })
  const late = new Promise<ClassroomRecord>((resolve) =>
    setTimeout(() => resolve({ ...classroom, broadcasting: false }), 5000),
  )
  jest.mocked(getClassroomByIDApi).mockReturnValueOnce(late).mockResolvedValue(classroom)
  const request = { classroom, type: 'join' } as const
  tell({ type: 'asked', request })
  const running = new RunningClass(request)
  const leave = running.open()
  await running.onStartOrJoinLive()
  // Reloading draws conclusions from a record that is not live only for somebody who has joined,
  // and the mocked start never sets this.
  running.broadcast!._isJoined = true
  observables.triggerSocketReconnectionObservable(true)
  observables.triggerLiveClassroomObservable({ ...classroom, channelID: 501, delete: false })
  // Long enough for the late answer at 5 s and the second load, but short of the 30 s after which
  // a class that is still connecting is given up.
  await jest.advanceTimersByTimeAsync(6000)
  expect(getLiveClass().status).not.toBe('disconnected')
  leave()
})

test.each([
  ['whose host only reloads goes on', true],
  ['that has ended is left', false],
])('after a lost channel a class %s', async (_, isBack) => {
  setAuth({ id: 108, token: 't' })
  const classroom = { id: 501, broadcastID: 7, broadcastingAdminID: 104 } as ClassroomRecord
  jest.mocked(getLiveClassroomStatusApi).mockResolvedValue({ broadcasting: true })
  // The host's return calls catch on what participantJoinedApi gives, so the mock must return a
  // promise.
  for (const report of [participantJoinedApi, participantLeftApi])
    jest.mocked(report).mockResolvedValue(undefined)
  const load = jest.mocked(getClassroomByIDApi).mockResolvedValue({ ...classroom, broadcasting: false })
  const request = { classroom, type: 'join' } as const
  tell({ type: 'asked', request })
  const running = new RunningClass(request)
  const leave = running.open()
  await running.onStartOrJoinLive()
  running.broadcast!._isJoined = true
  observables.triggerSocketReconnectionObservable(true)
  await jest.advanceTimersByTimeAsync(8000)
  // One record that is not live proves nothing yet: the user is put to waiting, and the record is
  // asked for again 15 s after the first answer.
  expect(getLiveClass()).toMatchObject({ status: 'connecting', isWaitingForHost: true })
  if (isBack) load.mockResolvedValue({ ...classroom, broadcasting: true })
  // Brings the clock to 18 s, past that second look at 15 s. If it is live, the host is back; if
  // not, and nothing was heard in between, the class is left.
  await jest.advanceTimersByTimeAsync(10_000)
  expect(getLiveClass()).toMatchObject({
    status: isBack ? 'connecting' : 'disconnected',
    isWaitingForHost: false,
  })
  leave()
})

// User 104 began the class and is still joined, so a record that names 104 as the missing host
// means that the host is here: the broadcast resumes and nobody waits.
test('whoever began the class goes on with it when its last host leaves', async () => {
  setAuth({ id: 104, token: 't' })
  const classroom = { id: 501, broadcastID: 7, broadcastingAdminID: 104, liveClassHosts: [{ userID: 108 }] }
  jest.mocked(getLiveClassroomStatusApi).mockResolvedValue({ broadcasting: true })
  const request = { classroom, type: 'join' } as const
  tell({ type: 'asked', request })
  const running = new RunningClass(request)
  const leave = running.open()
  await running.onStartOrJoinLive()
  running.broadcast!._isJoined = true
  const resume = jest.spyOn(running.broadcast!, 'resume')
  const away = { channelID: 501, broadcastingAdminID: 104, delete: true, waitForHost: true }
  observables.triggerLiveClassroomObservable(away)
  expect(resume).toHaveBeenCalledTimes(1)
  expect(getLiveClass()).toMatchObject({ status: 'connecting', isWaitingForHost: false })
  // If only the record was lost, somebody may have ended the class.
  jest.mocked(getClassroomByIDApi).mockResolvedValue({ ...classroom, broadcasting: false } as ClassroomRecord)
  // This time the doubt is not given 15 s. For whoever began the class it is taken as an end at
  // once; otherwise it would read as 'host here' and resume a second time.
  observables.triggerSocketReconnectionObservable(true)
  // A single millisecond is enough to let the mocked load and what follows it settle.
  await jest.advanceTimersByTimeAsync(1)
  expect(resume).toHaveBeenCalledTimes(1)
  expect(getLiveClass().status).toBe('disconnected')
  leave()
})

test('ending a class for everybody tells the classroom at once, leaving it does not', () => {
  const told = jest.fn()
  const subscription = observables.getLiveClassroomObservable().subscribe(told)
  const request = { classroom: { id: 501, broadcastID: 7 }, type: 'join' } as const
  new RunningClass(request).disconnect()
  expect(told).not.toHaveBeenCalled()
  // Needs a new instance, as a second disconnect on the same one returns at once.
  new RunningClass(request).disconnect(true)
  expect(told).toHaveBeenCalledWith({ channelID: 501, delete: true })
  subscription.unsubscribe()
})

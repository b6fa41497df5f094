/*
 * Checks the two covers of a class that isn't running: the one before it begins, which waits for
 * the channel, and the one that waits for the host. Both get the same mock as their callback, so
 * what counts is when it is called and that it happens once.
 */
import { act, render, screen } from '@testing-library/react-native'
import { setWebsocketConnected } from '@/core/user/session'
import { LiveClassLoader } from './LiveClassLoader'
import { WaitForHostLoader } from './WaitForHostLoader'

/**
 * The async act lets React apply the state that the timers set before the next look at the screen.
 */
const pass = (seconds: number) => act(async () => void (await jest.advanceTimersByTimeAsync(seconds * 1000)))
const run = jest.fn()

beforeEach(() => {
  jest.useFakeTimers()
  run.mockClear()
})
afterEach(() => jest.useRealTimers())

test('a class begins at once on a channel that stands', () => {
  setWebsocketConnected(true)
  render(<LiveClassLoader onStartOrJoinLive={run} fullScreenLiveRoom />)
  expect(run).toHaveBeenCalledTimes(1)
  expect(screen.queryByText('Close')).toBeNull()
})

test('a class waits until a lost channel has held for two checks in a row', async () => {
  setWebsocketConnected(false)
  render(<LiveClassLoader onStartOrJoinLive={run} fullScreenLiveRoom />)
  screen.getByText('Close')
  // The channel flickers for 6 s, and its last return has held for only 2 s, which is not enough
  // yet.
  for (const connected of [true, false, true]) {
    act(() => setWebsocketConnected(connected))
    await pass(2)
  }
  expect(run).not.toHaveBeenCalled()
  await pass(10)
  expect(run).toHaveBeenCalledTimes(1)
})

test('a class without its host ends after two minutes', async () => {
  render(<WaitForHostLoader onTimeoutCompleted={run} fullScreenLiveRoom showExpandButton={false} />)
  screen.getByText('01 : 59')
  await pass(119)
  screen.getByText('00 : 00')
  expect(run).not.toHaveBeenCalled()
  // The callback is due in second 120; the 4 s beyond it show that it is not called again.
  await pass(5)
  expect(run).toHaveBeenCalledTimes(1)
})

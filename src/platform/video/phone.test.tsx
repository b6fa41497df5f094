import { act, render } from '@testing-library/react-native'
import { Video } from './index'

const mockListeners: Record<string, (event?: object) => void> = {}
const mockPlayer = {
  status: 'loading',
  playing: false,
  duration: 0,
  videoTrack: { size: { width: 640, height: 360 } },
  play: jest.fn(),
  pause: jest.fn(),
  addListener(name: string, call: () => void) {
    mockListeners[name] = call
    return { remove() {} }
  },
}
jest.mock('expo-video', () => ({
  useVideoPlayer: () => mockPlayer,
  VideoView: () => null,
}))

const say = (name: string, now: Partial<typeof mockPlayer>) =>
  act(() => {
    Object.assign(mockPlayer, now)
    mockListeners[name]!()
  })

test('a video that stops to seek or to fetch goes on; one that was stopped by a call or the small window is paused', () => {
  jest.useFakeTimers()
  const tell = {
    onLoadStart: jest.fn(),
    onLoad: jest.fn(),
    onTime: jest.fn(),
    onEnd: jest.fn(),
    onBuffering: jest.fn(),
    onPaused: jest.fn(),
  }
  render(<Video uri="https://x/a.mp4" paused={false} muted={false} rate={1} pictureInPicture {...tell} />)
  expect(mockPlayer.play).toHaveBeenCalled()
  say('statusChange', { status: 'readyToPlay', duration: 30 })
  expect(tell.onLoad).toHaveBeenCalledWith({ duration: 30, width: 640, height: 360 })
  say('playingChange', { playing: true })

  say('playingChange', { playing: false })
  act(() => jest.advanceTimersByTime(100))
  say('playingChange', { playing: true })
  act(() => jest.advanceTimersByTime(1000))
  expect(tell.onPaused).not.toHaveBeenCalledWith(true)

  say('playingChange', { playing: false, status: 'loading' })
  act(() => jest.advanceTimersByTime(1000))
  expect(tell.onPaused).not.toHaveBeenCalledWith(true)

  say('playingChange', { playing: false, status: 'readyToPlay' })
  act(() => jest.advanceTimersByTime(1000))
  expect(tell.onPaused).toHaveBeenLastCalledWith(true)
})

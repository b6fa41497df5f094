/*
 * Renders Video on a fake player whose fields the tests change and whose events they send by hand.
 * Both tests share that one player, so the speed and state left by the first are what the second
 * starts with.
 */
import { act, render } from '@testing-library/react-native'
import { Video } from './index'

const mockListeners: Record<string, (event?: object) => void> = {}
const mockPlayer = {
  status: 'loading',
  playing: false,
  duration: 0,
  videoTrack: { size: { width: 640, height: 360 } },
  play: jest.fn(),
  pause: jest.fn(() => void (mockPlayer.playing = false)),
  speed: 1,
  get playbackRate() {
    return this.speed
  },
  /** As iPhones do it. */
  set playbackRate(speed: number) {
    Object.assign(this, { speed, playing: true })
  },
  // Keeps one listener per event name, the latest; removing does nothing.
  addListener(name: string, call: () => void) {
    mockListeners[name] = call
    return { remove() {} }
  },
}
jest.mock('expo-video', () => ({
  useVideoPlayer: () => mockPlayer,
  VideoView: () => null,
}))

/**
 * Changes the player before its event is sent, because the component reads the player itself and
 * not the event.
 */
const say = (name: string, now: Partial<typeof mockPlayer>) =>
  act(() => {
    Object.assign(mockPlayer, now)
    mockListeners[name]!()
  })

const tell = {
  onLoadStart: jest.fn(),
  onLoad: jest.fn(),
  onTime: jest.fn(),
  onEnd: jest.fn(),
  onBuffering: jest.fn(),
  onPaused: jest.fn(),
}

test('a video that rests goes on resting when its speed or its sound is changed', () => {
  const film = (settings: { muted: boolean; rate: number }) => (
    <Video uri="https://x/a.mp4" paused pictureInPicture {...settings} {...tell} />
  )
  const shown = render(film({ muted: false, rate: 1 }))
  shown.rerender(film({ muted: true, rate: 1 }))
  expect(mockPlayer.playing).toBe(false)
  // The new speed sets playing to true in the fake, so only the component's own pause afterwards
  // makes the next check pass.
  shown.rerender(film({ muted: true, rate: 2 }))
  expect(mockPlayer).toMatchObject({ playing: false, speed: 2 })
  shown.unmount()
})

test('a video that stops to seek or to fetch goes on; one that was stopped by a call or the small window is paused', () => {
  jest.useFakeTimers()
  render(<Video uri="https://x/a.mp4" paused={false} muted={false} rate={1} pictureInPicture {...tell} />)
  expect(mockPlayer.play).toHaveBeenCalled()
  say('statusChange', { status: 'readyToPlay', duration: 30 })
  expect(tell.onLoad).toHaveBeenCalledWith({ duration: 30, width: 640, height: 360 })
  say('playingChange', { playing: true })

  // The start after 100 ms clears the first timer, so the check comes 500 ms after that start and
  // finds the video playing.
  say('playingChange', { playing: false })
  act(() => jest.advanceTimersByTime(100))
  say('playingChange', { playing: true })
  act(() => jest.advanceTimersByTime(1000))
  expect(tell.onPaused).not.toHaveBeenCalledWith(true)

  // Here the check does find it stopped, but the status is still loading, so nothing is reported.
  say('playingChange', { playing: false, status: 'loading' })
  act(() => jest.advanceTimersByTime(1000))
  expect(tell.onPaused).not.toHaveBeenCalledWith(true)

  // Stopped though ready, and still so after 500 ms: this alone counts as a pause.
  say('playingChange', { playing: false, status: 'readyToPlay' })
  act(() => jest.advanceTimersByTime(1000))
  expect(tell.onPaused).toHaveBeenLastCalledWith(true)
})

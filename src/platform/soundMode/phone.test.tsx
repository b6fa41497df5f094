/*
 * Runs the app's player, recorder and class mode against fakes of the two sound packages. Both
 * fakes write to one object, so what one package does to the session shows up for the other. The
 * first test holds a class's mode through playing and recording, then ends the class first; the
 * second makes play throw.
 */
import { render } from '@testing-library/react-native'
import { Audio } from '@/platform/audio'
import { AudioMode, MediaDeviceModule } from '@/platform/conference/device'
import { listen } from '@/platform/recorder'

// What the packages' native code does to the one sound session of a phone.
const mockPhone = { mode: 'default', isActive: false }
/**
 * Jest lifts the mock factories above the imports and lets them use only outer variables whose
 * names begin with "mock".
 */
let mockIsOnPhone = false
const mockCall = { mode: 'videoChat', isActive: true }
jest.mock('react-native-incall-manager', () => ({
  __esModule: true,
  default: {
    start: () => Object.assign(mockPhone, mockCall),
    stop: () => Object.assign(mockPhone, { mode: 'default', isActive: false }),
  },
}))
jest.mock('expo-audio', () => ({
  // Any call ends the class's mode, whatever it asks for, so a single one during a class fails the
  // comparison with mockCall.
  setAudioModeAsync: async () => void (mockPhone.mode = 'default'),
  useAudioPlayer: (_source: string, { keepAudioSessionActive = false }) => ({
    currentStatus: {},
    addListener: () => ({ remove() {} }),
    setPlaybackRate() {},
    play() {
      if (mockIsOnPhone) throw new Error('Session activation failed')
      mockPhone.isActive = true
    },
    // An active session survives a pause only if the player was created with
    // keepAudioSessionActive; an inactive one stays inactive.
    pause: () => void (mockPhone.isActive &&= keepAudioSessionActive),
  }),
  AudioModule: {
    AudioStream: class {
      addListener = () => ({ remove() {} })
      release() {}
      start = async () => void (mockPhone.isActive = true)
      stop = () => void (mockPhone.isActive = mockPhone.mode === 'videoChat')
    },
  },
}))

const nothing = () => undefined
const sound = (paused: boolean, onPaused: (paused: boolean) => void = nothing) => (
  <Audio
    uri="file:///voice.mp3"
    paused={paused}
    muted={false}
    rate={1}
    onLoadStart={nothing}
    onLoad={nothing}
    onTime={nothing}
    onEnd={nothing}
    onBuffering={nothing}
    onPaused={onPaused}
  />
)

test('a live class keeps its sound while its user plays and records messages', async () => {
  await MediaDeviceModule.setMode(AudioMode.VIDEO_CALL)
  const shown = render(sound(true))
  expect(mockPhone).toEqual(mockCall)
  shown.rerender(sound(false))
  shown.rerender(sound(true))
  const stop = await listen(nothing, 16_000)
  expect(mockPhone).toEqual(mockCall)
  stop()
  expect(mockPhone).toEqual(mockCall)

  // Here the class ends before the recording does: the session must stay active until stopLast,
  // and only then go back to its default.
  const stopLast = await listen(nothing, 16_000)
  await MediaDeviceModule.setMode(AudioMode.DEFAULT)
  expect(mockPhone.isActive).toBe(true)
  stopLast()
  expect(mockPhone).toEqual({ mode: 'default', isActive: false })
})

test('a sound that an iPhone refuses to play during a phone call counts as paused', () => {
  // Nothing sets this back, so play would throw in a test added below, too.
  mockIsOnPhone = true
  const onPaused = jest.fn()
  render(sound(false, onPaused))
  expect(onPaused.mock.calls).toEqual([[true]])
})

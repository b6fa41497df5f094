import { loadConference } from './index'

const mockVoice = { type: 'inbound-rtp', kind: 'audio', trackIdentifier: 'voice', audioLevel: 0.4 }
jest.mock('react-native-webrtc', () => ({
  mediaDevices: { ondevicechange: null },
  RTCPeerConnection: class {
    async getStats() {
      return new Map([['1', mockVoice]])
    }
  },
  // The package leaves what it finds, and gives a phone only three functions.
  registerGlobals() {
    const { navigator: phone } = globalThis
    Object.assign(phone, { mediaDevices: phone.mediaDevices ?? {} })
  },
}))

test('a phone tells the conference library how loud somebody speaks, and when its devices change', async () => {
  Object.assign(globalThis, { navigator: { product: 'ReactNative' } })
  await loadConference('ws://localhost')
  const report = await new RTCPeerConnection().getStats()
  const heard: unknown[] = []
  report.forEach((entry: object) => heard.push(entry))
  expect(heard).toContainEqual({ ...mockVoice, type: 'track' })
  expect(navigator.mediaDevices.ondevicechange).toBeNull()
})

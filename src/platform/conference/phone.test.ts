import { loadConference } from './index'

const mockVoice = { type: 'inbound-rtp', kind: 'audio', trackIdentifier: 'voice', audioLevel: 0.4 }
const mockNamed = jest.fn()
jest.mock('react-native-webrtc', () => ({
  mediaDevices: { ondevicechange: null },
  RTCSessionDescription: class {
    constructor(description: object) {
      Object.assign(this, description)
    }
  },
  RTCPeerConnection: class {
    /**
     * The connection under test redefines this property after super, so the assignment in
     * setRemoteDescription below runs its setter.
     */
    remoteDescription: unknown = null
    async setRemoteDescription(description: { sdp: string }) {
      // Takes the second word after msid:, on plain and on ssrc lines alike.
      mockNamed(description.sdp.match(/(?<=msid:\S+ )\S+/g))
      this.remoteDescription = description
    }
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
  // An address selects the sandbox's conference, which opens no socket until connect is called.
  await loadConference('ws://localhost')
  const report = await new RTCPeerConnection().getStats()
  const heard: unknown[] = []
  report.forEach((entry: object) => heard.push(entry))
  expect(heard).toContainEqual({ ...mockVoice, type: 'track' })
  // Null, not undefined: the whole object was there before registerGlobals could fill in a smaller
  // one.
  expect(navigator.mediaDevices.ondevicechange).toBeNull()
})

test('a picture that came back has another name for the phone than its old place, and the same for the library', async () => {
  await loadConference('ws://localhost')
  const places = [
    'v=0\r\na=msid-semantic: WMS *\r\n',
    'm=video 9 RTP/SAVPF 96\r\na=mid:1\r\na=inactive\r\na=msid:ann picture\r\n',
    'm=video 9 RTP/SAVPF 96\r\na=mid:4\r\na=msid:ann picture\r\na=ssrc:7 cname:x\r\na=ssrc:7 msid:ann picture\r\n',
    'm=application 9 UDP/DTLS/SCTP webrtc-datachannel\r\na=mid:5\r\n',
  ]
  const description = { type: 'offer', sdp: places.join('') } as const
  const connection = new RTCPeerConnection()
  await connection.setRemoteDescription(description)
  // Three names come out: picture~1 for the old place, then picture~4 twice, from the msid line
  // and the ssrc line.
  const [[old, ...back]] = mockNamed.mock.calls[0]
  expect(new Set(back).size).toBe(1)
  expect(back).not.toContain(old)
  expect(connection.remoteDescription).toEqual(description)
})

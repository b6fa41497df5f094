import {
  mediaDevices,
  registerGlobals,
  RTCPeerConnection,
  RTCSessionDescription,
  RTCView,
} from 'react-native-webrtc'
import { arriving } from '@/platform/arriving'
import type { ConferenceLibrary, ConferenceTrack, ConferenceVideoProps } from './types'

/** The picture of a track; its sound plays by itself. */
export function ConferenceVideo({ track, fit = 'cover', mirror, above, style }: ConferenceVideoProps) {
  const stream = track.getOriginalStream() as { toURL(): string } | undefined
  return (
    <RTCView
      streamURL={stream?.toURL()}
      objectFit={fit}
      mirror={mirror}
      zOrder={above ? 1 : 0}
      style={[{ flex: 1 }, style]}
    />
  )
}

/** Phones play whatever arrives. */
export const playSound = (_track: ConferenceTrack) => () => undefined

interface Measured {
  type: string
  kind?: string
  trackIdentifier?: string
  audioLevel?: number
}

/** The name of each track, with the place in which it lies. */
const withPlaces = (sdp: string) =>
  sdp
    .split(/^(?=m=)/m)
    .map((place) => {
      const mid = /^a=mid:(\S+)/m.exec(place)?.[1]
      return place.replace(/^a=(?:ssrc:\d+ )?msid:\S+ \S+/gm, (name) => `${name}~${mid}`)
    })
    .join('')
const withoutPlaces = (sdp: string) => sdp.replace(/^(a=(?:ssrc:\d+ )?msid:\S+ \S+)~\S+/gm, '$1')

/** The phones' connection, as the library expects it from browsers. */
class PhoneConnection extends RTCPeerConnection {
  constructor(...options: ConstructorParameters<typeof RTCPeerConnection>) {
    super(...options)
    let description: RTCSessionDescription | null = null
    Object.defineProperty(this, 'remoteDescription', {
      get: () => description,
      set(heard: RTCSessionDescription | null) {
        description = heard && new RTCSessionDescription({ type: heard.type, sdp: withoutPlaces(heard.sdp) })
      },
    })
  }

  /**
   * A picture that comes back lies in a new place under its old name, by which the package would find the old, empty
   * place. So the package gets names that differ, and the library sees its own.
   */
  override setRemoteDescription({ type, sdp }: Parameters<RTCPeerConnection['setRemoteDescription']>[0]) {
    return super.setRemoteDescription({ type, sdp: withPlaces(sdp) })
  }

  /** The library hears who speaks by entries for tracks, which the phones' engine no longer has. */
  override async getStats(track?: Parameters<RTCPeerConnection['getStats']>[0]) {
    const report = (await super.getStats(track)) as Map<string, Measured>
    for (const [id, entry] of [...report])
      if (entry.type === 'inbound-rtp' && entry.kind === 'audio')
        report.set(`track-${id}`, { ...entry, type: 'track' })
    return report
  }
}

/** Read when a class opens: the sandbox's own conference where there is one, else the library. */
export async function loadConference(sandboxSocket?: string): Promise<ConferenceLibrary> {
  // With the three functions alone that it gets otherwise, the library looks for new devices every three seconds.
  Object.assign(navigator, { mediaDevices })
  registerGlobals()
  Object.assign(globalThis, { RTCPeerConnection: PhoneConnection })
  if (sandboxSocket)
    return (await arriving(() => import('./sandbox/SandboxConference'))).sandboxConference(sandboxSocket)
  const [{ asBrowser }, { loadLibrary }] = await Promise.all([
    arriving(() => import('./browserShim')),
    arriving(() => import('./library')),
  ])
  return asBrowser(loadLibrary)
}

import { registerGlobals, RTCView } from 'react-native-webrtc'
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

/** Read when a class opens: the sandbox's own conference where there is one, else the library. */
export async function loadConference(sandboxSocket?: string): Promise<ConferenceLibrary> {
  registerGlobals()
  if (sandboxSocket)
    return (await arriving(() => import('./sandbox/SandboxConference'))).sandboxConference(sandboxSocket)
  const [{ asBrowser }, { loadLibrary }] = await Promise.all([
    arriving(() => import('./browserShim')),
    arriving(() => import('./library')),
  ])
  return asBrowser(loadLibrary)
}

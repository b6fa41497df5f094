/*
 * Lists the browser's sound outputs and moves playback between them. setAudioDevice sets the sink
 * in sound.web and then runs the shared listeners, so that everyone who listens reads the list
 * anew with the new output selected.
 */
import { setSink, currentSink } from './sound.web'
import type { SoundDevice } from './types'

export const AudioMode = { DEFAULT: 0, AUDIO_CALL: 1, VIDEO_CALL: 2 } as const

/**
 * The order decides: "Bluetooth Headset" fits both patterns and becomes BLUETOOTH, while an empty
 * label ends as SPEAKER.
 */
const typeOf = (label: string): SoundDevice['type'] =>
  /bluetooth|airpods/i.test(label) ? 'BLUETOOTH' : /head/i.test(label) ? 'HEADPHONES' : 'SPEAKER'

async function devices(): Promise<SoundDevice[]> {
  const all = await navigator.mediaDevices.enumerateDevices()
  return all
    .filter(({ kind, deviceId }) => kind === 'audiooutput' && deviceId !== 'communications')
    .map(({ deviceId, label }) => ({
      type: typeOf(label),
      uid: deviceId,
      name: label || undefined,
      selected: deviceId === currentSink(),
    }))
}

const listeners = new Set<() => void>()

export const MediaDeviceModule = {
  setMode: async (_mode: number): Promise<unknown> => undefined,
  async setAudioDevice({ uid }: SoundDevice): Promise<unknown> {
    // Awaited first, because devices reads currentSink to mark the selected entry; if it rejects,
    // nobody is told.
    await setSink(uid)
    return listeners.forEach((changed) => changed())
  },
  listen(onDevices: (devices: SoundDevice[]) => void): () => void {
    const tell = () => void devices().then(onDevices, () => undefined)
    const media = navigator.mediaDevices as MediaDevices | undefined
    if (!media) return () => undefined
    // The same function goes to both places, so that the returned function can take it out of
    // both.
    listeners.add(tell)
    media.addEventListener('devicechange', tell)
    tell()
    return () => {
      listeners.delete(tell)
      media.removeEventListener('devicechange', tell)
    }
  },
}

export { JitsiMeetAndroidModule } from './ongoingClass'

import { NativeEventEmitter, NativeModules, type NativeModule } from 'react-native'
import { os } from '@/platform/os'
import type { SoundDevice } from './types'

export const AudioMode = { DEFAULT: 0, AUDIO_CALL: 1, VIDEO_CALL: 2 } as const

interface Native extends NativeModule {
  DEVICE_CHANGE_EVENT: string
  setMode(mode: number): Promise<unknown>
  setAudioDevice(device: string): Promise<unknown>
}
const { MediaDeviceModule: sound, JitsiMeetAndroidModule: service } = NativeModules as {
  MediaDeviceModule?: Native
  JitsiMeetAndroidModule?: Record<
    'launchOngoingConferenceService' | 'abortOngoingConferenceService',
    () => void
  >
}

/** Where the sound of a call goes. A build without the module leaves that to the system. */
export const MediaDeviceModule = {
  setMode: async (mode: number): Promise<unknown> => sound?.setMode(mode),
  setAudioDevice: async ({ uid, type }: SoundDevice): Promise<unknown> =>
    sound?.setAudioDevice(os === 'ios' ? uid : type),
  /** Hands over the devices whenever they change, until the result is called. */
  listen(onDevices: (devices: SoundDevice[]) => void): () => void {
    if (!sound) return () => undefined
    const subscription = new NativeEventEmitter(sound).addListener(sound.DEVICE_CHANGE_EVENT, onDevices)
    return () => subscription.remove()
  },
}

/** Keeps a conference going while the app is in the background. */
export const JitsiMeetAndroidModule = {
  launchOngoingConferenceService: () => service?.launchOngoingConferenceService(),
  abortOngoingConferenceService: () => service?.abortOngoingConferenceService(),
}

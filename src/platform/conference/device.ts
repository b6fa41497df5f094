import { DeviceEventEmitter } from 'react-native'
import calls from 'react-native-incall-manager'
import { os } from '@/platform/os'
import { beginClassSound, endClassSound } from '@/platform/soundMode'
import type { SoundDevice } from './types'

export const AudioMode = { DEFAULT: 0, AUDIO_CALL: 1, VIDEO_CALL: 2 } as const

/** Android's names of the places where sound comes out. */
const routes = {
  SPEAKER: 'SPEAKER_PHONE',
  EARPIECE: 'EARPIECE',
  HEADPHONES: 'WIRED_HEADSET',
  BLUETOOTH: 'BLUETOOTH',
} as const

interface Status {
  /** JSON: an array of names. */
  availableAudioDeviceList: string
  selectedAudioDevice: string
}
const devicesOf = ({ availableAudioDeviceList, selectedAudioDevice }: Status): SoundDevice[] =>
  (JSON.parse(availableAudioDeviceList) as string[]).flatMap((name) => {
    const type = (Object.keys(routes) as SoundDevice['type'][]).find((one) => routes[one] === name)
    return type ? [{ type, uid: name, selected: name === selectedAudioDevice }] : []
  })

/** iPhones choose a headset by themselves, and leave only this. */
const iPhone = (selected: SoundDevice['type']): SoundDevice[] =>
  (['SPEAKER', 'EARPIECE'] as const).map((type) => ({ type, uid: type, selected: type === selected }))
let onIPhone: ((devices: SoundDevice[]) => void) | undefined

/** Where the sound of a call goes: at first, as with every video call, out of the loudspeaker. */
export const MediaDeviceModule = {
  async setMode(mode: number) {
    if (mode === AudioMode.DEFAULT) endClassSound()
    else beginClassSound(mode === AudioMode.VIDEO_CALL ? 'video' : 'audio')
  },
  async setAudioDevice({ type }: SoundDevice) {
    if (os === 'android') return void (await calls.chooseAudioRoute(routes[type]))
    calls.setForceSpeakerphoneOn(type === 'SPEAKER')
    onIPhone?.(iPhone(type))
  },
  /** Hands over the devices whenever they change, until the result is called. */
  listen(onDevices: (devices: SoundDevice[]) => void): () => void {
    if (os === 'android') {
      const subscription = DeviceEventEmitter.addListener('onAudioDeviceChanged', (status: Status) =>
        onDevices(devicesOf(status)),
      )
      return () => subscription.remove()
    }
    onIPhone = onDevices
    onDevices(iPhone('SPEAKER'))
    return () => void (onIPhone = undefined)
  },
}

export { JitsiMeetAndroidModule } from './ongoingClass'

import { AudioModule, getRecordingPermissionsAsync, requestRecordingPermissionsAsync } from 'expo-audio'
import { File, Paths } from 'expo-file-system'
import { endRecording, prepareRecording } from '@/platform/soundMode'
import type { OnSound } from './types'

export const isMicrophoneAllowed = async (): Promise<boolean> =>
  (await getRecordingPermissionsAsync()).granted
export const requestMicrophone = async (): Promise<boolean> =>
  (await requestRecordingPermissionsAsync()).granted

/** Listens to the microphone until the result is called. */
export async function listen(onSound: OnSound, rate: number): Promise<() => void> {
  await prepareRecording()
  const stream = new AudioModule.AudioStream({ sampleRate: rate, channels: 1, encoding: 'int16' })
  const listener = stream.addListener('audioStreamBuffer', ({ data, sampleRate }) =>
    onSound(new Int16Array(data), sampleRate),
  )
  const stop = () => {
    listener.remove()
    stream.stop()
    stream.release()
    endRecording()
  }
  try {
    await stream.start()
  } catch (error) {
    stop()
    throw error
  }
  return stop
}

/** Keeps a recording among the app's documents, and gives back its path. */
export async function saveSound(name: string, parts: readonly Uint8Array[]): Promise<string> {
  const file = new File(Paths.document, name)
  const bytes = new Uint8Array(parts.reduce((total, part) => total + part.length, 0))
  let at = 0
  for (const part of parts) {
    bytes.set(part, at)
    at += part.length
  }
  file.write(bytes)
  return decodeURIComponent(file.uri.replace(/^file:\/\//, ''))
}

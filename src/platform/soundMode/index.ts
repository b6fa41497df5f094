import { setAudioModeAsync } from 'expo-audio'
import calls from 'react-native-incall-manager'

const playing = {
  allowsRecording: false,
  interruptionMode: 'doNotMix',
  playsInSilentMode: true,
  shouldPlayInBackground: false,
  shouldRouteThroughEarpiece: false,
} as const

// A phone has one mode for all its sound. A live class needs its own: with another one, its user is neither heard nor
// hears the others.
let hasClass = false
let isRecording = false

export function beginClassSound(media: 'audio' | 'video') {
  hasClass = true
  calls.start({ media })
}

export function endClassSound() {
  hasClass = false
  // The end of the class's mode would stop the microphone, too.
  if (!isRecording) calls.stop()
}

export async function preparePlaying(): Promise<void> {
  if (!hasClass && !isRecording) await setAudioModeAsync(playing)
}

export async function prepareRecording(): Promise<void> {
  if (!hasClass) await setAudioModeAsync({ ...playing, allowsRecording: true })
  isRecording = true
}

export function endRecording() {
  isRecording = false
  if (hasClass) return
  calls.stop()
  // Otherwise an iPhone plays everything through the earpiece.
  void setAudioModeAsync(playing)
}

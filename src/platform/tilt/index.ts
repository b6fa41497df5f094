import { Accelerometer } from 'expo-sensors'
import type { Tilt } from './types'

/** Which way the device is held, as its accelerometer tells; a device without one tells nothing. */
export function listenToTilt(milliseconds: number, heard: (tilt: Tilt) => void): () => void {
  Accelerometer.setUpdateInterval(milliseconds)
  const subscription = Accelerometer.addListener(heard)
  return () => subscription.remove()
}

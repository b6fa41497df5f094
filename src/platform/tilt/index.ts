import { Accelerometer } from 'expo-sensors'
import { os } from '@/platform/os'
import type { Tilt } from './types'

/** The sensor is read in g on both systems. */
const unit = os === 'android' ? 9.81 : 1

/** Which way the device is held, as its accelerometer tells; a device without one tells nothing. */
export function listenToTilt(milliseconds: number, heard: (tilt: Tilt) => void): () => void {
  Accelerometer.setUpdateInterval(milliseconds)
  const subscription = Accelerometer.addListener(({ x, y, z }) =>
    heard({ x: x * unit, y: y * unit, z: z * unit }),
  )
  return () => subscription.remove()
}

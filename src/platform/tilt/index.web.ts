/*
 * Passes on the browser's motion events, at most one per interval.
 */
import type { Tilt } from './types'

export function listenToTilt(milliseconds: number, heard: (tilt: Tilt) => void): () => void {
  let last = 0
  const onMotion = ({ timeStamp, accelerationIncludingGravity: pull }: DeviceMotionEvent) => {
    // With 100 ms, an event 60 ms after the last one told is dropped; one without a reading
    // doesn't start a new interval.
    if (timeStamp - last < milliseconds || typeof pull?.x !== 'number') return
    last = timeStamp
    heard({ x: pull.x, y: pull.y ?? 0, z: pull.z ?? 0 })
  }
  window.addEventListener('devicemotion', onMotion)
  return () => window.removeEventListener('devicemotion', onMotion)
}

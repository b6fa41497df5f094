import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake'

let count = 0

/** Keeps the screen on until the result is called. A device that refuses goes dark as always. */
export function keepAwake(): () => void {
  const tag = `awake-${++count}`
  const asked = activateKeepAwakeAsync(tag).catch(() => undefined)
  return () => void asked.then(() => deactivateKeepAwake(tag)).catch(() => undefined)
}

import { BackHandler } from 'react-native'

/** Calls `pressed` for each press of the device's back key; the latest listener is asked first. */
export function listenToBack(pressed: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', pressed)
  return () => subscription.remove()
}

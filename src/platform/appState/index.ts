/*
 * Reads and follows the app's state; call the returned function to stop listening.
 */
import { AppState } from 'react-native'

export const currentAppState = (): string => AppState.currentState

export function listenToAppState(heard: (state: string) => void): () => void {
  const subscription = AppState.addEventListener('change', heard)
  return () => subscription.remove()
}

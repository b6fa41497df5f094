import { reloadAppAsync } from 'expo'
import { clearInitialURL } from 'expo-linking'

/** A phone has one window, and nobody else writes its store. */
export const onOtherWindow =
  (_heard: (key: string) => unknown): (() => void) =>
  () =>
    undefined
export const askBeforeLeaving = (_asks: boolean) => undefined
export function startAnew() {
  // An iPhone tells of a web link before it notes it, so the app may have cleared it too early.
  clearInitialURL()
  void reloadAppAsync().catch(() => undefined)
}
export const startNewest = () => undefined

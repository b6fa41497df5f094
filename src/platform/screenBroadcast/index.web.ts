import type { ScreenBroadcast } from './types'

export const useScreenBroadcast = (_onToggled: (enabled: boolean) => void): ScreenBroadcast | undefined =>
  undefined

import type { GestureResponderEvent } from 'react-native'

/** On phones the system itself presses for those who use keys. */
export const longPressKeys = (_onLongPress?: ((event: GestureResponderEvent) => void) | null): object | undefined =>
  undefined

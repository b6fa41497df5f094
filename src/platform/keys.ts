import type { GestureResponderEvent } from 'react-native'

/** On phones the system itself presses for those who use keys. */
export const longPressKeys = (
  _onLongPress?: ((event: GestureResponderEvent) => void) | null,
): object | undefined => undefined

/** Nor do they know arrow keys. */
export const stepKeys = (_onStep: (by: 1 | -1) => void): object => ({})

import * as ScreenOrientation from 'expo-screen-orientation'

export type Orientation = 'portrait' | 'landscape' | 'free'

const locks = {
  portrait: ScreenOrientation.OrientationLock.PORTRAIT_UP,
  landscape: ScreenOrientation.OrientationLock.LANDSCAPE,
  free: ScreenOrientation.OrientationLock.DEFAULT,
}

/** Most browsers refuse to lock; the page then simply turns with the window. */
export const setOrientation = (orientation: Orientation) =>
  ScreenOrientation.lockAsync(locks[orientation]).catch(() => undefined)

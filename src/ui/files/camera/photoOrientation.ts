import type { os } from '@/platform/os'
import type { Tilt } from '@/platform/tilt/types'

export type PhotoOrientation = 'portrait' | 'portrait-upside-down' | 'landscape-left' | 'landscape-right'

/** In m/s²: a phone that lies over a sheet leans a little, too. */
const onItsSide = 5

/** How the phone is held. "landscape-left" has its top to the left on Android, its home button on iOS. */
export function photoOrientation(platform: typeof os, { x, y, z }: Tilt): PhotoOrientation {
  if (platform === 'android') {
    if (Math.abs(x) <= Math.max(Math.abs(y), onItsSide)) return 'portrait'
    return x > 0 ? 'landscape-left' : 'landscape-right'
  }
  if (Math.abs(x) < 0.8 && y > 0) return 'portrait-upside-down'
  if (Math.abs(y) < 0.8 && x > 0 && Math.abs(z) < 0.8) return 'landscape-left'
  if (Math.abs(y) < 0.8 && x < 0) return 'landscape-right'
  return 'portrait'
}

const sideways = { android: 90, ios: -90 }

/** Degrees, clockwise, by which something on the screen stands upright for whoever holds the phone. */
export const uprightTurn = (platform: typeof os, held: PhotoOrientation): number =>
  ({
    portrait: 0,
    'landscape-left': sideways[platform],
    'landscape-right': -sideways[platform],
    'portrait-upside-down': 180,
  })[held]

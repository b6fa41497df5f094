import type { SoundDevice } from '@/platform/conference/types'
import type { IconName } from '@/ui/Icon'

/** How each kind of output is called and drawn. */
export const soundKinds: Record<SoundDevice['type'], { title: string; icon: IconName }> = {
  EARPIECE: { title: 'Phone', icon: 'call' },
  BLUETOOTH: { title: 'Bluetooth', icon: 'bluetooth' },
  SPEAKER: { title: 'Speaker', icon: 'volume-medium' },
  HEADPHONES: { title: 'Headphones', icon: 'headset' },
}

/** Whoever has a Bluetooth device at hand mostly wants that one. */
export const bluetoothFirst = (devices: readonly SoundDevice[]): SoundDevice[] => {
  const isBluetooth = ({ type }: SoundDevice) => type === 'BLUETOOTH'
  return [...devices.filter(isBluetooth), ...devices.filter((device) => !isBluetooth(device))]
}

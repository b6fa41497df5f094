import { Linking } from 'react-native'
import { os } from '@/platform/os'

/** Hands an address to the browser, or to the app that claims it. Rejects when the device knows none. */
export const openAddress = async (address: string): Promise<void> => void (await Linking.openURL(address))

/** The app's page in the device's settings. */
export const openAppSettings = (): Promise<void> => Linking.openSettings()

/** What to know before the camera or the microphone is allowed there. */
export const settingsWarning =
  os === 'ios'
    ? 'Your iPhone closes the app when you change this: finish what you have begun here first.'
    : undefined

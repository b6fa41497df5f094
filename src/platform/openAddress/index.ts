import { Linking } from 'react-native'

/** Hands an address to the browser, or to the app that claims it. Rejects when the device knows none. */
export const openAddress = async (address: string): Promise<void> => void (await Linking.openURL(address))

/** The app's page in the device's settings. */
export const openAppSettings = (): Promise<void> => Linking.openSettings()

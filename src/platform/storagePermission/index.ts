import { PermissionsAndroid, Platform, type Permission } from 'react-native'

/** The API level of an Android device; 0 elsewhere. */
export const androidVersion = (): number => (Platform.OS === 'android' ? Number(Platform.Version) : 0)

/** Asks the user for permissions of Android and tells which were "granted". */
export const askPermissions = (names: readonly string[]): Promise<Record<string, string>> =>
  PermissionsAndroid.requestMultiple(names as Permission[])

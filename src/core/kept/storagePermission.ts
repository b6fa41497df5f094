import { androidVersion, askPermissions } from '@/platform/storagePermission'

const read = 'android.permission.READ_EXTERNAL_STORAGE'
const write = 'android.permission.WRITE_EXTERNAL_STORAGE'

/** Asks for what this version of Android wants before files are touched. Elsewhere there is nothing to ask. */
export async function requestAndroidStoragePermissionGranted(): Promise<boolean> {
  const version = androidVersion()
  // Android 13 and later let the app read what it has downloaded, and what its user picks.
  if (!version || version >= 33) return true
  return (await askPermissions([write, read]))[read] === 'granted'
}

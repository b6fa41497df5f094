import { requestCameraPermission } from '@/platform/camera'
import { requestMicrophone } from '@/platform/recorder'
import { androidVersion, askPermissions } from '@/platform/storagePermission'

const connect = 'android.permission.BLUETOOTH_CONNECT'

/** Asks for all that a live class needs: camera, microphone and, from Android 12 on, the headset. */
export async function requestClassPermissions(): Promise<boolean> {
  const version = androidVersion()
  if (!version) return (await requestCameraPermission()) && (await requestMicrophone())
  const names = ['android.permission.CAMERA', 'android.permission.RECORD_AUDIO']
  if (version >= 31) names.push(connect)
  const answers = await askPermissions(names)
  return names.every((name) => answers[name] === 'granted')
}

/** Conferences need Android 10. */
export const canHoldClasses = (): boolean => !androidVersion() || androidVersion() >= 29

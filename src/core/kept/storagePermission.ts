import { androidVersion, askPermissions } from '@/platform/storagePermission'

const media = ['AUDIO', 'IMAGES', 'VIDEO'].map((kind) => `android.permission.READ_MEDIA_${kind}`)
const read = 'android.permission.READ_EXTERNAL_STORAGE'
const write = 'android.permission.WRITE_EXTERNAL_STORAGE'

/** Asks for what this version of Android wants before files are touched. Elsewhere there is nothing to ask. */
export async function requestAndroidStoragePermissionGranted(): Promise<boolean> {
  const version = androidVersion()
  if (!version) return true
  const [asked, needed] = version >= 33 ? [media, media] : [[write, read], [read]]
  const answers = await askPermissions(asked)
  return needed.every((name) => answers[name] === 'granted')
}

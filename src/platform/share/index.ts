import { shareAsync } from 'expo-sharing'
import { Share } from 'react-native'
import { files } from '@/platform/files'
import { fileAddress } from '@/platform/files/paths'

export type Shared = 'shared' | 'copied' | 'dismissed'

/** Opens the device's share sheet for a text, which may hold links. */
export async function shareText(message: string, title?: string): Promise<Shared> {
  const { action } = await Share.share({ message, title }, { dialogTitle: title })
  return action === Share.dismissedAction ? 'dismissed' : 'shared'
}

/** Others get it under the given name, whatever it is called on this device. */
export async function shareFile(file: string, name: string, type: string): Promise<Shared> {
  const copy = `${files.cacheFolder()}/Shared/${name}`
  await files.copy(file, copy)
  await shareAsync(fileAddress(copy), { mimeType: type })
  return 'shared'
}

import { shareAsync } from 'expo-sharing'
import { Share } from 'react-native'
import { fileAddress } from '@/platform/files/paths'
import { dialogsHaveGone } from '@/platform/modal/leaving'

export type Shared = 'shared' | 'copied' | 'dismissed'

/** Opens the device's share sheet for a text, which may hold links. */
export async function shareText(message: string, title?: string): Promise<Shared> {
  await dialogsHaveGone()
  const { action } = await Share.share({ message, title }, { dialogTitle: title })
  return action === Share.dismissedAction ? 'dismissed' : 'shared'
}

export async function shareFile(file: string, _name: string, type: string): Promise<Shared> {
  await dialogsHaveGone()
  await shareAsync(fileAddress(file), { mimeType: type })
  return 'shared'
}

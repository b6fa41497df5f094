import { showFailure, showToast } from '@/core/common/toast'
import { openAddress } from '@/platform/openAddress'
import { openElsewhere } from '@/platform/openFile'
import { os } from '@/platform/os'
import { confirm } from '@/ui/ask'

const appSearch = process.env.EXPO_PUBLIC_APP_SEARCH ?? 'market://search'

async function offerApps(ending: string) {
  if (os === 'ios') return showToast('No app is available to open this file.')
  const text = 'No app is available to open this file\nDo you want to download?'
  if (await confirm({ text, yes: 'OK', no: 'Cancel' }))
    await openAddress(`${appSearch}?q=${encodeURIComponent(ending)}&c=apps`)
}

/**
 * Opens a file of the device in the app for its type. `ending` may also be the tail of a MIME type; `name` is what a
 * browser calls its download.
 */
export async function openDeviceFile(file: string, ending: string, name?: string): Promise<void> {
  try {
    if (!(await openElsewhere(file, ending, name))) await offerApps(ending)
  } catch {
    showFailure('Something went wrong')
  }
}

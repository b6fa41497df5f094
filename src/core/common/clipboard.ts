import { writeClipboard } from '@/platform/clipboard'
import { os } from '@/platform/os'
import { somethingWrong } from '@/core/services/failure'
import { showFailure, showToast } from './toast'

/** Android tells by itself that something was copied. */
export const copyToClipboard = (text: string): Promise<void> =>
  writeClipboard(text).then(
    () => {
      if (os === 'ios') showToast('Copied to clipboard.')
    },
    () => showFailure(somethingWrong),
  )

import { showFailure, showToast } from '@/core/common/toast'
import { files } from '@/platform/files'
import { saveCopy } from '@/platform/saveCopy'

/**
 * Moves a temporary file into a folder that the user picks and resolves with its new address; null when no folder
 * is picked, and then the temporary file stays.
 */
export async function saveFileToDeviceStorage(file: string, name: string): Promise<string | null> {
  try {
    const saved = await saveCopy(file, name)
    if (!saved) return null
    showToast('File saved successfully!')
    await files.remove(file).catch(() => undefined)
    return saved
  } catch (error) {
    showFailure('Error!! Cannot save file.')
    throw error
  }
}

import {
  readAsStringAsync,
  StorageAccessFramework as folders,
  writeAsStringAsync,
} from 'expo-file-system/legacy'
import { fileAddress } from '@/platform/files/paths'

async function pickFolder(): Promise<string | null> {
  const picked = await folders.requestDirectoryPermissionsAsync()
  return picked.granted ? picked.directoryUri : null
}

/**
 * Copies a file into a folder, by default one that the user now picks, and resolves with its address; null when
 * none is picked.
 */
export async function saveCopy(file: string, name: string, folder?: string): Promise<string | null> {
  const target = folder ?? (await pickFolder())
  if (!target) return null
  const type = `application/${name.slice(name.lastIndexOf('.') + 1)}`
  const copy = await folders.createFileAsync(target, name, type)
  try {
    const contents = await readAsStringAsync(fileAddress(file), { encoding: 'base64' })
    await writeAsStringAsync(copy, contents, { encoding: 'base64' })
    return copy
  } catch (error) {
    // Half a file is none.
    await folders.deleteAsync(copy).catch(() => undefined)
    throw error
  }
}

import {
  readAsStringAsync,
  StorageAccessFramework as folders,
  writeAsStringAsync,
} from 'expo-file-system/legacy'
import { files } from '@/platform/files'
import { fileAddress } from '@/platform/files/paths'

/** In bytes. A whole video would not fit into the memory of the app. */
const piece = 3 * 1024 * 1024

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
    const size = await files.size(file)
    for (let position = 0; position < size; position += piece) {
      const contents = await readAsStringAsync(fileAddress(file), {
        encoding: 'base64',
        position,
        length: Math.min(piece, size - position),
      })
      await writeAsStringAsync(copy, contents, { encoding: 'base64', append: position > 0 })
    }
    return copy
  } catch (error) {
    // Half a file is none.
    await folders.deleteAsync(copy).catch(() => undefined)
    throw error
  }
}

import { Directory, File, FileMode } from 'expo-file-system'
import { fileAddress } from '@/platform/files/paths'
import { pickFolder } from '@/platform/folder'

/** In bytes. A whole video would not fit into the memory of the app. */
const piece = 3 * 1024 * 1024

async function copyInto(target: File, file: string) {
  const from = new File(fileAddress(file)).open(FileMode.ReadOnly)
  try {
    for (let part = from.readBytes(piece); part.length; part = from.readBytes(piece)) {
      // Android closes a file that is held open in such a folder at any moment.
      target.write(part, { append: true })
      // Nothing else runs while a piece is copied.
      await new Promise((rested) => setTimeout(rested))
    }
  } finally {
    from.close()
  }
}

/**
 * Copies a file into a folder, by default one that the user now picks, and resolves with its address; null when
 * none is picked.
 */
export async function saveCopy(file: string, name: string, folder?: string): Promise<string | null> {
  const target = folder ?? (await pickFolder().catch(() => null))
  if (!target) return null
  const type = `application/${name.slice(name.lastIndexOf('.') + 1)}`
  const copy = new Directory(target).createFile(name, type)
  try {
    await copyInto(copy, file)
    return copy.uri
  } catch (error) {
    // Half a file is none.
    copy.delete()
    throw error
  }
}

import { download } from '@/platform/browserDownload'
import { files } from '@/platform/files/index.web'

/** A browser has its own folder for downloads, or asks the user itself. */
export async function saveCopy(file: string, name: string, _folder?: string): Promise<string | null> {
  download(await files.blob(file), name)
  return name
}

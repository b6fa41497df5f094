import { download } from '@/platform/browserDownload'
import { files } from '@/platform/files/index.web'
import { shownType } from './shownType'

export async function openElsewhere(file: string, ending: string): Promise<boolean> {
  const blob = await files.blob(file)
  const type = shownType(ending)
  const address = type && URL.createObjectURL(new Blob([blob], { type }))
  // Without a recent tap the browser refuses the tab.
  if (address && window.open(address)) return true
  const name = file.startsWith('/') ? file.slice(file.lastIndexOf('/') + 1) : `file.${ending}`
  download(blob, name)
  return true
}

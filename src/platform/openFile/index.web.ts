import { download } from '@/platform/browserDownload'
import { files } from '@/platform/files/index.web'
import { fileKind, fileNameOf, shownAs } from '@/platform/mimeTypes'

export async function openElsewhere(file: string, ending: string, name?: string): Promise<boolean> {
  const blob = await files.blob(file)
  const kind = fileKind(ending)
  // Such a tab runs as a page of the app: what isn't safe to show there is saved.
  const type = kind && shownAs(kind.type)
  const address = type && URL.createObjectURL(new Blob([blob], { type }))
  // Without a recent tap the browser refuses the tab.
  if (address && window.open(address)) return true
  const own = file.startsWith('/') ? file.slice(file.lastIndexOf('/') + 1) : 'file'
  download(blob, name ?? fileNameOf(own, kind?.type ?? ''))
  return true
}

import { download } from '@/platform/browserDownload'
import { files } from '@/platform/files/index.web'

type Shared = 'shared' | 'copied' | 'dismissed'

const share = (data: ShareData): Promise<Shared> =>
  navigator.share(data).then(
    () => 'shared' as const,
    () => 'dismissed' as const,
  )

/** Browsers without a share sheet get the text on the clipboard. */
export async function shareText(text: string, title?: string): Promise<Shared> {
  if ('share' in navigator) return share({ text, title })
  await (navigator as Navigator).clipboard.writeText(text)
  return 'copied'
}

/** Without a share sheet the file becomes a download. */
export async function shareFile(file: string, name: string, type: string): Promise<Shared> {
  const blob = await files.blob(file)
  const data = { files: [new File([blob], name, { type })] }
  if ('canShare' in navigator && navigator.canShare(data)) return share(data)
  download(blob, name)
  return 'copied'
}

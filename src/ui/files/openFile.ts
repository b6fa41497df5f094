import { observables } from '@/core/hubs/observables'
import { safeFileName } from '@/core/kept/safeFileName'
import { transfer, type Transfer } from '@/core/services/transfer'
import { files } from '@/platform/files'
import { fileKind } from '@/platform/mimeTypes'
import { navigationRef, push } from '@/ui/navigation/moves'
import { openDeviceFile } from './openDeviceFile'

export interface OpenedFile {
  /** An address of the web, or a file of the device. */
  uri: string
  /** MIME type. */
  type: string
  title: string
  pictureInPicture?: boolean
  /** Shown over a video. */
  videoTitle?: string
  /** A PDF that shows one page at a time. */
  onePage?: boolean
}

const isRemote = (uri: string) => /^https?:/i.test(uri)
const afterLast = (mark: string, text: string) => text.slice(text.lastIndexOf(mark) + 1)

/** By which another app is found. A name such as "Notes 1.2" tells nothing, but its MIME type does. */
export function endingOf(name: string, type: string): string {
  const ending = afterLast('.', name)
  const tail = afterLast('/', type)
  return !fileKind(ending) && fileKind(tail) ? tail : ending
}

/** Opens what the app itself can show: the first kind that the type names. False for everything else. */
export async function openInApp({
  uri,
  type,
  title,
  pictureInPicture = false,
  videoTitle = '',
  onePage,
}: OpenedFile): Promise<boolean> {
  const kind = ['video', 'image', 'audio', 'pdf'].find((name) => type.includes(name))
  if (!kind) return false
  const address = await files.address(uri)
  if (kind === 'video')
    observables.triggerShowVideoPlayerModalObservable({
      videoUri: address,
      videoTitle,
      allowPictureInPicture: pictureInPicture,
    })
  else if (kind === 'image') push(navigationRef, 'PhotoViewer', { document: address })
  else if (kind === 'audio') push(navigationRef, 'MusicPlayer', { title, uri: address })
  else push(navigationRef, 'PdfFileViewer', { title, path: address, disableScroll: onePage })
  return true
}

/**
 * Downloads a file only to open it: the copy lies where the system may clean up, and hides nothing of the user's.
 * Resolves with its path; with undefined when it was aborted.
 */
export const fetchToOpen = (
  url: string,
  name: string,
  following: Pick<Transfer, 'onProgress' | 'signal'> = {},
): Promise<string | undefined> =>
  transfer({ ...following, url, target: `${files.cacheFolder()}/${safeFileName(name)}` })

/** Opens a file by its type: in the page for it, else in another app, after a download where that is needed. */
export async function openFile(
  file: OpenedFile,
  following?: Pick<Transfer, 'onProgress' | 'signal'>,
): Promise<void> {
  if (await openInApp(file)) return
  if (!isRemote(file.uri)) return openDeviceFile(file.uri, afterLast('/', file.type))
  const path = await fetchToOpen(file.uri, file.title, following)
  if (path) await openDeviceFile(path, endingOf(file.title, file.type))
}

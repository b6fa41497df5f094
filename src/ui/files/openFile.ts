import { observables } from '@/core/hubs/observables'
import { files } from '@/platform/files'
import { endingOf, fileNameOf } from '@/platform/mimeTypes'
import { isWeb } from '@/platform/os'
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
  // A browser gives drawings of the device no address as such, since they could hold scripts.
  if (isWeb && uri.startsWith('/') && type.includes('svg')) return false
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

/** Hands a file of the device to another app, under a name that tells its type. */
export const openOnDevice = ({ uri, type, title }: Pick<OpenedFile, 'uri' | 'type' | 'title'>) =>
  openDeviceFile(uri, endingOf(title, type), fileNameOf(title, type))

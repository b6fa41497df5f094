import { safeFileName } from '@/core/kept/safeFileName'
import { fileNameOf } from '@/platform/mimeTypes'
import { shareFile } from '@/platform/share'
import type { OpenedFile } from './openFile'

/** Hands a file of the device to other people's apps. Whoever dismisses that has nothing to be told. */
export const shareOnDevice = ({ uri, type, title }: Pick<OpenedFile, 'uri' | 'type' | 'title'>) =>
  void shareFile(uri, safeFileName(fileNameOf(title, type)), type).catch(() => undefined)

import { safeFileName } from '@/core/kept/safeFileName'

/** The name under which a file of the services is kept: the last part of its address. An id stays as it is. */
export function getFileIDFromUrl(address: string | null | undefined): string {
  const [path = ''] = (address ?? '').split('?')
  return path.slice(path.lastIndexOf('/') + 1)
}

const endings: Record<string, string> = {
  'text/plain': 'txt',
  'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet': 'xlsx',
}

/** What a download is called on the device; the ending is added also to an id that has one. */
export const downloadName = (fileID: string, type: string): string =>
  safeFileName(
    `${fileID}.${Object.hasOwn(endings, type) ? endings[type] : type.slice(type.lastIndexOf('/') + 1)}`,
  )

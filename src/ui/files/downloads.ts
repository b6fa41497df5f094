import { isOwnHost } from '@/core/services/env'
import { pair } from '@/core/hubs/hub'
import { storage } from '@/core/kept/storage'
import { requestAndroidStoragePermissionGranted } from '@/core/kept/storagePermission'
import { showToast } from '@/core/common/toast'
import { transfer, type Transfer } from '@/core/services/transfer'
import { files } from '@/platform/files'
import { savedFilesFolder } from '@/platform/folder'
import type { ApiErrorRecord } from '@/records/common'
import { downloadName, getFileIDFromUrl } from './fileIds'

export interface DownloadResult {
  downloadFullPath: string
  fileID: string
  /** Below the folder of saved files. */
  downloadLocation: string
}

export const { getDownloadedFileObservable, triggerDownloadedFileObservable } = pair<{
  file: string
  path: string
}>()('getDownloadedFileObservable', 'triggerDownloadedFileObservable')

const fullPath = (location: string) => `${savedFilesFolder()}/${location.replace(/^\/+/, '')}`

/**
 * Downloads into the folder of saved files. `file` is the address or id that names it; given with a token and a
 * time zone, the address is asked to make a report. Undefined when it was aborted or the session has ended.
 */
export async function downloadFile(
  url: string,
  type: string,
  file = '',
  token = '',
  timeZone = '',
  following: Pick<Transfer, 'onProgress' | 'signal'> = {},
): Promise<DownloadResult | undefined> {
  const fileID = getFileIDFromUrl(file || url)
  const downloadLocation = downloadName(fileID, type)
  const isReport = !!(file && token && timeZone)
  const downloadFullPath = await transfer({
    ...following,
    url,
    target: fullPath(downloadLocation),
    ...(isReport ? { method: 'POST', body: { timeZone } } : {}),
    // Other hosts get neither the token nor headers that a browser would have to ask them about.
    headers: isOwnHost(url)
      ? {
          Authorization: file && token,
          ...(timeZone ? { Timezone: timeZone } : {}),
          ...(isReport ? { 'Content-Type': 'application/json' } : {}),
        }
      : {},
  })
  return downloadFullPath === undefined ? undefined : { downloadFullPath, fileID, downloadLocation }
}

/** The same, and remembers where the file lies, for `getFilePath`. Resolves with its path. */
export async function downloadAndSaveFileLoc(
  ...download: Parameters<typeof downloadFile>
): Promise<string | undefined> {
  if (!(await requestAndroidStoragePermissionGranted())) {
    showToast("Can't download file, Permission denied")
    throw { message: 'Storage permission denied' } satisfies ApiErrorRecord
  }
  const result = await downloadFile(...download)
  if (!result) return undefined
  const { fileID, downloadLocation, downloadFullPath } = result
  await storage.set(`file_${fileID}`, downloadLocation)
  triggerDownloadedFileObservable({ file: fileID, path: downloadFullPath })
  return downloadFullPath
}

/** Where a file that was downloaded earlier lies; null when there is none, or it has been deleted since. */
export async function rememberedFile(fileID: string): Promise<string | null> {
  const location = await storage.get(`file_${fileID}`)
  if (!location) return null
  const path = fullPath(location)
  if (await files.exists(path)) return path
  await storage.remove(`file_${fileID}`)
  return null
}
export const getFilePathFromDocumentID = rememberedFile

export const getFilePath = (file: string, isAddress = true): Promise<string | null> =>
  rememberedFile(isAddress ? getFileIDFromUrl(file) : file)

/*
 * Decides what a press on a resource does: a toast while its file is still coming, otherwise
 * openLinked, and the file itself when openLinked reports that it did nothing. The result is the
 * object of useOpenFile with its open replaced by this one, so callers can't skip those checks by
 * accident.
 */
import { ResourceType } from '@/core/common/enums'
import { getOfflineResourceDownloadPath } from '@/core/common/fileTypes'
import { requestAndroidStoragePermissionGranted } from '@/core/kept/storagePermission'
import { showToast } from '@/core/common/toast'
import type { ResourceRecord } from '@/records/work'
import { fileOf, openLinked } from '@/resources/open'
import type { OpenedFile } from '@/ui/files/openFile'
import { useOpenFile, type Opening } from '@/ui/files/useOpenFile'

/**
 * Stands in when the caller gives no prepare; useKeepResource passes its own, which also writes
 * the offline record.
 */
async function mayStore() {
  const isGranted = await requestAndroidStoragePermissionGranted()
  if (!isGranted) showToast('Permission Denied')
  return isGranted
}

/** Opens a resource. What needs another app is downloaded once, and then opened from the device. */
export function useOpenResource(
  resource: ResourceRecord,
  { prepare = mayStore, ...video }: Pick<Opening, 'prepare'> & Partial<OpenedFile> = {},
) {
  const { id, type, info } = resource
  const place = type === ResourceType.FILE ? getOfflineResourceDownloadPath(id, info?.contentType).path : ''
  const file = useOpenFile({ ...fileOf(resource), ...video }, { place, prepare })
  const open = () => {
    if (file.isComing) showToast('Please wait until the downloading is finished.')
    else if (!openLinked(resource)) file.open()
  }
  return { ...file, open }
}

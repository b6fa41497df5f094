/*
 * Joins two ways to get a resource's file: opening it through useOpenResource and keeping it
 * through ResourceDownloadModule. Both run note beforehand, which writes the resource into the
 * offline records and asks for the storage permission. After that, keep either marks a file
 * already on the device as available offline or starts a download. The returned object is what
 * opening gives, with keep and the download state added and cancel replaced.
 */
import { useEffect } from 'react'
import { getOfflineResourceDownloadPath } from '@/core/common/fileTypes'
import { requestAndroidStoragePermissionGranted } from '@/core/kept/storagePermission'
import { isHere } from '@/core/kept/deviceFiles'
import { getStorageSettings } from '@/core/kept/storageSettings'
import { showToast } from '@/core/common/toast'
import { auth } from '@/core/user/session'
import { pickFolder } from '@/platform/folder'
import { os } from '@/platform/os'
import type { ClassroomRecord } from '@/records/classroom'
import type { ResourceRecord } from '@/records/work'
import { ResourceDownloadModule, useResourceDownload } from '@/resources/offline/downloads'
import { setOfflineResources, updateOfflineResourcesJSON } from '@/resources/offline/noted'
import { findCopy, useOfflineStore } from '@/resources/offline/store'
import { useOpenResource } from './useOpenResource'

/**
 * The picker opens when the settings say to ask or when no location is stored; otherwise the
 * stored location is used without a question.
 */
async function chosenFolder(): Promise<string> {
  const { location, askWhereToSave } = await getStorageSettings()
  return askWhereToSave || !location ? pickFolder() : location
}

/** A classroom's resource: opened, or kept on the device for times without a connection. */
export function useKeepResource(resource: ResourceRecord, classroom: ClassroomRecord) {
  const { id, title = '', info, file, downloadAndShare = false } = resource
  const contentType = info?.contentType ?? ''
  const { fileLocation, path } = getOfflineResourceDownloadPath(id, contentType)
  const copy = useOfflineStore(() => findCopy(auth.id, classroom.id, id))
  const isOnItsWay = !!useResourceDownload(id)
  // Another window may have fetched it.
  useEffect(() => void (copy && isHere(path)), [copy, path])

  // Unlike mayStore in useOpenResource, this resolves to true even after a refusal, which is told
  // by the toast alone. The record is written before the permission is asked for.
  const note = async () => {
    await setOfflineResources(fileLocation, false, classroom, resource)
    if (!(await requestAndroidStoragePermissionGranted())) showToast('Permission Denied')
    return true
  }
  const opening = useOpenResource(resource, { prepare: note })

  async function keep() {
    await note()
    // What was downloaded to be opened stays, without another download, unless another window has deleted it.
    if (await isHere(path)) return updateOfflineResourcesJSON(id, true, classroom.id)
    // The folder is awaited while the argument is being built, so a folder choice that rejects
    // ends keep before startDownload is called.
    ResourceDownloadModule.startDownload({
      id,
      userId: auth.id,
      classroomId: classroom.id,
      url: file?.originalFile ?? '',
      title,
      contentType,
      fileLocation,
      folder: downloadAndShare && os === 'android' ? await chosenFolder() : '',
    })
  }
  return {
    ...opening,
    path,
    isKept: opening.isHere && !!copy?.availableForOffline,
    isOnItsWay,
    // Without a folder there is no download.
    keep: () => void keep().catch(() => undefined),
    // A download known to ResourceDownloadModule is cancelled by the resource's id; otherwise the
    // call goes to the opening's own cancel.
    cancel: () => (isOnItsWay ? void ResourceDownloadModule.cancelDownload(id) : opening.cancel()),
  }
}

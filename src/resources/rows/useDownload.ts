/*
 * Tracks one classroom file on the device and starts, follows and cancels its download. start
 * records the resource, asks for permission, settles the folder and hands over to
 * ResourceDownloadModule; the outcome comes back later as events on a hub, matched by id. The
 * events then set local, which decides whether hold and open need a download at all. The attempt
 * counter ties the awaits of start to the latest call, so a cancelled or replaced one stops.
 */
import { useEffect, useRef, useState } from 'react'
import { getOfflineResourceDownloadPath } from '@/core/common/fileTypes'
import { useObservable } from '@/core/hubs/hub'
import { resourceBgDownloadObservables } from '@/core/hubs/resourceBgDownloadObservables'
import { sameId } from '@/core/common/ids'
import { requestAndroidStoragePermissionGranted } from '@/core/kept/storagePermission'
import { getStorageSettings } from '@/core/kept/storageSettings'
import { showToast } from '@/core/common/toast'
import { ResourceDownloadModule } from '@/platform/bgDownload'
import { pickFolder } from '@/platform/folder'
import { isWeb, os } from '@/platform/os'
import type { ClassroomRecord } from '@/records/classroom'
import type { ResourceRecord } from '@/records/work'
import { setOfflineResources, updateOfflineResourcesJSON } from '@/resources/offline/downloads'
import { findLocalFile, type LocalFile } from '@/resources/offline/localFile'
import { openDeviceFile } from '@/ui/files/openDeviceFile'

/** A dialog needs so long to fade out. */
const dialogGone = 800

/**
 * Rejects when pickFolder does, which start takes as a cancelled download.
 */
async function chosenFolder(): Promise<string> {
  const { location, askWhereToSave } = await getStorageSettings()
  return askWhereToSave || !location ? pickFolder() : location
}

/** A classroom's file on the device: downloaded to be held there, or only to be opened once. */
export function useDownload(resource: ResourceRecord, classroom: ClassroomRecord) {
  const { id, title = '', info, file, downloadAndShare = false } = resource
  const { path, fileLocation, extension } = getOfflineResourceDownloadPath(id, info?.contentType)
  const [local, setLocal] = useState<LocalFile>({})
  // Why a download runs: 'hold' to keep the file, 'open' to show it once, undefined when there is
  // none.
  const [running, setRunning] = useState<'hold' | 'open'>()
  const [percent, setPercent] = useState(0)
  // A ref and not state, because start must read the newest count after its awaits, not the one
  // from its own render.
  const attempt = useRef(0)

  const classroomId = classroom.id
  useEffect(() => {
    // Turned off on unmount or a change of id, so that a late answer about the old file isn't set
    // on the new one.
    let current = true
    void Promise.all([ResourceDownloadModule.isDownloadInProgress(id), findLocalFile(classroomId, id)]).then(
      ([isRunning, found]) => {
        if (!current) return
        // A download found running from before gives no reason, so 'hold' is assumed, unless one
        // was begun here during the check.
        if (isRunning) setRunning((already) => already ?? 'hold')
        setLocal(found)
      },
      () => undefined,
    )
    return () => {
      current = false
    }
  }, [id, classroomId])

  const end = () => {
    setRunning(undefined)
    setPercent(0)
  }
  useObservable(resourceBgDownloadObservables.getResourceDownloadProgressObservable, (event) => {
    if (sameId(event.id, id)) setPercent(event.progress)
  })
  useObservable(resourceBgDownloadObservables.getResourceDownloadStatusObservable, (event) => {
    if (!sameId(event.id, id)) return
    end()
    // The file may have been deleted among the downloads.
    if (event.status !== 'STATUS_SUCCESSFUL') return void findLocalFile(classroomId, id).then(setLocal)
    // Taken from the event and not from running, which may be no more than the assumption made at
    // mount.
    const isHeld = event.saveToOfflineStorage
    setLocal({ path, isMine: true, isHeld })
    setTimeout(() => {
      if (isHeld) showToast(`${title} downloaded!`)
      else void openDeviceFile(path, extension)
    }, dialogGone)
  })

  async function start(hold: boolean) {
    // With the count at 1, this call becomes attempt 2; a cancel during the awaits makes it 3, and
    // the comparison below then ends the call before any download.
    const mine = ++attempt.current
    setPercent(0)
    setRunning(hold ? 'hold' : 'open')
    try {
      // Written with false even when the file is to be held: at this point nothing has been
      // downloaded yet.
      await setOfflineResources(fileLocation, false, classroom, resource)
      if (!(await requestAndroidStoragePermissionGranted())) showToast('Permission Denied')
      // A browser would save what is only to be opened a second time.
      const isShared = downloadAndShare && os === 'android' && (hold || !isWeb)
      // An empty folder is passed on when the file isn't shared or the platform isn't Android.
      const folder = isShared ? await chosenFolder() : ''
      if (mine !== attempt.current) return
      ResourceDownloadModule.startDownload(
        id,
        file?.originalFile ?? '',
        title,
        fileLocation.slice(fileLocation.lastIndexOf('/') + 1),
        hold,
        classroomId,
        downloadAndShare,
        folder,
        info?.contentType ?? '',
      )
    } catch {
      // No folder was chosen.
      if (mine === attempt.current) end()
    }
  }

  /** What was downloaded to be opened stays, without another download. */
  async function keep() {
    // Set before the records are written, so the row changes at once. It keeps the path where the
    // file was found.
    setLocal({ path: local.path, isMine: true, isHeld: true })
    await setOfflineResources(fileLocation, false, classroom, resource)
    await updateOfflineResourcesJSON(id, true, classroomId)
  }

  return {
    local,
    running,
    percent,
    // Any local copy is enough to hold without downloading, whereas open also wants isMine and
    // otherwise starts a download.
    hold: () => void (local.path ? keep() : start(true)),
    open: () => void (local.path && local.isMine ? openDeviceFile(local.path, extension) : start(false)),
    cancel() {
      // Raised first, for a start that still waits for permission or a folder: cancelDownload
      // alone couldn't stop a download that hasn't begun.
      attempt.current++
      ResourceDownloadModule.cancelDownload(id)
      end()
    },
  }
}

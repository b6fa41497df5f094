import { useRef, useState } from 'react'
import { failureText } from '@/core/services/failure'
import { getExtensionFromContentType } from '@/core/common/fileTypes'
import { showToast } from '@/core/common/toast'
import type { ResourceRecord } from '@/records/work'
import { openResource } from '@/resources/open'
import { downloadAndSaveFileLoc, getFilePath } from '@/ui/files/downloads'
import { openDeviceFile } from '@/ui/files/openDeviceFile'

export const pleaseWait = 'Please wait until the downloading is finished.'

/**
 * Opens a resource. What needs another app is downloaded once, and then opened from the device; `progress` goes to
 * an `UploadProgress`.
 */
export function useOpenResource(resource: ResourceRecord) {
  const { file, info } = resource
  const [percent, setPercent] = useState<number>()
  const running = useRef<AbortController>(undefined)

  async function openElsewhere() {
    const stop = (running.current = new AbortController())
    const address = file?.originalFile ?? ''
    const type = info?.contentType ?? ''
    try {
      let path: string | null | undefined = await getFilePath(address)
      if (!path) {
        setPercent(0)
        const following = { signal: stop.signal, onProgress: setPercent }
        path = await downloadAndSaveFileLoc(address, type, '', '', '', following)
      }
      setPercent(undefined)
      if (path) await openDeviceFile(path, getExtensionFromContentType(type))
    } catch (error) {
      setPercent(undefined)
      showToast(failureText(error))
    } finally {
      running.current = undefined
    }
  }
  async function open() {
    if (running.current) return showToast(pleaseWait)
    if (!(await openResource(resource))) await openElsewhere()
  }
  return {
    open: () => void open(),
    progress: {
      running: percent !== undefined,
      percent: percent ?? 0,
      cancel: () => running.current?.abort(),
    },
  }
}

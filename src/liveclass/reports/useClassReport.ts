/*
 * Finds out whether the report of a class is on the device and downloads it on request. The path
 * can come from three sides: a look at the stored files, a message that some download was saved,
 * or the download started here.
 */
import { useEffect, useState } from 'react'
import { classReportAddress } from '@/api/liveClass'
import { useObservable } from '@/core/hubs/hub'
import { somethingWrong } from '@/core/services/failure'
import { auth } from '@/core/user/session'
import { showToast } from '@/core/common/toast'
import { timeZone } from '@/platform/locale'
import type { Id } from '@/records/common'
import { useAction } from '@/ui/data/useAction'
import { downloadAndSaveFileLoc, getDownloadedFileObservable, getFilePath } from '@/ui/files/downloads'

/** The report of a class as a file: `path` once the device has it, from now or from an earlier visit. */
export function useClassReport(id: Id) {
  // The id in the name ties lookup, message and download to the same class.
  const file = `class-report-${id}`
  const [path, setPath] = useState<string>()
  // The stored file is looked up without blocking the page. A failed lookup counts as no file, and
  // `now ?? found` keeps a path that arrived in the meantime.
  useEffect(() => {
    let open = true
    getFilePath(file, false).then(
      (found) => open && found && setPath((now) => now ?? found),
      () => undefined,
    )
    // An answer that comes after the page is left, or for a former `file`, is dropped.
    return () => void (open = false)
  }, [file])
  // Every saved file is told of here, so those with another name are passed over.
  useObservable(getDownloadedFileObservable, (saved) => {
    if (saved.file === file) setPath((now) => now ?? saved.path)
  })
  const { busy, start } = useAction(
    () => downloadAndSaveFileLoc(classReportAddress(id), 'application/pdf', file, auth.token, timeZone()),
    {
      // An empty result sets no path and shows no toast. Otherwise the new path replaces an older
      // one, unlike in the two cases above.
      done: (saved) => {
        if (!saved) return
        setPath(saved)
        showToast(`File downloaded to: ${saved}`)
      },
      // A refused permission has been told already.
      failed: ({ message }) => (message === 'Storage permission denied' ? null : somethingWrong),
    },
  )
  return { path, busy, download: start }
}

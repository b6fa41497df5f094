import { useState } from 'react'
import { requestAndroidStoragePermissionGranted } from '@/core/kept/storagePermission'
import { showToast } from '@/core/common/toast'
import { files } from '@/platform/files'
import { isWeb, os } from '@/platform/os'
import { pickDocuments } from '@/platform/pick'
import type { DocumentChoice } from '@/platform/pick/types'
import type { PickedFileRecord } from '@/records/common'
import { fitPicture, type Box } from './fitPicture'
import { refusalOf, type FileRules, type Refusal } from './pickRules'

interface Picking extends DocumentChoice, FileRules {
  /** Pictures are drawn anew to fill this box; one that can't be is refused. */
  fit?: Box
  /** Says why a file isn't taken. The others are. */
  refuse(why: Refusal, file: PickedFileRecord): void
}

/** A picker covers the app at first; a browser's stands beside a page that has nothing to wait for yet. */
const noticeAfter = isWeb ? undefined : os === 'ios' ? 300 : 150

/**
 * Lets the user choose files, and gives back those that pass the rules. While `loading`, the page shows a
 * `FileLoaderIndicator` of the type "filePick", with `hide` for a forced close.
 */
export function usePickFiles({ types, many, fit, refuse, ...rules }: Picking) {
  const [loading, setLoading] = useState(false)

  /** Also for files that come from the camera. */
  async function accept(picked: readonly PickedFileRecord[]): Promise<PickedFileRecord[]> {
    const taken: PickedFileRecord[] = []
    for (const one of picked) {
      const file = one.size === undefined ? { ...one, size: await files.size(one.uri) } : one
      const why = refusalOf(file, rules)
      if (why) refuse(why, file)
      else if (!fit || !file.type.includes('image')) taken.push(file)
      else
        taken.push(
          ...(await fitPicture(file, fit).then(
            (fitted) => [fitted],
            () => {
              refuse('damaged', file)
              return []
            },
          )),
        )
    }
    return taken
  }

  async function pick(): Promise<PickedFileRecord[]> {
    if (!(await requestAndroidStoragePermissionGranted())) {
      showToast('Permission Denied')
      return []
    }
    let notice: ReturnType<typeof setTimeout> | undefined
    const onOpen = () => {
      if (noticeAfter) notice = setTimeout(() => setLoading(true), noticeAfter)
    }
    try {
      const picked = await pickDocuments({ types, many, onOpen })
      if (picked.length) setLoading(true)
      return await accept(picked)
    } catch {
      return []
    } finally {
      clearTimeout(notice)
      setLoading(false)
    }
  }
  return { loading, pick, accept, hide: () => setLoading(false) }
}

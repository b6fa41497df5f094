import { failureText } from '@/core/services/failure'
import { safeFileName } from '@/core/kept/safeFileName'
import { showFailure } from '@/core/common/toast'
import type { Transfer } from '@/core/services/transfer'
import { files } from '@/platform/files'
import { savedFilesFolder } from '@/platform/folder'
import { isWeb, os } from '@/platform/os'
import type { ApiErrorRecord } from '@/records/common'
import { confirm } from '@/ui/ask'
import { fetchReport, type ReportRequest } from './fetchReport'
import { openDeviceFile } from './openDeviceFile'
import { saveFileToDeviceStorage } from './saveFileToDeviceStorage'

export interface ReportFile extends ReportRequest {
  /** Asked before it opens; without it, it opens by itself. */
  question?: string
  /** The file opens now: a dialog that is to close for it, closes here. */
  opens?(): void
  /** What the user reads when the server refuses. */
  refused?(error: ApiErrorRecord): string
}
interface Following extends Pick<Transfer, 'onProgress' | 'signal'> {
  /** Nothing has to wait for it any more: it opens, or is asked about. */
  onArrived?(): void
}
export type ReportOutcome = 'opened' | 'kept' | 'failed'

const statusText = ({ status }: ApiErrorRecord) => `Something went wrong. Status - ${status}`

/**
 * Fetches a finished report and gives it to the user: on Android in a folder of their choice, on iOS in the app's
 * documents; then it opens. Says itself what went wrong.
 */
export async function saveReport(
  { url, name, post, contentType = 'application/json', question, opens, refused = statusText }: ReportFile,
  { onArrived, ...following }: Following = {},
): Promise<ReportOutcome> {
  const safe = safeFileName(name)
  const ending = safe.slice(safe.lastIndexOf('.') + 1)
  async function open(file: string): Promise<ReportOutcome> {
    if (question && !(await confirm({ text: question, yes: 'Open File', no: 'Close' }))) return 'kept'
    opens?.()
    await openDeviceFile(file, ending)
    return 'opened'
  }
  const folder = os === 'ios' ? savedFilesFolder() : files.cacheFolder()
  let path: string | undefined
  try {
    // An address without its values would bring the app's own page.
    if (!url) throw {}
    path = await fetchReport({ url, name, post, contentType }, { ...following, folder })
  } catch (error) {
    const failure = error as ApiErrorRecord
    showFailure(failure.status ? refused(failure) : failureText(failure))
    return 'failed'
  }
  if (path === undefined) return 'kept'
  if (os === 'ios') {
    onArrived?.()
    return following.signal?.aborted ? 'kept' : open(path)
  }
  try {
    const saved = await saveFileToDeviceStorage(path, safe)
    // A browser shows its downloads itself.
    return saved && !isWeb ? await open(saved) : 'kept'
  } catch {
    return 'failed'
  }
}

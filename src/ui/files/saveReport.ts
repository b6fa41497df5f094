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
  /** Milliseconds until it opens on iOS, where a dialog may still be closing. */
  openAfter?: number
  /** Asked before it opens; without it, it opens by itself. */
  question?: string
  /** What the user reads when the server refuses. */
  refused?(error: ApiErrorRecord): string
}
export type ReportOutcome = 'opened' | 'kept' | 'failed'

const statusText = ({ status }: ApiErrorRecord) => `Something went wrong. Status - ${status}`

/**
 * Fetches a finished report and gives it to the user: on Android in a folder of their choice, on iOS in the app's
 * documents; then it opens. Says itself what went wrong.
 */
export async function saveReport(
  {
    url,
    name,
    post,
    contentType = 'application/json',
    openAfter = 500,
    question,
    refused = statusText,
  }: ReportFile,
  following: Pick<Transfer, 'onProgress' | 'signal'> = {},
): Promise<ReportOutcome> {
  const safe = safeFileName(name)
  const ending = safe.slice(safe.lastIndexOf('.') + 1)
  const opens = () => !question || confirm({ text: question, yes: 'Open File', no: 'Close' })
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
    await new Promise((done) => setTimeout(done, openAfter))
    if (following.signal?.aborted || !(await opens())) return 'kept'
    await openDeviceFile(path, ending)
    return 'opened'
  }
  try {
    const saved = await saveFileToDeviceStorage(path, safe)
    // A browser shows its downloads itself.
    if (!saved || isWeb || !(await opens())) return 'kept'
    await openDeviceFile(saved, ending)
    return 'opened'
  } catch {
    return 'failed'
  }
}

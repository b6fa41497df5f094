import { isOwnHost } from '@/core/services/env'
import { failureText } from '@/core/services/failure'
import { safeFileName } from '@/core/kept/safeFileName'
import { auth } from '@/core/user/session'
import { showToast } from '@/core/common/toast'
import { transfer, type Transfer } from '@/core/services/transfer'
import { files } from '@/platform/files'
import { savedFilesFolder } from '@/platform/folder'
import { timeZone } from '@/platform/locale'
import { isWeb, os } from '@/platform/os'
import type { ApiErrorRecord } from '@/records/common'
import { confirm } from '@/ui/ask'
import { openDeviceFile } from './openDeviceFile'
import { saveFileToDeviceStorage } from './saveFileToDeviceStorage'

export interface ReportFile {
  url: string
  /** With its ending, such as "report-4.pdf"; texts of the server in it are fine. */
  name: string
  /** A body makes it a POST. */
  post?: unknown
  /** What the service is told to send; JSON, unless it is given. */
  contentType?: string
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
    path = await transfer({
      ...following,
      url,
      target: `${folder}/${safe}`,
      method: post === undefined ? 'GET' : 'POST',
      body: post,
      headers: {
        ...(auth.token && isOwnHost(url) ? { Authorization: auth.token } : {}),
        'Content-Type': contentType,
        Timezone: timeZone(),
      },
    })
  } catch (error) {
    const failure = error as ApiErrorRecord
    showToast(failure.status ? refused(failure) : failureText(failure))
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

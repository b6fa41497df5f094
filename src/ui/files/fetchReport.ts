import { isOwnHost } from '@/core/services/env'
import { safeFileName } from '@/core/kept/safeFileName'
import { auth } from '@/core/user/session'
import { transfer, type Transfer } from '@/core/services/transfer'
import { files } from '@/platform/files'
import { timeZone } from '@/platform/locale'

export interface ReportRequest {
  url: string
  /** With its ending, such as "report-4.pdf"; texts of the server in it are fine. */
  name: string
  /** A body makes it a POST. */
  post?: unknown
  /** What the service is told to send; a PDF, unless it is given. */
  contentType?: string
}

interface Following extends Pick<Transfer, 'onProgress' | 'signal'> {
  /** Where it goes; else where the system may clean up. */
  folder?: string
}

/** Has a service make a report, and resolves with where it lies; with undefined when it was aborted. */
export const fetchReport = (
  { url, name, post, contentType = 'application/pdf' }: ReportRequest,
  { folder = files.cacheFolder(), ...following }: Following = {},
): Promise<string | undefined> =>
  transfer({
    ...following,
    url,
    target: `${folder}/${safeFileName(name)}`,
    method: post === undefined ? 'GET' : 'POST',
    body: post,
    headers: {
      ...(auth.token && isOwnHost(url) ? { Authorization: auth.token } : {}),
      'Content-Type': contentType,
      Timezone: timeZone(),
    },
  })

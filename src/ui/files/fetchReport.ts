import { isOwnHost } from '@/core/env'
import { safeFileName } from '@/core/safeFileName'
import { auth } from '@/core/session'
import { transfer } from '@/core/transfer'
import { files } from '@/platform/files'
import { timeZone } from '@/platform/locale'
import type { ReportFile } from './saveReport'

/** Gets a finished report only to show it; resolves with where it lies. */
export async function fetchReport({
  url,
  name,
  contentType = 'application/pdf',
}: ReportFile): Promise<string> {
  const path = await transfer({
    url,
    target: `${files.cacheFolder()}/${safeFileName(name)}`,
    headers: {
      ...(auth.token && isOwnHost(url) ? { Authorization: auth.token } : {}),
      'Content-Type': contentType,
      Timezone: timeZone(),
    },
  })
  return path!
}

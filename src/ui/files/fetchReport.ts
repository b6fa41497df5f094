import { isOwnHost } from '@/core/services/env'
import { safeFileName } from '@/core/kept/safeFileName'
import { auth } from '@/core/user/session'
import { transfer } from '@/core/services/transfer'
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

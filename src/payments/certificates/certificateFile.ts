import { classroomService } from '@/core/address'
import { safeFileName } from '@/core/safeFileName'
import { auth, getEnterprise } from '@/core/session'
import { transfer } from '@/core/transfer'
import { files } from '@/platform/files'
import { timeZone } from '@/platform/locale'
import type { Id } from '@/records/common'

const urlOf = (id: Id) =>
  classroomService`/v1/enterprise/${getEnterprise().enterpriseID}/certificate/${id}/pdf`.toString()

export const certificateFile = (id: Id, courseName = '') => ({
  url: urlOf(id),
  name: safeFileName(`${courseName.replace(/\s+/g, '_')}_${id}.pdf`),
  contentType: 'application/pdf',
})

/** Gets a certificate only to show it; resolves with where it lies. */
export const fetchCertificate = async (id: Id, courseName?: string): Promise<string> => {
  const { url, name, contentType } = certificateFile(id, courseName)
  const path = await transfer({
    url,
    target: `${files.cacheFolder()}/${name}`,
    headers: { Authorization: auth.token ?? '', 'Content-Type': contentType, Timezone: timeZone() },
  })
  return path!
}

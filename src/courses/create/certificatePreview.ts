import { classroomService } from '@/core/services/address'
import { safeFileName } from '@/core/kept/safeFileName'
import { auth, getEnterprise } from '@/core/user/session'
import { transfer } from '@/core/services/transfer'
import { files } from '@/platform/files'
import { timeZone } from '@/platform/locale'
import type { CertificateTemplateRecord } from '@/records/certificate'

/** The certificate that every preview shows. */
const sample = '100390200239001110293'
const someDay = '2024-02-07T05:23:51.129Z'

/** Gets a template filled with placeholders; resolves with where the document lies. */
export async function fetchPreview({ name = '', value }: CertificateTemplateRecord, courseName: string) {
  const { enterpriseID } = getEnterprise()
  const path = await transfer({
    url: classroomService`/public/v1/enterprise/${enterpriseID}/certificate/${sample}/pdf-preview`.toString(),
    target: `${files.cacheFolder()}/${safeFileName(`template${name}_${sample}.pdf`)}`,
    method: 'POST',
    headers: {
      Authorization: auth.token ?? '',
      'Content-Type': 'application/json',
      Timezone: timeZone(),
    },
    body: {
      authorizingPersonID: '',
      courseName: courseName || '[Course Name]',
      endDate: someDay,
      firstName: '[Student ',
      lastName: 'Name]',
      grade: 'A',
      gradeExist: true,
      issuedOn: someDay,
      startDate: someDay,
      template: value,
      timePeriodExist: true,
    },
  })
  return path ?? null
}

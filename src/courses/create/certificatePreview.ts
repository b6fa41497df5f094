import { certificatePreviewAddress } from '@/api/certificates'
import type { CertificateTemplateRecord } from '@/records/certificate'
import { fetchReport } from '@/ui/files/fetchReport'

/** The certificate that every preview shows. */
const sample = '100390200239001110293'
const someDay = '2024-02-07T05:23:51.129Z'

/** Gets a template filled with placeholders; resolves with where the document lies. */
export function fetchPreview({ name = '', value }: CertificateTemplateRecord, courseName: string) {
  return fetchReport({
    url: certificatePreviewAddress(sample),
    name: `template${name}_${sample}.pdf`,
    contentType: 'application/json',
    post: {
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
}

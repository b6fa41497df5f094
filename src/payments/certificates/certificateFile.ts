import { certificateAddress } from '@/api/certificates'
import type { Id } from '@/records/common'
import { fetchReport } from '@/ui/files/fetchReport'

export const certificateFile = (id: Id, courseName = '') => ({
  url: certificateAddress(id),
  name: `${courseName.replace(/\s+/g, '_')}_${id}.pdf`,
  contentType: 'application/pdf',
})

export const fetchCertificate = (id: Id, courseName?: string) => fetchReport(certificateFile(id, courseName))

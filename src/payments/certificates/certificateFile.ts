import { classroomService } from '@/core/services/address'
import { getEnterprise } from '@/core/user/session'
import type { Id } from '@/records/common'
import { fetchReport } from '@/ui/files/fetchReport'

const urlOf = (id: Id) =>
  classroomService`/v1/enterprise/${getEnterprise().enterpriseID}/certificate/${id}/pdf`.toString()

export const certificateFile = (id: Id, courseName = '') => ({
  url: urlOf(id),
  name: `${courseName.replace(/\s+/g, '_')}_${id}.pdf`,
  contentType: 'application/pdf',
})

export const fetchCertificate = (id: Id, courseName?: string) => fetchReport(certificateFile(id, courseName))

import type { Id } from './common'

/** A certificate that a student got in a course. */
export interface CourseCertificateRecord {
  id: Id
  createdAt?: string
  /** 0 waits for a review, 1 is approved. */
  status?: number
  course?: { id: Id; name?: string }
}

export interface CertificateTemplateRecord {
  name?: string
  value: string
}
